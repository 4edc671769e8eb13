/*
 * Serves three routes with the shared check-in page: `LocationClock` as `APP_GPS`, the others as
 * `APP_BHT`.
 */
import type { ScreenProps } from '@/core/routes';
import { CheckInPage } from '../components/CheckInPage';

export default function MobileCheckIn(
  props: ScreenProps<'MobileCheckIn' | 'BlueToothClock' | 'LocationClock'>,
) {
  return <CheckInPage {...props} type={props.route.name === 'LocationClock' ? 'APP_GPS' : 'APP_BHT'} />;
}
