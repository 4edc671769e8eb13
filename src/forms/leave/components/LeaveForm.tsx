/*
 * Holds a leave request while it is filled in, draws its sections and hands it over for
 * submitting. useDraft keeps the type, span and duration, while this component keeps the reason,
 * remark, split hours, custom fields and photos. Each render merges them into one object, from
 * which the variant works out the layout that decides which parts appear. Pressing submit passes
 * that same object on, with the remark added from its ref at that moment.
 */
import { useCallback, useRef, useState } from 'react';
import { t } from '@/core/i18n';
import { AttachmentList, useAttachments } from '@/forms/common/attachments';
import { CustomFieldList, type CustomFields, hasRow, withLevelsAfresh } from '@/forms/common/custom';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { FormSection } from '@/ui/forms/FormSection';
import type { HeaderProps } from '@/ui/layout/Header';
import type { Loadable } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { showMessage } from '@/ui/overlays/message';
import { useDraft } from '../hooks/useDraft';
import { useLeaveSubmit } from '../hooks/useLeaveSubmit';
import type { LeaveParams } from '../params';
import type { Filled } from '../services/draft';
import type { LeaveReason, LeaveType } from '../services/records';
import type { Variant } from '../variants/Variant';
import { LearningHoursInputs } from './LearningHoursInputs';
import { ReasonSection } from './ReasonSection';
import { RepeatSection } from './RepeatSection';
import { SpanSection } from './SpanSection';
import { TypeSection } from './TypeSection';
import '../texts';

interface Props {
  variant: Variant;
  header: Pick<HeaderProps, 'title' | 'actions'> & { onBack(): void };
  params: LeaveParams | undefined;
  /** At least one. */
  types: LeaveType[];
  reasons: Loadable<LeaveReason[]>;
}

export function LeaveForm({ variant, header, params, types, reasons }: Props) {
  // The first type opens the draft, which is why the list must not be empty.
  const timing = useDraft(variant, () => variant.open(types[0]!, params));
  const { draft, duration, edit } = timing;
  const { type } = draft;
  const [reason, setReason] = useState<LeaveReason>();
  // Only needed when the form is handed in: a key renders its field alone.
  const remark = useRef('');
  const [hours, setHours] = useState({ classHours: '0', officeHours: '0' });
  // Keyed by the type object itself, so each type keeps its own changes when the user switches
  // away. A type without an entry falls back to the fields it came with.
  const [customs, setCustoms] = useState<ReadonlyMap<LeaveType, CustomFields>>(new Map());
  const photos = useAttachments(variant.photos(type));
  const { press, isSubmitting } = useLeaveSubmit(variant, photos, {
    onTaken: params?.refreshListCallback,
    leave: header.onBack,
  });

  // Copies the map, since React would ignore the same map changed in place, and builds on the
  // newest state so that updates in quick succession don't overwrite each other.
  const changeCustom = useCallback(
    (update: (fields: CustomFields) => CustomFields) =>
      setCustoms((all) => new Map(all).set(type, update(all.get(type) ?? type.custom))),
    [type],
  );

  // The edit comes first because it can be turned down, and then nothing else may change.
  // changeCustom still belongs to the type of this render, so the fields reset here are those of
  // the type being left.
  function chooseType(group: LeaveType, next: LeaveType) {
    if (!edit({ is: 'type', group, type: next })) return;
    changeCustom(withLevelsAfresh);
    // Goes with the key on ReasonSection, which remounts the remark field for another type id.
    // Without this line, text that is no longer shown would still be submitted.
    if (variant.clearsRemark) remark.current = '';
    // Keeps the earliest photos. With three attached and a limit of 1 for the next type, the last
    // two are removed; a limit of 0 removes them all.
    const surplus = photos.items.slice(variant.photos(next).limit);
    for (const { key } of surplus) photos.remove(key);
    if (surplus.length > 0) showMessage('warning', t('mobile.leave.onephoto'));
  }

  // The remark is left empty here because it isn't render state, so neither the layout nor the
  // photo rule can depend on it. Until the user chooses a reason, the first loaded one counts as
  // chosen.
  const filled: Filled = {
    ...draft,
    ...hours,
    duration,
    reason: reason ?? reasons.data?.[0],
    remark: '',
    custom: customs.get(type) ?? type.custom,
    photos: photos.items.length,
    photoLimit: photos.limit,
  };
  const layout = variant.layout(filled);

  // Submitting waits for the measurement and the reasons, as both end up in the request.
  const footer = (
    <ActionBar>
      <Button
        busy={isSubmitting}
        disabled={timing.isMeasuring || reasons.isLoading}
        onPress={() => press({ ...filled, remark: remark.current })}
        title={t('mobile.module.common.submit')}
      />
    </ActionBar>
  );

  return (
    <Screen {...header} footer={footer}>
      <TypeSection draft={draft} layout={layout} onChoose={chooseType} types={types} />
      <SpanSection layout={layout} modeNames={variant.modeNames} timing={timing} />
      {layout.splitsHours && <LearningHoursInputs hours={hours} onChange={setHours} />}
      <RepeatSection draft={draft} edit={edit} layout={layout} />
      {layout.custom && filled.custom.shown.some(hasRow) && (
        <FormSection>
          <CustomFieldList fields={filled.custom} onChange={changeCustom} />
        </FormSection>
      )}
      <ReasonSection
        key={variant.clearsRemark ? type.id : undefined}
        layout={layout}
        onReason={setReason}
        onRemark={(text) => {
          // Writing to a ref causes no render, so typing doesn't redraw the whole form.
          remark.current = text;
        }}
        reason={filled.reason}
        reasons={reasons}
      />
      {photos.limit > 0 && (
        <FormSection>
          <AttachmentList attachments={photos} required={variant.photoRule(filled) !== undefined} />
        </FormSection>
      )}
    </Screen>
  );
}
