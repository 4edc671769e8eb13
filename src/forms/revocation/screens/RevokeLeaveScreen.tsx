/*
 * Keeps one span that two inputs write to: choosing a leave copies in both of its ends, and the
 * time rows replace one side at a time. A span that runs forwards has its hours loaded. Submitting
 * checks times, remark and hours together before the form goes out, so the hours have to arrive
 * first; the page is disabled while they load.
 */
import { useState } from 'react';
import { getNowFormatDate } from '@/core/dates';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { FormSection } from '@/ui/forms/FormSection';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { showMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { pick } from '@/ui/pickers/pick';
import { ReasonArea } from '../components/ReasonArea';
import { spanText } from '../components/RevokeLeaveItem';
import { RevokePage } from '../components/RevokePage';
import { AmountNotice, SpanRows } from '../components/SpanRows';
import { useRevoke } from '../hooks/useRevoke';
import type { Span } from '../services/records';
import {
  getEmployeeLeaveDeclineHours,
  getEmployeeLeaveInfoByDay,
  rangeProblem,
  submitLeaveDeclineForm,
} from '../services/timeRange';
import '../texts';

/** Revokes whatever leave lies between two moments. Choosing a leave only fills them in. */
export default function RevokeLeaveScreen({ navigation }: ScreenProps<'RevokeLeave'>) {
  const [span, setSpan] = useState<Span>({ start: '', end: '' });
  const [remark, setRemark] = useState('');
  const { revoke, isSubmitting } = useRevoke(navigation.goBack);
  const leaves = useLatest('leaves', {
    load: (_, { tag }) => getEmployeeLeaveInfoByDay(tag),
    onError: (error) => showError(error),
  });
  // The format compares as text, and an empty end sorts before a start, so a half-filled span asks
  // for nothing. Equal ends do count as a range and are asked about.
  const isRange = span.start !== '' && span.start <= span.end;
  const asked = useLatest(isRange ? span : undefined, {
    load: (range, { tag }) => getEmployeeLeaveDeclineHours(range, tag),
  });

  const onPressSelect = async () => {
    // After a failed load the press itself is the retry. It isn't awaited here, because the next
    // line waits on `settled` when there is no data.
    if (leaves.error !== undefined) void leaves.reload();
    const options = leaves.data ?? (await withLoading(leaves.settled));
    if (!options) return;
    const leave = await pick({
      title: t('mobile.module.revoke.choseleave'),
      options,
      label: ({ typeName, amount }) => `${typeName} · ${amount}`,
      detail: spanText,
      // Compares times alone, so two leaves with the same start and end would both be marked.
      isSelected: ({ start, end }) => start === span.start && end === span.end,
      emptyText: t('mobile.revocation.norecords'),
    });
    if (leave) setSpan({ start: leave.start, end: leave.end });
  };

  const onSubmit = () => {
    // `asked.data` is undefined while the hours aren't known, and `rangeProblem` refuses that, so
    // the form can't go out without them.
    const form = { ...span, remark, hours: asked.data };
    const problem = rangeProblem(form);
    return problem ? showMessage('error', t(problem)) : revoke(() => submitLeaveDeclineForm(form));
  };

  return (
    <RevokePage
      disabled={asked.isLoading}
      isSubmitting={isSubmitting}
      onBack={navigation.goBack}
      onSubmit={onSubmit}
    >
      <Section>
        <ListRow onPress={onPressSelect} title={t('mobile.module.revoke.choseleave')} />
      </Section>
      <FormSection title={t('mobile.module.revoke.chosetime')}>
        <SpanRows
          amount={isRange ? asked.data?.toString() : '0'}
          isLoading={asked.isLoading}
          onPick={(side, value) => setSpan({ ...span, [side]: value })}
          opensAt={span.start || `${getNowFormatDate()} 00:00`}
          span={span}
        />
      </FormSection>
      <AmountNotice asked={asked} />
      <FormSection>
        <ReasonArea onChange={setRemark} value={remark} />
      </FormSection>
    </RevokePage>
  );
}
