import type { Navigation } from '@/core/routes';
import { usePageReport } from '@/ui/layout/usePageReport';
import { OvertimeForm } from '../components/OvertimeForm';

export default function OvertimeApplyScreen({ navigation }: { navigation: Navigation }) {
  usePageReport('OvertimeApply');
  return <OvertimeForm goBack={() => navigation.goBack()} variant="older" />;
}
