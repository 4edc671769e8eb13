/*
 * Gives `LeaveScreen` the tarvo variant, which shares the hourly module with vornel.
 */
import type { ScreenProps } from '@/core/routes';
import { LeaveScreen } from '../components/LeaveScreen';
import { tarvo } from '../variants/hourly';

export default function TarvoLeaveApplyForm({ navigation, route }: ScreenProps<'LeaveApplyTarvo'>) {
  return <LeaveScreen navigation={navigation} params={route.params} variant={tarvo} />;
}
