/*
 * Shows the blocking notice of an expired session. On mounting it registers a view with
 * AlertManager, whose `show` opens the box and then sets `isShow`; the button closes the box,
 * emits `SessionExpired` and clears the flag. AlertManager holds a single view, so this has to be
 * mounted once at a time.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { panelStyle, textSize, vars } from '@/ui/theme';
import { AlertManager, type AlertView } from './alert';
import { ModalBox, type ModalHandle } from './ModalBox';
import '@/ui/texts';

/** "Your sign-in has expired": nothing else can be touched until its button is pressed. */
export function Alert() {
  const box = useRef<ModalHandle>(null);
  // One object for the whole life of the component: AlertManager sets `isShow` on this very
  // object, and `loginAgain` reads it there.
  const view = useRef<AlertView>({ isShow: false, show: () => box.current?.open() });

  useEffect(() => {
    AlertManager.register(view.current);
    return () => AlertManager.unregister();
  }, []);

  const loginAgain = () => {
    // A second press finds the flag cleared, so the event goes out once for each showing.
    if (!view.current.isShow) return;
    box.current?.close();
    emit('SessionExpired');
    view.current.isShow = false;
  };

  return (
    <ModalBox
      animationDuration={0}
      backdropOpacity={0.6}
      backKeyToClose={false}
      label={t('mobile.module.login.sessionexpired')}
      onTop
      ref={box}
    >
      <View style={styles.box}>
        <AppText allowFontScaling={false} style={styles.text}>
          {t('mobile.module.login.sessionexpired')}
        </AppText>
        <Button onPress={loginAgain} title={t('mobile.module.login.immediately')} />
      </View>
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  box: { ...panelStyle, padding: 20 },
  text: {
    marginTop: 6,
    marginBottom: 22,
    fontSize: textSize.large,
    lineHeight: 23,
    textAlign: 'center',
    color: vars.$title_text_color,
  },
});
