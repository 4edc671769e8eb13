/*
 * Shows a dialog that asks for a phone number and reports the choice through two callbacks. The
 * parent opens it through the ref, which hands out the handle of the inner `ModalBox`. Confirming
 * and cancelling both close the box first and then call the parent.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { SubmitButton } from '@/ui/buttons';
import { Icon } from '@/ui/icon';
import { ModalBox, type ModalHandle } from '@/ui/ModalBox';
import { Picture } from '@/ui/picture';
import '@/ui/pictures';
import { AppText } from '@/ui/text';
import { panelStyle } from '@/ui/theme';
import { Touchable } from '@/ui/touchable';
import '../texts';

interface Props {
  ref?: Ref<ModalHandle>;
  onConfirm?: () => void;
  onCancel?: () => void;
}

/** The account needs a phone number: invites the person to add it now. */
export function BindPhonePromptModal({ ref, onConfirm, onCancel }: Props) {
  const box = useRef<ModalHandle>(null);
  const title = t('mobile.module.forgetpsd.alert');

  const close = () => box.current?.close();
  // React attaches the child's ref before it runs this, so `box.current` is set by then. Without a
  // dependency list the handle is renewed after each render.
  useImperativeHandle(ref, () => box.current!);
  // Closes before it tells the parent, so whatever `onConfirm` opens or navigates to comes after
  // the request to close.
  const confirm = () => {
    close();
    onConfirm?.();
  };
  // Shared by the cross and by `onDismiss`, so a dismissal of the box reaches the parent as a
  // cancel too.
  const cancel = () => {
    close();
    onCancel?.();
  };
  return (
    <ModalBox animationDuration={0} backdropPressToClose label={title} onDismiss={cancel} ref={box}>
      <View style={styles.card}>
        <Picture name="popup" size={96} />
        <AppText style={styles.text}>{title}</AppText>
        <SubmitButton
          customStyle={styles.button}
          onPressBtn={confirm}
          title={t('mobile.module.forgetpsd.bindnow')}
        />
      </View>
      <Touchable
        accessibilityLabel={t('mobile.module.common.cancel')}
        hitSlop={10}
        onPress={cancel}
        style={styles.close}
      >
        <Icon name="ic_close_col" size={30} />
      </Touchable>
    </ModalBox>
  );
}

/**
 * In `card` the paddings follow the spread, so they win over any that `panelStyle` sets.
 */
const styles = StyleSheet.create({
  card: { ...panelStyle, paddingTop: 26, paddingHorizontal: 22, alignItems: 'center' },
  text: { marginTop: 14, fontSize: 16, lineHeight: 24, textAlign: 'center' },
  button: { marginHorizontal: 0, marginVertical: 22 },
  close: { marginTop: 24 },
});
