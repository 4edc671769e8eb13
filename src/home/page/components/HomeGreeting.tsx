import { useEffect, useId, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { useModel } from '@/core/store';
import { useToday } from '@/core/useToday';
import { spansOf } from '@/home/cards';
import { getLoginUserName } from '@/login';
import { AppText } from '@/ui/controls/text';
import { useScreenSize } from '@/ui/layout/insets';
import { Defs, LinearGradient, Rect, Stop, Svg } from '@/ui/media/svg';
import { textSize, vars } from '@/ui/theme';
import { dayTitle } from '../services/day';
import '../texts';
import { GREETING } from './HomeNavBar';

/** The person's name in the script of the current language, where there is one. */
function nameInLanguage(): string {
  const { EmpName = '', EnglishName = '' } = session.loginResponseData?.userInfo ?? {};
  return AppConfig.appLanguage === 'EN-US' ? EnglishName || EmpName : EmpName || EnglishName;
}

export function HomeGreeting() {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const loginName = session.loginResponseData?.LoginName;
  const { appLanguage } = AppConfig;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the back end tells the name in the language at hand
  useEffect(() => {
    // Without an answer the name that is known stays.
    if (loginName) getLoginUserName(loginName).then(redraw, () => {});
  }, [loginName, appLanguage]);

  const hello = t('mobile.module.home.hello');
  const name = nameInLanguage();
  const greeting = name ? t('mobile.module.home.greeting', { hello, name }) : hello;
  const isLong = widthOf(greeting) > useScreenSize().width - PUNCH - vars.$page_horizontal_space;
  const today = useToday();
  const { data: schedule } = useModel('todayModel');
  // The start stands at the left in every language, as on the card.
  const shift =
    schedule.shiftDate === today ? spansOf(schedule).map(({ time }) => `\u2066${time}\u2069`) : [];
  // Beside the date there is room for one.
  const isSplit = shift.length > 1;
  return (
    <View style={styles.greeting}>
      <Fade />
      <AppText allowFontScaling={false} numberOfLines={1} style={styles.small}>
        {[dayTitle(today), ...(isSplit ? [] : shift)].join(' · ')}
      </AppText>
      <AppText
        accessibilityRole="header"
        allowFontScaling={false}
        // A second line in the large size would push the others out.
        numberOfLines={isLong ? 2 : 1}
        style={[styles.hello, isLong && styles.long]}
      >
        {greeting}
      </AppText>
      <AppText allowFontScaling={false} numberOfLines={1} style={styles.small}>
        {isSplit ? shift.join(' · ') : t('mobile.module.home.desc')}
      </AppText>
      <View style={styles.spare} />
    </View>
  );
}

/** What the punch button beside the greeting takes. */
const PUNCH = 120;
const HELLO_SIZE = 24;
/** As wide as most letters are in a wide font. */
const LETTER = 15;

/** Chinese, Japanese and Korean characters are as wide as they are high. */
const widthOf = (text: string) =>
  text.length * LETTER + (text.match(/[\u3000-\ud7af]/g)?.length ?? 0) * (HELLO_SIZE - LETTER);

/** From the colour of the bar to that of the page. */
function Fade() {
  const id = useId();
  return (
    <View aria-hidden style={StyleSheet.absoluteFill}>
      <Svg height="100%" preserveAspectRatio="none" viewBox="0 0 1 1" width="100%">
        <Defs>
          <LinearGradient id={id} x1="0" x2="0" y1="0" y2="1">
            <Stop offset="0" stopColor={vars.$page_tint_color} />
            <Stop offset="1" stopColor={vars.$page_ground_color} />
          </LinearGradient>
        </Defs>
        <Rect fill={`url(#${id})`} height="1" width="1" />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  greeting: {
    // The bar above counts on it, so the texts keep their size as well.
    height: GREETING,
    paddingStart: vars.$page_horizontal_space,
    paddingEnd: PUNCH,
    paddingBottom: 4,
    justifyContent: 'center',
  },
  hello: {
    flexShrink: 0,
    fontSize: HELLO_SIZE,
    lineHeight: 30,
    fontWeight: 'bold',
    color: vars.$title_text_color,
  },
  long: { fontSize: textSize.heading, lineHeight: 21 },
  small: { flexShrink: 0, fontSize: textSize.small, lineHeight: 19, color: vars.$quiet_text_color },
  /** Makes room for a name of two lines. In browsers the texts would give way as well. */
  spare: { height: 16, flexShrink: 1 },
});
