/*
 * Asks for the reason of a punch in a modal that opens when a request arrives and closes when it
 * is gone. Submitting checks the text, then the age of the match, and hands the reason to the
 * caller only if both are in order. A text that came too late is kept in a ref and put back into
 * the field for the next request.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { ClockConsts } from '@/core/punch';
import { isPreviousStepExpired } from '@/punch/core';
import { AppText } from '@/ui/controls/text';
import { takeCorrection } from '@/ui/forms/correction';
import { TextAreaCard } from '@/ui/forms/textAreas';
import { Icon } from '@/ui/media/icon';
import { DialogActions } from '@/ui/overlays/DialogActions';
import { ModalBox, type ModalHandle } from '@/ui/overlays/ModalBox';
import { showMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import type { ReasonProps } from './FieldReasonModal';
import '@/punch/online/icons';
import '../../texts';

/**
 * Titles for the two exception states. Any other state, or no request at all, falls back to the
 * field punch title.
 */
const titles: Record<string, string> = {
  [ClockConsts.CLOCK_STATE_NORMAL_EXCEPTION]: 'mobile.module.clock.exception',
  [ClockConsts.CLOCK_STATE_OUTSIDE_EXCEPTION]: 'mobile.module.clock.fieldexception',
};

/** The older pages' question for the reason of a punch. */
export function PunchReasonModal({ request, ...answers }: ReasonProps) {
  const box = useRef<ModalHandle>(null);
  const [reason, setReason] = useState('');
  /** What was written too slowly isn't to be written again. */
  const draft = useRef('');
  // Runs on each change of the request, including its removal. The field is filled from the draft
  // both times, so it is empty after an accepted or abandoned reason and holds the old text after
  // a late one.
  useEffect(() => {
    setReason(draft.current);
    if (request) box.current?.open();
    else box.current?.close();
  }, [request]);

  const title = t(titles[request?.state ?? ''] ?? 'mobile.module.clock.fieldpunch');
  const submit = () => {
    // Comes before the other checks: a pending correction is shown as an error and ends the
    // submit, with the modal left open.
    const correction = takeCorrection();
    if (correction) return showMessage('error', correction);
    // Blank text doesn't count as a reason. Three spaces trim to nothing and bring up the error.
    if (!reason.trim()) return showMessage('error', t('mobile.module.clock.reasonfieldpunch'));
    // Judged at the moment of submitting, since the time spent writing is what can make the match
    // too old.
    const isLate = request && isPreviousStepExpired(request.matchTime);
    // Must be set before the callbacks, which may change the request and so make the effect read
    // the draft. The draft keeps the text as typed, while onGetData gets it trimmed: " late bus "
    // is sent as "late bus".
    draft.current = isLate ? reason : '';
    if (isLate) answers.matchOverTimeCallBack?.();
    else answers.onGetData({ temp: reason.trim() });
  };
  // Giving up drops the draft too, so a reason written for this punch doesn't turn up in the next
  // one.
  const close = () => {
    draft.current = '';
    answers.closeCallback();
  };
  return (
    <ModalBox label={title} onDismiss={close} ref={box}>
      <View style={styles.panel}>
        <AppText accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <View style={styles.place}>
          <Icon name="location_failure" size={18} />
          <AppText numberOfLines={1} style={styles.address}>
            {request?.address}
          </AppText>
        </View>
        <TextAreaCard
          fixedHeight
          fixedInputHeight={95}
          onChangeText={setReason}
          placeholder={t('mobile.module.login.punchreasonhint')}
          textValue={reason}
          topLine={false}
        />
        <View style={styles.actions}>
          <DialogActions
            cancel={{ title: t('mobile.module.clock.punchagain'), onPress: close }}
            confirm={{ title: t('mobile.module.common.submit'), onPress: submit }}
          />
        </View>
      </View>
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  panel: {
    width: 320,
    maxWidth: '94%',
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: vars.$G_color_white,
  },
  title: {
    marginTop: 20,
    marginHorizontal: 18,
    fontSize: textSize.heading,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  place: { marginTop: 10, marginHorizontal: 18, flexDirection: 'row', alignItems: 'center' },
  address: { flex: 1, marginStart: 8, fontSize: textSize.small, color: vars.$quiet_text_color },
  actions: { padding: 18, paddingTop: 6 },
});
