/*
 * Serves the route LeaveApplyCloud by giving `LeaveScreen` the cloud variant and the route's
 * parameters.
 */
import type { ScreenProps } from '@/core/routes';
import { LeaveScreen } from '../components/LeaveScreen';
import { cloud } from '../variants/cloud';

export default function ModelLeaveApplyForm({ navigation, route }: ScreenProps<'LeaveApplyCloud'>) {
  return <LeaveScreen navigation={navigation} params={route.params} variant={cloud} />;
}
