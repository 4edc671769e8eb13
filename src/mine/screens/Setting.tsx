/*
 * Lists the settings and lets the person sign out, for two layouts that share this one component.
 * The name of the route tells which layout is in use, and most rows pass through `open`, which
 * picks the matching twin of the target screen. Company switches, the platform and the layout
 * decide which rows appear. Signing out runs through `run` and a single-press guard.
 */
import { useEffect } from 'react';
import { Linking, StyleSheet } from 'react-native';
import { isDD } from '@/core/common';
import { device } from '@/core/device';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import type { ScreenProps } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { checkCameraPermission } from '@/host/camera';
import { useFaceSetting } from '@/punch/face';
import { RedDot } from '@/ui/controls/badge';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { cardStyle, textSize, vars } from '@/ui/theme';
import { isOn } from '../services/company';
import { languageName } from '../services/language';
import { logout } from '../services/logout';
import { useFocusRedraw } from '../services/useFocusRedraw';
import { helpLine, reminderPage } from '../settings/entries';
import { isFilterUnseen } from '../settings/filter';
import { explainRefusal } from '../settings/permissions';
import '../texts';

/** Screens that have a second name in the newer layout. */
type TwinRoute =
  'Safe' | 'TipSettingUi' | 'CameraSetting' | 'DefaultPunchSetting' | 'LanguageSetting' | 'ShortCuts';

export default function Setting({ navigation, route }: ScreenProps<'Setting' | 'SettingNewUI'>) {
  const isOlder = route.name === 'Setting';
  const { run } = useSubmit();
  const language = languageName();
  // Called in both layouts, because hooks must run in the same order on each render, though only
  // the older one shows the row.
  const face = useFaceSetting(navigation);
  const leave = useSinglePress(() => run(logout));
  // Three cases: undefined hides the row, an empty number shows it without a press action, and any
  // other can be dialled. Spaces are taken out for the link, so "020 55 01" is shown as it is but
  // opens "tel:0205501".
  const tel = helpLine();
  // The language name and the unseen mark are read afresh while drawing, so changes made on a
  // screen opened from here show up only with a redraw on return.
  useFocusRedraw(navigation);
  // Signing out works offline, when a browser can't load the login screen any more.
  useEffect(() => NavigationService.prepare(new CompanyHelper().getLoginRouteName()), []);

  // From `Setting`, `open('Safe')` goes to `Safe`; from `SettingNewUI` it goes to `SafeNewUI`. A
  // name may join `TwinRoute` only if both routes exist.
  const open = (name: TwinRoute) => navigation.navigate(isOlder ? name : `${name}NewUI`);
  const gotoTipSetting = () => {
    // In the newer layout this is false without asking for a page, so the app's own screen opens.
    // The older layout prefers the web page and falls back to that same screen when there is none.
    const webUrl = isOlder && reminderPage();
    if (webUrl)
      navigation.navigate('BridgeWebView', { webUrl, title: t('mobile.module.mine.tipsetting.title') });
    else open('TipSettingUi');
  };
  const gotoCameraSetting = async () => {
    // A check that fails counts as a refusal, so the person gets the explanation instead of a row
    // that does nothing.
    if (await checkCameraPermission().catch(() => false)) open('CameraSetting');
    else await explainRefusal(t('mobile.module.mine.qr.camera'), t('mobile.module.mine.qr.camera.hint'));
  };
  // `NoticeSetting` has a twin too but picks it by hand, as it isn't in `TwinRoute`.
  // `SystemSetting` belongs to the older layout alone, and `IconSetting` has one route for both.
  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.mine.contact.set')}>
      <Section>
        {isDD() && (
          <ListRow
            onPress={() => navigation.navigate(isOlder ? 'NoticeSetting' : 'NoticeSettingNewUI')}
            title={t('mobile.module.notification.setting.settings')}
          />
        )}
        <ListRow onPress={() => open('Safe')} title={t('mobile.module.mine.contact.account')} />
        {isOn('workRemind') && (
          <ListRow onPress={gotoTipSetting} title={t('mobile.module.mine.contact.tipsetting')} />
        )}
        {isOlder && (
          <ListRow
            onPress={() => navigation.navigate('SystemSetting')}
            title={t('mobile.module.mine.system.systemmanagerment.title')}
          />
        )}
        {isOn('beautySwitch') && (
          <ListRow
            end={isFilterUnseen() && <RedDot />}
            onPress={gotoCameraSetting}
            title={t('mobile.module.mine.contact.camerasetting')}
          />
        )}
        {isOn('employeeDefaultPunchType') && (
          <ListRow
            onPress={() => open('DefaultPunchSetting')}
            title={t('mobile.module.mine.contact.defaultpunchmethod')}
          />
        )}
        <ListRow
          onPress={() => open('LanguageSetting')}
          title={t('mobile.module.mine.aboutus.languageset')}
          value={language}
        />
        {isOlder && face && <ListRow onPress={face.open} title={face.title} value={face.detail} />}
        {device.isIos && (
          <ListRow
            onPress={() => navigation.navigate('IconSetting')}
            title={t('mobile.module.mine.aboutus.iconsetting')}
          />
        )}
      </Section>
      <Section>
        {device.isIos && (
          <ListRow onPress={() => open('ShortCuts')} title={t('mobile.module.mine.shortcuts.itemname')} />
        )}
      </Section>
      <Section>
        {tel !== undefined && (
          <ListRow
            arrow={false}
            onPress={
              tel ? () => void Linking.openURL(`tel:${tel.replaceAll(' ', '')}`).catch(() => {}) : undefined
            }
            title={t('mobile.module.mine.contact.title')}
            value={tel}
          />
        )}
      </Section>
      <Touchable
        accessibilityLabel={t('mobile.module.mine.feedback.logout')}
        activeOpacity={1}
        onPress={leave}
        style={styles.logout}
        underlayColor={vars.$quiet_color}
      >
        <AppText style={styles.logoutText}>{t('mobile.module.mine.feedback.logout')}</AppText>
      </Touchable>
    </Screen>
  );
}

/**
 * `minHeight` rather than a fixed height lets the button grow with enlarged text.
 */
const styles = StyleSheet.create({
  logout: { ...cardStyle, minHeight: 54, marginTop: 12, alignItems: 'center', justifyContent: 'center' },
  logoutText: { fontSize: textSize.large, fontWeight: '600', color: vars.$danger_text_color },
});
