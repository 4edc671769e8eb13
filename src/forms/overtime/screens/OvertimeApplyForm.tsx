/*
 * Opens the shared overtime form in its cloud variant, wrapped in `withRecord` for the parameters,
 * and closes it by going back.
 */
import type { Navigation } from '@/core/routes';
import { withRecord } from '@/login/withRecord';
import { OvertimeForm, overtimeTitle } from '../components/OvertimeForm';

function OvertimeApplyForm({ navigation }: { navigation: Navigation }) {
  return <OvertimeForm goBack={() => navigation.goBack()} variant="cloud" />;
}

export default withRecord('parameters', overtimeTitle, OvertimeApplyForm);
