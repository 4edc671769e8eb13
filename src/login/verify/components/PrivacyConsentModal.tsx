/*
 * Shows a sheet at the bottom that holds a login back until the person agrees. The parent opens it
 * through the ref with a type and data, which wait here until the agree button hands them to
 * `onPressAgree`, so the parent knows which login to go on with. Cancelling just closes the sheet.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { DialogActions } from '@/ui/DialogActions';
import { useInsets } from '@/ui/insets';
import { ModalBox, type ModalHandle } from '@/ui/ModalBox';
import { AppText } from '@/ui/text';
import { vars } from '@/ui/theme';

import { type ConsentLinks, ConsentText } from './ConsentText';
import '../texts';

export interface PrivacyConsentHandle<Data> {
  /** `type` and `data` go to `onPressAgree` as they are. */
  open(type: string, data?: Data): void;
  close(): void;
}

interface Props<Data> extends ConsentLinks {
  ref?: Ref<PrivacyConsentHandle<Data>>;
  onPressAgree: (type: string, data: Data) => void;
  onClosed?: () => void;
}

/** Asks for consent to the privacy policy and the service agreement before a login. */
export function PrivacyConsentModal<Data extends object = object>(props: Props<Data>) {
  const { ref, onPressAgree, onClosed, ...links } = props;
  const box = useRef<ModalHandle>(null);
  // Nothing drawn depends on this, so a ref will do. Opening again replaces what was asked before.
  const asked = useRef({ type: '', data: {} as Data });
  const { bottom } = useInsets();

  const close = () => box.current?.close();
  // The handle is made anew with each render, but an older one works just as well, since its
  // methods only reach refs.
  useImperativeHandle(ref, () => ({
    // Data left out arrives at `onPressAgree` as an empty object, not as undefined.
    open(type, data = {} as Data) {
      asked.current = { type, data };
      box.current?.open();
    },
    close,
  }));
  const agree = () => {
    // Closed before the parent hears of it, as its handler may go on to another page or dialog.
    close();
    onPressAgree(asked.current.type, asked.current.data);
  };

  const title = t('mobile.module.login.privacy.server');
  return (
    <ModalBox animationDuration={0} label={title} onClosed={onClosed} position="bottom" ref={box}>
      <View style={[styles.sheet, { paddingBottom: bottom + 20 }]}>
        <AppText accessibilityRole="header" style={styles.title}>
          {title}
        </AppText>
        <ConsentText {...links} lead={t('mobile.module.login.privacy.server.detail')} />
        <View style={styles.buttons}>
          <DialogActions
            buttons={[
              { title: t('mobile.module.firstlaunch.privacy.cancle'), onPress: close },
              { title: t('mobile.module.login.privacy.server.agree'), onPress: agree, isMain: true },
            ]}
          />
        </View>
      </View>
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    paddingTop: 24,
    paddingHorizontal: 22,
    borderTopStartRadius: 24,
    borderTopEndRadius: 24,
    backgroundColor: vars.$G_color_white,
  },
  title: { marginBottom: 10, fontSize: 19, lineHeight: 26, fontWeight: 'bold' },
  buttons: { marginTop: 24 },
});
