/*
 * Builds the screen for asking to swap an own shift for one from the pool. The pool entry comes
 * with the route and is shown above the form; its id selects the own shifts that can be swapped
 * and later names the entry in the request. OwnShiftForm does the rest, here with a required
 * reason.
 */
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { Section } from '@/ui/layout/Section';
import { usePageReport } from '@/ui/layout/usePageReport';
import { OwnShiftForm } from './OwnShiftForm';
import { applyForSwap, getShiftsToSwap } from './pool';
import { ShiftRow } from './ShiftRow';
import '../texts';

export default function ChangeShiftSubmit({ navigation, route }: ScreenProps<'ChangeShiftSubmit'>) {
  usePageReport('Submitshift');
  const other = route.params.data;
  const otherID = other.id ?? '';
  // The id is the query, so the proposals belong to this entry.
  const shifts = useLatest(otherID, { load: (id, { tag }) => getShiftsToSwap(id, tag) });
  return (
    <OwnShiftForm
      navigation={navigation}
      needsReason
      onChoose={(ShiftDate) =>
        navigation.navigate('EmployeeShiftList', { toPage: -1, fromPage: 'SubmitShift', otherID, ShiftDate })
      }
      send={(mine, reason) => applyForSwap(mine, otherID, reason)}
      shifts={shifts}
      shiftTitle={t('mobile.module.changeshift.myshifthint')}
      success={t('mobile.module.changeshift.subsuccess')}
      title={t('mobile.module.changeshift.submit')}
    >
      <Section title={t('mobile.module.changeshift.othershift')}>
        <ShiftRow shift={other} />
      </Section>
    </OwnShiftForm>
  );
}
