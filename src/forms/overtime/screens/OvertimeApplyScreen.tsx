/*
 * Opens the shared overtime form in its older variant, wrapped in `withRecord` for the parameters,
 * and reports the page under one name whichever route led here.
 */
import type { Navigation } from '@/core/routes';
import { withRecord } from '@/login/withRecord';
import { usePageReport } from '@/ui/layout/usePageReport';
import { OvertimeForm, overtimeTitle } from '../components/OvertimeForm';

function OvertimeApplyScreen({ navigation }: { navigation: Navigation }) {
  usePageReport('OvertimeApply');
  return <OvertimeForm goBack={() => navigation.goBack()} variant="older" />;
}

export default withRecord('parameters', overtimeTitle, OvertimeApplyScreen);
