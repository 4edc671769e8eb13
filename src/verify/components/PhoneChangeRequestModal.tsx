/*
 * Offers to ask for this phone to be accepted, with a reason where the tenant demands one. The
 * parent opens the dialog through its handle; submitting checks the reason, closes the dialog and
 * sends the request, while declining closes it and drops the text. The typed reason lives in this
 * component and not in the box, so closing alone does not empty it.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { outcomeOf } from '@/core/outcome';
import { CompanyHelper } from '@/core/tenant';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { AppTextInput } from '@/ui/forms/inputs';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Picture } from '@/ui/media/picture';
import { ModalBox, type ModalHandle } from '@/ui/overlays/ModalBox';
import { showMessage } from '@/ui/overlays/message';
import { panelStyle, textSize, vars } from '@/ui/theme';
import { submitSIMChange } from '../services/phoneChange';
import '../pictures';
import '../texts';

export interface PhoneChangeRequestHandle extends ModalHandle {
  clearReason(): void;
}

/** The back end knows the person with another phone: offers to have this one accepted. */
export function PhoneChangeRequestModal({ ref }: { ref?: Ref<PhoneChangeRequestHandle> }) {
  const { submit: send } = useSubmit();
  const box = useRef<ModalHandle>(null);
  const [reason, setReason] = useState('');
  // Decides three things together: whether the input is drawn, whether an empty reason is refused,
  // and whether a reason is sent.
  const needsReason = new CompanyHelper().isNeedInformationChangeFlag();
  const title = t('mobile.module.login.submitchange');

  const close = () => box.current?.close();
  const clearReason = () => setReason('');
  // `close` leaves the reason in place, so a parent that wants a blank form calls `clearReason` as
  // well.
  useImperativeHandle(ref, () => ({ open: () => box.current?.open(), close, clearReason }));

  const submit = async () => {
    // A reason of blanks counts as empty. Returning before `close` keeps the dialog open for
    // another try.
    if (needsReason && !reason.trim()) return showMessage('error', t('mobile.module.login.reasonhint'));
    close();
    // Where no reason is needed, `undefined` goes out even if text was left in the state.
    const request = () => submitSIMChange(needsReason ? reason.trim() : undefined);
    // The request answers with a message and no data, so it is wrapped as a warning for
    // `outcomeOf`. Clearing is left to `onTaken` rather than done at once, so the reason is not
    // thrown away merely because sending has begun.
    await send(async () => outcomeOf({ data: undefined, warnMsg: await request() }), {
      success: t('mobile.module.login.changesuccess'),
      onTaken: clearReason,
    });
  };
  // Also runs when the box is dismissed, so leaving it that way drops the reason just like the
  // button does.
  const decline = () => {
    close();
    clearReason();
  };

  return (
    <ModalBox animationDuration={0} label={title} onDismiss={decline} ref={box}>
      <View style={styles.panel}>
        <Picture name="abnormal_sim" size={96} style={styles.picture} />
        <AppText style={styles.text}>{title}</AppText>
        {needsReason && (
          <AppTextInput
            clearButtonMode="never"
            multiline
            numberOfLines={3}
            onChangeText={setReason}
            placeholder={t('mobile.module.login.reasonhint')}
            style={styles.reason}
            value={reason}
          />
        )}
        <Button onPress={submit} style={styles.submit} title={t('mobile.module.common.submit')} />
        <Button onPress={decline} title={t('mobile.module.login.optionno')} variant="text" />
      </View>
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  panel: { ...panelStyle, padding: 24 },
  picture: { alignSelf: 'center', marginBottom: 14 },
  text: { fontSize: textSize.large, lineHeight: 24, textAlign: 'center' },
  reason: {
    height: 84,
    marginTop: 18,
    marginEnd: 0,
    padding: 10,
    borderRadius: 14,
    backgroundColor: vars.$quiet_color,
    textAlignVertical: 'top',
  },
  submit: { marginTop: 22, marginBottom: 4, alignSelf: 'stretch' },
});
