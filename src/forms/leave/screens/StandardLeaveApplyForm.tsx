/*
 * Calls `usePageReport` with the name of the route, which its sister screens don't, then renders
 * `LeaveScreen` with the standard variant.
 */
import type { ScreenProps } from '@/core/routes';
import { usePageReport } from '@/ui/layout/usePageReport';
import { LeaveScreen } from '../components/LeaveScreen';
import { standard } from '../variants/standard';

export default function StandardLeaveApplyForm({ navigation, route }: ScreenProps<'LeaveApply'>) {
  usePageReport('LeaveApply');
  return <LeaveScreen navigation={navigation} params={route.params} variant={standard} />;
}
