/*
 * Tells the person that the service has stopped and leads back to entering a company code. The
 * button and the back key share `leave`, and the swipe back is switched off, so neither returns to
 * the screen before.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { LocalStore, writeCopy } from '@/core/db';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import type { ScreenProps } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { onBackKey } from '@/host/app';
import { AppText } from '@/ui/controls/text';
import { PageNote } from '@/ui/layout/PageNote';
import { Screen } from '@/ui/layout/Screen';
import { textSize, vars } from '@/ui/theme';
import '../texts';

function leave(): boolean {
  // The stored code is emptied before the company code screen opens, and only if a company is
  // stored at all.
  if (LocalStore.first('Company')) writeCopy(() => new CompanyHelper().setCompanyCode(''));
  NavigationService.resetTo('CompanyCode');
  // Tells the back key's handler that the press is dealt with; the button ignores it.
  return true;
}

/** The company no longer has the service: the only way on is another company code. */
export default function ServiceStoppedPage({ navigation }: ScreenProps<'ServiceStopped'>) {
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: false });
    // The returned function ends the listening when the page goes.
    return onBackKey(leave);
  }, [navigation]);
  return (
    <Screen ground="white" title={t('mobile.module.guide.notice')}>
      <PageNote
        button={t('mobile.module.login.cheat.known')}
        onPress={leave}
        picture="icon_logo"
        pictureSize={72}
        text={t('mobile.module.guide.stopservice')}
      />
      <AppText style={styles.foot}>{t('mobile.module.mine.aboutus.time')}</AppText>
    </Screen>
  );
}

const styles = StyleSheet.create({
  foot: { fontSize: textSize.caption, textAlign: 'center', color: vars.$quiet_text_color },
});
