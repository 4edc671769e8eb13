/*
 * Gives `LeaveScreen` the vornel variant, taken from the same hourly module as tarvo.
 */
import type { ScreenProps } from '@/core/routes';
import { LeaveScreen } from '../components/LeaveScreen';
import { vornel } from '../variants/hourly';

export default function VornelLeaveApplyForm({ navigation, route }: ScreenProps<'LeaveApplyVornel'>) {
  return <LeaveScreen navigation={navigation} params={route.params} variant={vornel} />;
}
