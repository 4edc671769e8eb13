/*
 * Shows the reason and the remark, each only if the layout asks for it. The chosen reason comes in
 * from the caller and changes go back through callbacks. If there is no reason once loading has
 * ended, a notice offers a reload, and its text tells a failed load from an empty list.
 */
import { t } from '@/core/i18n';
import { FormSection } from '@/ui/forms/FormSection';
import { OptionCard } from '@/ui/forms/OptionCard';
import { TextAreaCard } from '@/ui/forms/textAreas';
import type { Loadable } from '@/ui/layout/LoadState';
import { Notice } from '@/ui/layout/Notice';
import { pick } from '@/ui/pickers/pick';
import type { LeaveReason } from '../services/records';
import type { Layout } from '../variants/Variant';
import '@/forms/texts';
import '../texts';

interface Props {
  reason: LeaveReason | undefined;
  layout: Layout;
  reasons: Loadable<LeaveReason[]>;
  onReason(reason: LeaveReason): void;
  /**
   * The remark field gets no value from outside: it holds its own text and only reports changes.
   * Emptying it therefore takes a remount.
   */
  onRemark(remark: string): void;
}

export function ReasonSection({ reason, layout, reasons, onReason, onRemark }: Props) {
  const title = t('mobile.module.myform.leave.reason');
  // Can be reached only while there is a reason. Without one the row shows a dash and doesn't
  // react, which leaves the notice's retry as the way on.
  async function choose() {
    const options = reasons.data ?? [];
    const next = await pick({
      title,
      options,
      label: ({ text }) => text,
      // Compares objects and not texts, so the reason must be an entry of the loaded list to be
      // marked.
      isSelected: (one) => one === reason,
    });
    // When nothing is picked, the present reason stays.
    if (next) onReason(next);
  }
  return (
    <>
      {!reason && !reasons.isLoading && (
        <Notice
          action={{ title: t('mobile.ui.screen.retry'), onPress: () => reasons.reload() }}
          text={t(reasons.error === undefined ? 'mobile.leave.noreasons' : 'mobile.leave.reasonsfailed')}
          tone="danger"
        />
      )}
      {(layout.reason || layout.remark) && (
        <FormSection>
          {layout.reason && (
            <OptionCard detailText={reason?.text ?? '–'} onPress={reason && choose} title={title} />
          )}
          {layout.remark && (
            <TextAreaCard
              isRequired={layout.remark.isRequired}
              onChangeText={onRemark}
              placeholder={t(layout.remark.hint)}
              title={t('mobile.module.common.detailreason')}
            />
          )}
        </FormSection>
      )}
    </>
  );
}
