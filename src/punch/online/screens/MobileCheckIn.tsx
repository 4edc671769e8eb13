import type { ScreenProps } from '@/core/routes';
import { CheckInPage } from '../components/CheckInPage';

export default function MobileCheckIn(props: ScreenProps<'MobileCheckIn' | 'LocationClock'>) {
  return <CheckInPage {...props} type="APP_GPS" />;
}
