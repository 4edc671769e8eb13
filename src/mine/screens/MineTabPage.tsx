import { useEffect, useReducer, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { Disposer } from '@/core/disposer';
import { on } from '@/core/events';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { session, type UserInfo } from '@/core/session';
import { openPrivacyPolicy } from '@/login/agreements';
import { AppText } from '@/ui/controls/text';
import { Header } from '@/ui/layout/Header';
import { EmployeeAvatar } from '@/ui/media/avatar';
import { cardStyle, vars } from '@/ui/theme';
import { NewVersionModal, useNewRelease } from '@/update/releases';
import { Group, Row } from '../components/Rows';
import '../icons';
import '../texts';

/** English names for people who read English, else the Chinese one; whichever there is. */
function nameOf({ EmpName, EnglishName, LoginName }: UserInfo): string {
  const names = AppConfig.appLanguage === 'EN-US' ? [EnglishName, EmpName] : [EmpName, EnglishName];
  return names.find(Boolean) ?? LoginName ?? '';
}

function PersonCard() {
  const person = session.loginResponseData?.userInfo ?? {};
  const name = nameOf(person);
  return (
    <View style={styles.card}>
      <EmployeeAvatar
        actor={person.HeadImgUrl}
        EmpID={person.EmpID}
        EmpName={name}
        EnglishName={name}
        style={styles.avatar}
        textStyle={styles.letter}
      />
      <View style={styles.texts}>
        <AppText accessibilityRole="header" numberOfLines={3} style={styles.name}>
          {name}
        </AppText>
        {[person.Position, person.DeptName].filter(Boolean).map((line) => (
          <AppText key={line} numberOfLines={1} style={styles.detail}>
            {line}
          </AppText>
        ))}
      </View>
    </View>
  );
}

/** The tab with what belongs to the person himself. */
export default function MineTabPage({ navigation }: { navigation: Navigation }) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const release = useNewRelease();
  const [isReading, setReading] = useState(false);
  useEffect(() => {
    const all = new Disposer();
    all.add(on('changeLanguage', redraw), on('switchTenant', redraw), on('EMPLOYEE_KNOWN', redraw));
    return () => all.dispose();
  }, []);
  const version = release
    ? `${t('mobile.module.mine.aboutus.haveNewVersion')} ${release.appVersionNum}`
    : AppConfig.appVersion;
  return (
    <View style={styles.page}>
      <Header title={t('mobile.module.home.tab.my')} />
      <ScrollView contentContainerStyle={styles.content}>
        <PersonCard />
        <Group>
          {session.companyResponseData?.config?.showScanLogin && (
            <Row
              icon="scanning"
              onPress={() => navigation.navigate('QRLogin')}
              title={t('mobile.module.mine.qr.title')}
            />
          )}
          <Row
            icon="set"
            onPress={() => navigation.navigate('Setting')}
            title={t('mobile.module.mine.contact.set')}
          />
        </Group>
        <Group>
          <Row
            icon="privacy"
            onPress={() => void openPrivacyPolicy(navigation)}
            title={t('mobile.module.mine.aboutus.privacy')}
          />
          <Row
            detail={version}
            hasNews={release !== undefined}
            icon="about"
            onPress={release && (() => setReading(true))}
            title={t('mobile.module.mine.aboutus.version')}
          />
        </Group>
      </ScrollView>
      {release && isReading && <NewVersionModal onDone={() => setReading(false)} release={release} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$page_ground_color },
  content: { paddingBottom: 24 },
  card: {
    ...cardStyle,
    marginTop: 12,
    padding: 16,
    flexDirection: 'row',
    alignItems: 'center',
  },
  avatar: { width: 65, height: 65, borderRadius: 33 },
  letter: { fontSize: 30 },
  texts: { flex: 1, marginStart: 16, gap: 3 },
  name: { fontSize: 20, lineHeight: 27, fontWeight: 'bold', color: vars.$title_text_color },
  detail: { fontSize: 14, lineHeight: 20, color: vars.$quiet_text_color },
});
