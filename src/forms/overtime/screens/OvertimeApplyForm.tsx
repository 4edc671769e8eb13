import type { Navigation } from '@/core/routes';
import { OvertimeForm } from '../components/OvertimeForm';

export default function OvertimeApplyForm({ navigation }: { navigation: Navigation }) {
  return <OvertimeForm goBack={() => navigation.goBack()} variant="cloud" />;
}
