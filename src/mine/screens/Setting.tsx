import { Linking, ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { useFaceSetting } from '@/punch/face';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Header } from '@/ui/layout/Header';
import { cardStyle, vars } from '@/ui/theme';
import { Group, Row } from '../components/Rows';
import { useLanguageName } from '../services/language';
import { logout } from '../services/logout';
import '../texts';

/** The company decides whether its help line is shown: never (0), or only with a number (1). */
function helpLine(): string | undefined {
  const { telphoneNumber = '', showCustomerService } = session.companyResponseData?.config?.telConfig ?? {};
  return Number(showCustomerService ?? 1) === 0 || !telphoneNumber ? undefined : telphoneNumber;
}

export default function Setting({ navigation }: ScreenProps<'Setting' | 'SettingNewUI'>) {
  const { run } = useSubmit();
  const language = useLanguageName();
  const face = useFaceSetting(navigation);
  const leave = useSinglePress(() => run(logout));
  const tel = helpLine();
  return (
    <View style={styles.page}>
      <Header onBack={() => navigation.goBack()} title={t('mobile.module.mine.contact.set')} />
      <ScrollView contentContainerStyle={styles.content}>
        <Group>
          <Row
            detail={language}
            onPress={() => navigation.navigate('LanguageSetting')}
            title={t('mobile.module.mine.aboutus.languageset')}
          />
          {face && <Row detail={face.detail} onPress={face.open} title={face.title} />}
        </Group>
        <Group>
          {tel && (
            <Row
              detail={tel}
              onPress={() => void Linking.openURL(`tel:${tel}`).catch(() => {})}
              title={t('mobile.module.mine.contact.title')}
            />
          )}
        </Group>
        <Touchable
          accessibilityLabel={t('mobile.module.mine.feedback.logout')}
          activeOpacity={1}
          onPress={leave}
          style={styles.logout}
          underlayColor={vars.$quiet_color}
        >
          <AppText style={styles.logoutText}>{t('mobile.module.mine.feedback.logout')}</AppText>
        </Touchable>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$page_ground_color },
  content: { paddingBottom: 24 },
  logout: {
    ...cardStyle,
    minHeight: 56,
    marginTop: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  logoutText: { fontSize: 16, fontWeight: '600', color: '#D0312B' },
});
