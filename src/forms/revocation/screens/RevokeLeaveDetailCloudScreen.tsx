/*
 * Revokes a leave record as a whole or, if it is divisible, in part. The amount of a part isn't
 * worked out here: each picked period goes to `getHours`, and the answer becomes the part that is
 * shown and submitted. `picked` drives this, and while it is undefined the record itself counts as
 * the answer. Submission goes through `useRevoke`, which leaves the screen afterwards.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { fieldsOf } from '@/core/read';
import type { ScreenProps } from '@/core/routes';
import { FormSection } from '@/ui/forms/FormSection';
import { SwitchCard } from '@/ui/forms/SwitchCard';
import { showMessage } from '@/ui/overlays/message';
import { ReasonArea } from '../components/ReasonArea';
import { RevokeLeaveItem } from '../components/RevokeLeaveItem';
import { RevokePage } from '../components/RevokePage';
import { AmountNotice, SpanRows } from '../components/SpanRows';
import { useRevoke } from '../hooks/useRevoke';
import { getHours, pickProblem, type RevokedPart } from '../services/partial';
import { readRecord, type Span, withUnit } from '../services/records';
import { revokeSpan } from '../services/submit';
import '../texts';

/** Revokes one record, or its first or last part. */
export default function RevokeLeaveDetailCloudScreen({
  navigation,
  route,
}: ScreenProps<'NewRevokeDetailCloud'>) {
  const record = readRecord(fieldsOf(route.params.rowData));
  const [isPartial, setPartial] = useState(false);
  const [picked, setPicked] = useState<Span>();
  const [reason, setReason] = useState('');
  const { revoke, isSubmitting } = useRevoke(navigation.goBack);

  const asked = useLatest(picked, { load: (span, { tag }) => getHours(record, span, tag) });
  // Undefined while the hours of a picked period are loading or after they failed. Nothing can be
  // submitted then.
  const part: RevokedPart | undefined = picked ? asked.data : record;
  // The ends in the answer win over the picked ones, which show only until it arrives. Without a
  // pick, the record's own ends are shown.
  const span = part ?? picked ?? record;

  // Switching either way drops the picked period, so a partial revocation starts again from the
  // whole record.
  const onPressSwitch = (isOn: boolean) => {
    setPartial(isOn);
    setPicked(undefined);
  };

  const onPick = (side: keyof Span, value: string) => {
    // Checked against the period on display, so an earlier change of the other end counts.
    const problem = pickProblem(record, span, side, value);
    // The ends are copied by name because `span` may be a whole record with more fields. The
    // computed key comes last and so replaces one of them.
    const next = { start: span.start, end: span.end, [side]: value };
    // A refused value changes nothing. When the amount is missing and nothing is loading, picking
    // the same value again repeats the request. Otherwise the new period is stored, which asks for
    // its hours.
    if (problem) showMessage('error', t(problem));
    else if (!part && !asked.isLoading && value === span[side]) void asked.reload();
    else setPicked(next);
  };

  const onSubmit = () => {
    if (!part) return showMessage('error', t('mobile.revocation.amountunknown'));
    // The ends are compared as text, which follows time when both are written year first with
    // zeros: "2027-03-08 18:00" sorts before "2027-03-09 09:00". An empty amount counts as 0 and
    // is refused too.
    if (isPartial && (part.start >= part.end || Number(part.amount) <= 0)) {
      return showMessage('error', t('mobile.module.revoke.hourscannotempty'));
    }
    // With the switch off, undefined stands for the whole record. With it on but nothing picked,
    // `part` is the record itself and is passed on as the part.
    return revoke(() => revokeSpan(record, isPartial ? part : undefined, reason));
  };

  // The button is disabled while hours load, but not after they failed, so that a press can
  // explain through `onSubmit` why it doesn't go on.
  return (
    <RevokePage
      disabled={!reason.trim() || asked.isLoading}
      isSubmitting={isSubmitting}
      onBack={navigation.goBack}
      onSubmit={onSubmit}
    >
      <RevokeLeaveItem record={record} />
      {record.isDivisible && (
        <FormSection note={isPartial ? t('mobile.revocation.parthint') : undefined}>
          <SwitchCard
            onPress={onPressSwitch}
            switchState={isPartial}
            title={t('mobile.module.revoke.section')}
          />
          {isPartial && (
            <SpanRows
              amount={part && withUnit(part.amount, record.isInDays)}
              isLoading={asked.isLoading}
              onPick={onPick}
              span={span}
            />
          )}
        </FormSection>
      )}
      <AmountNotice asked={asked} />
      <FormSection>
        <ReasonArea
          onChange={setReason}
          placeholder="mobile.module.leaveapply.leaveapplyreasondefaultmust"
          value={reason}
        />
      </FormSection>
    </RevokePage>
  );
}
