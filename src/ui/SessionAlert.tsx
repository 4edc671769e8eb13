/*
 * Shows the dialog for an expired login and announces the press on its button. While mounted, it
 * lends `AlertManager` a view object whose `show` opens the box. The two share that object's
 * `isShow` flag: it has to be true when the button is pressed, or the press does nothing.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { AlertManager, type AlertView } from './alert';
import { ModalBox, type ModalHandle } from './ModalBox';
import { AppText, DividerLine } from './text';
import { vars } from './theme';
import { Touchable } from './touchable';
import './texts';

/** "Your login has expired": nothing else can be touched until its button is pressed. */
export function Alert() {
  const box = useRef<ModalHandle>(null);
  // The ref keeps one and the same object for the component's whole life. `show` looks the box up
  // only when it is called, so the object can be made before the box is mounted.
  const view = useRef<AlertView>({ isShow: false, show: () => box.current?.open() });

  // Registers once, after the first render, and takes the registration back on unmount, so that
  // the manager isn't left with a view whose box is gone.
  useEffect(() => {
    AlertManager.register(view.current);
    return () => AlertManager.unregister();
  }, []);

  // The flag is cleared at the end, so a second press on the same showing returns at once and
  // `SessionExpired` goes out a single time.
  const loginAgain = () => {
    if (!view.current.isShow) return;
    box.current?.close();
    emit('SessionExpired');
    view.current.isShow = false;
  };

  return (
    <ModalBox animationDuration={0} backdropOpacity={0.6} backKeyToClose={false} onTop ref={box}>
      <View style={styles.box}>
        <AppText allowFontScaling={false} style={styles.text}>
          {t('mobile.module.login.sessionexpired')}
        </AppText>
        <DividerLine />
        <Touchable onPress={loginAgain} style={styles.button}>
          <AppText allowFontScaling={false} numberOfLines={1} style={styles.buttonText}>
            {t('mobile.module.login.immediately')}
          </AppText>
        </Touchable>
      </View>
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 270,
    minHeight: 105,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: vars.$G_color_white,
  },
  text: {
    flexGrow: 1,
    paddingHorizontal: 16,
    paddingVertical: 20,
    fontSize: 13,
    lineHeight: 18,
    textAlign: 'center',
    color: '#030303',
  },
  button: { minHeight: 44, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: 17, color: '#14BE4B' },
});
