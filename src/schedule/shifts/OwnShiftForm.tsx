/*
 * Holds the form in which the user submits one of their own shifts with a reason. The caller
 * supplies the proposals, the sender and the way to a list of shifts; that list reports back
 * through the selectMyShift event, not through props. Sending runs through useSubmit, which gets
 * the texts, the refreshes and the way out. While there is no shift to send, the load state takes
 * the place of the fields and the footer stays empty.
 */
import { type ReactNode, useState } from 'react';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { type Outcome, refused } from '@/core/outcome';
import type { Navigation } from '@/core/routes';
import { useEvent } from '@/core/useEvent';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { type Loadable, LoadState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ReasonField } from '../common/ReasonField';
import type { ShiftRecord } from './pool';
import { ShiftRow } from './ShiftRow';
import '../texts';

interface Props {
  navigation: Navigation;
  title: string;
  /** Stands above the own shift. */
  children?: ReactNode;
  shiftTitle: string;
  /** The first is proposed. */
  shifts: Loadable<ShiftRecord[]>;
  /**
   * Called with the shift now shown, so that the list can start with it ticked.
   */
  onChoose(shift: ShiftRecord): void;
  needsReason?: boolean;
  send(shift: ShiftRecord, reason: string): Promise<Outcome>;
  success: string;
}

/**
 * Runs after an unknown outcome as well as after success: the request may have gone through, and
 * the lists would then be out of date.
 */
function refreshOthers() {
  emit('refreshShiftList', true);
  emit('REFRESH_CORNER_EVENT', true);
}

/** What offering a shift and swapping one have in common: a shift of one's own, and a reason. */
export function OwnShiftForm(props: Props) {
  const { navigation, shifts, needsReason } = props;
  const [chosen, setChosen] = useState<ShiftRecord>();
  const [reason, setReason] = useState('');
  // The event carries the shift itself, so the setter can serve as the handler.
  useEvent('selectMyShift', setChosen);
  const { submit, isSubmitting } = useSubmit();
  // An explicit choice wins over the proposal, even when the list is loaded again. With neither,
  // this is undefined.
  const shift = chosen ?? shifts.data?.[0];
  const hint = t('mobile.module.changeshift.reasonhint');
  const need = t(
    needsReason ? 'mobile.module.changeshift.needreason' : 'mobile.module.changeshift.noneedreason',
  );

  // A required reason made of blanks counts as missing. It then ends as a refusal with the hint as
  // its text, and props.send isn't called. A reason that is sent goes out trimmed.
  const send = (own: ShiftRecord) =>
    submit(async () => (needsReason && !reason.trim() ? refused(hint) : props.send(own, reason.trim())), {
      success: props.success,
      unknown: t('mobile.module.changeshift.unknown'),
      onTaken: refreshOthers,
      onUnknown: refreshOthers,
      leave: () => navigation.goBack(),
    });

  return (
    <Screen
      footer={
        shift && (
          <ActionBar>
            <Button
              busy={isSubmitting}
              onPress={() => send(shift)}
              title={t('mobile.module.common.submit')}
            />
          </ActionBar>
        )
      }
      onBack={navigation.goBack}
      title={props.title}
    >
      {props.children}
      {shift ? (
        <>
          <Section title={props.shiftTitle}>
            <ShiftRow onPress={() => props.onChoose(shift)} shift={shift} />
          </Section>
          <ReasonField
            onChange={setReason}
            placeholder={hint}
            title={`${t('mobile.module.changeshift.reasonhinttab')}${need}`}
            value={reason}
          />
        </>
      ) : (
        <LoadState empty={{ title: t('mobile.module.changeshift.noshift') }} state={shifts} />
      )}
    </Screen>
  );
}
