/*
 * Asks for agreement in a sheet and remembers what the person was about to do. Opening it stores a
 * type and its data; agreeing closes the sheet and hands both back, so the parent can carry on
 * with the interrupted action. Cancelling just closes it and reports no agreement.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { DialogActions } from '@/ui/overlays/DialogActions';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { Sheet } from '@/ui/overlays/Sheet';
import { type ConsentLinks, ConsentText } from './ConsentText';
import '../texts';

export interface PrivacyConsentHandle<Data> {
  /** `type` and `data` go to `onPressAgree` as they are. */
  open(type: string, data?: Data): void;
  close(): void;
}

interface Props<Data> extends ConsentLinks {
  ref?: Ref<PrivacyConsentHandle<Data>>;
  /**
   * Runs after the sheet has been told to close, with the values of the latest `open`.
   */
  onPressAgree: (type: string, data: Data) => void;
  onClosed?: () => void;
}

/** Asks for consent to the privacy policy and the service agreement before a login. */
export function PrivacyConsentModal<Data extends object = object>(props: Props<Data>) {
  const { ref, onPressAgree, onClosed, ...links } = props;
  const box = useRef<ModalHandle>(null);
  // A ref, since nothing drawn depends on it and `agree` must see the latest values without
  // waiting for another drawing.
  const asked = useRef({ type: '', data: {} as Data });

  const close = () => box.current?.close();
  useImperativeHandle(ref, () => ({
    // Leaving out `data` gives an empty object, so fields that `Data` declares may be absent in
    // that case; the cast hides this from the type checker.
    open(type, data = {} as Data) {
      // Stored before the sheet opens, so a press on agree cannot pick up the values of an earlier
      // call.
      asked.current = { type, data };
      box.current?.open();
    },
    close,
  }));
  const agree = () => {
    close();
    onPressAgree(asked.current.type, asked.current.data);
  };

  // Serves as both the spoken label of the sheet and its visible heading.
  const title = t('mobile.module.login.privacy.server');
  return (
    <Sheet animationDuration={0} label={title} onClosed={onClosed} panelStyle={styles.panel} ref={box}>
      <AppText accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      <ConsentText {...links} lead={t('mobile.module.login.privacy.server.detail')} />
      <View style={styles.buttons}>
        <DialogActions
          cancel={{ title: t('mobile.module.firstlaunch.privacy.cancle'), onPress: close }}
          confirm={{ title: t('mobile.module.login.privacy.server.agree'), onPress: agree }}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  panel: { paddingTop: 24, paddingHorizontal: 22 },
  title: { marginBottom: 10, fontSize: 19, lineHeight: 26, fontWeight: 'bold' },
  buttons: { marginTop: 24, marginBottom: 8 },
});
