import { useEffect, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { getLoginUserName } from '@/login';
import { AppText, DividerLine } from '@/ui/text';
import { vars } from '@/ui/theme';
import '../texts';
import { GREETING } from './HomeNavBar';

/** The person's name in the script of the current language, where there is one. */
export function nameInLanguage(): string {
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
  return (
    <>
      <View style={styles.greeting}>
        <AppText accessibilityRole="header" numberOfLines={2} style={styles.hello}>
          {name ? t('mobile.module.home.greeting', { hello, name }) : hello}
        </AppText>
        <AppText numberOfLines={1} style={styles.desc}>
          {t('mobile.module.home.desc')}
        </AppText>
      </View>
      <DividerLine />
    </>
  );
}

const styles = StyleSheet.create({
  greeting: {
    height: GREETING,
    paddingHorizontal: vars.$page_horizontal_space,
    justifyContent: 'center',
    backgroundColor: vars.$G_color_home_white,
  },
  hello: { fontSize: 24, lineHeight: 28, fontWeight: 'bold', color: '#000' },
  desc: { marginTop: 3, fontSize: 14, lineHeight: 18, color: '#7A808B' },
});
