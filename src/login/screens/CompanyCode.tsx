/*
 * Asks for the company code and goes on to the page that `enterCompany` names for it. The text
 * lives in the `setCompanyCode` model: an effect fills it with the known code, typing replaces it,
 * and `submit` has it checked by `readCompanyCode` before a request goes out. While the request
 * runs, `working` locks the field, changes the button's title and turns away a second submit. The
 * keyboard drives a single animated value, from which the lifts and the picture's scale are both
 * derived.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Keyboard, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { device } from '@/core/device';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import type { ScreenProps } from '@/core/routes';
import { dispatch, useModel } from '@/core/store';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { TextField } from '@/ui/forms/Field';
import { useInsets } from '@/ui/layout/insets';
import { Picture } from '@/ui/media/picture';
import { hideMessage, showMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { textSize, vars } from '@/ui/theme';
import { glide } from '@/ui/theme/motion';
import { enterCompany, knownCompanyCode, readCompanyCode } from '../services/companyCode';
import { TextLink } from '../signin/components/TextLink';
import '../pictures';
import '../texts';
import '../models';

/** Makes room for the keyboard: 0 at rest, 1 while it is shown. */
function useKeyboardShift(): Animated.Value {
  // Made once and kept in state. A new value on each render would lose the current position and
  // make the effect subscribe again.
  const [shift] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // iOS tells before the keyboard moves, so the page can glide along with it. Elsewhere the page
    // reacts once the keyboard is there or gone.
    const [show, hide] = device.isIos
      ? (['keyboardWillShow', 'keyboardWillHide'] as const)
      : (['keyboardDidShow', 'keyboardDidHide'] as const);
    const listeners = [
      Keyboard.addListener(show, () => glide(shift, 1, 300).start()),
      Keyboard.addListener(hide, () => glide(shift, 0, 300).start()),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, [shift]);
  return shift;
}

export default function CompanyCode({ navigation }: ScreenProps<'CompanyCode'>) {
  const { companyCode } = useModel('setCompanyCode');
  const [working, setWorking] = useState(false);
  // A ref, because the callback in the effect below belongs to the first render and would only
  // ever see that render's state.
  const typed = useRef(false);
  const shift = useKeyboardShift();
  const { top, bottom } = useInsets();

  useEffect(() => {
    localActionLog('app进入租户代码页面');
    navigation.setOptions({ gestureEnabled: false });
    knownCompanyCode().then((code) => {
      // The known code arrives later than the first render, so it must not overwrite what somebody
      // has begun to type. It is shown in capitals: 'sandbox' fills the field as 'SANDBOX'.
      if (!typed.current) dispatch.setCompanyCode.changeCompanyCode(code.toUpperCase());
    });
  }, [navigation]);

  const change = (text: string) => {
    // Set on the first keystroke and never cleared, so even a field that was emptied by hand stays
    // empty.
    typed.current = true;
    dispatch.setCompanyCode.changeCompanyCode(text);
  };

  const submit = async () => {
    // The button is not disabled during a request, and the keyboard's own key leads here too, so
    // this is what keeps a second request from starting.
    if (working) return;
    // A code that can't be right ends here with its message: no request is sent and `working`
    // stays false.
    const entered = readCompanyCode(companyCode);
    if ('error' in entered) return showMessage('error', t(entered.error));
    // What an earlier try has said.
    hideMessage();
    setWorking(true);
    try {
      const way = await enterCompany(entered.code);
      // Without an answer for long, the app has gone over to punching offline.
      if (!navigation.isFocused()) return;
      if (way.name === 'OfflineModel') {
        // Whoever comes back from there finds the code as it was.
        navigation.navigate(way.name);
        showMessage('error', t('mobile.module.network.10000error'));
      } else navigation.reset({ index: 0, routes: [way] });
    } catch (error) {
      showError(error);
    } finally {
      // Runs on the early return and after an error too. Otherwise the field would stay locked for
      // whoever comes back to this page.
      setWorking(false);
    }
  };

  // Lifts add up when nested. With the keyboard fully shown the title rises by 75, while the field
  // and buttons, which lie inside the same column, rise by 75 + 28 = 103. Halfway, at 0.5, the
  // title is 37.5 higher.
  const move = (distance: number) => ({
    transform: [{ translateY: shift.interpolate({ inputRange: [0, 1], outputRange: [0, -distance] }) }],
  });
  // Shrinks the picture from 216 to about 181. A transform leaves the layout alone, so the space
  // this frees is only used because the parts below have a lift of their own.
  const scale = shift.interpolate({ inputRange: [0, 1], outputRange: [1, 0.84] });
  return (
    <ScrollView
      bounces={false}
      contentContainerStyle={[styles.content, { paddingTop: top + 64, paddingBottom: bottom + 24 }]}
      keyboardShouldPersistTaps="handled"
      style={styles.page}
    >
      <Animated.View style={[styles.column, move(75)]}>
        <Animated.View style={[styles.header, { transform: [{ scale }] }]}>
          <Picture name="company_top" size={216} />
        </Animated.View>
        <AppText accessibilityRole="header" style={styles.title}>
          {t('mobile.module.login.welcome')}
        </AppText>
        <Animated.View style={move(28)}>
          <TextField
            autoCapitalize="characters"
            autoComplete="off"
            clearButtonMode="never"
            editable={!working}
            onChangeText={change}
            onSubmitEditing={submit}
            placeholder={t('mobile.module.login.typecompanycode')}
            returnKeyType="done"
            style={[styles.input, companyCode !== '' && styles.code]}
            value={companyCode}
          />
          <AppText style={styles.hint}>{t('mobile.module.login.codedesc')}</AppText>
          <Button
            onPress={submit}
            style={styles.button}
            title={t(working ? 'mobile.module.login.connecting' : 'mobile.module.common.submit')}
          />
          <View style={styles.links}>
            <TextLink
              onPress={() => navigation.navigate('InputComponyCode')}
              title={t('mobile.module.login.company.join')}
            />
            <TextLink
              onPress={() => navigation.navigate('DemoBooking')}
              title={t('mobile.module.login.company.demo')}
            />
          </View>
        </Animated.View>
      </Animated.View>
    </ScrollView>
  );
}

/**
 * `content` grows to at least the height of the page but may exceed it, so small screens scroll.
 * `column` stops at 420, which keeps the form narrow on tablets and in a browser.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$main_page_bg_color },
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 28 },
  column: { width: '100%', maxWidth: 420 },
  header: { alignItems: 'center', marginBottom: 24 },
  title: {
    marginBottom: 28,
    fontSize: 26,
    fontWeight: 'bold',
    color: vars.$title_text_color,
    textAlign: 'center',
  },
  input: { fontSize: textSize.heading },
  // Changing the text itself would send the cursor to its end. Phones have `autoCapitalize`.
  code: { fontWeight: '600', letterSpacing: 1, textTransform: Platform.select({ web: 'uppercase' }) },
  hint: { marginHorizontal: 4, fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
  links: { marginTop: 12, flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  button: { marginTop: 28, alignSelf: 'stretch', marginBottom: 18 },
});
