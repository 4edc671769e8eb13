/*
 * Opens `LeaveScreen` with the brevik variant and hands on navigation and the parameters of the
 * route unchanged.
 */
import type { ScreenProps } from '@/core/routes';
import { LeaveScreen } from '../components/LeaveScreen';
import { brevik } from '../variants/brevik';

export default function BrevikLeaveApplyForm({ navigation, route }: ScreenProps<'LeaveApplyBrevik'>) {
  return <LeaveScreen navigation={navigation} params={route.params} variant={brevik} />;
}
