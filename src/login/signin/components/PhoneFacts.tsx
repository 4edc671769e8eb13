/*
 * Shows the app's version and, where the tenant's settings ask for it, the phone's id. The id
 * isn't read on opening: a link stands in its place until a press fetches it into state, and the
 * next drawing puts the id where the link was.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { getZarnUId } from '@/core/session/records';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import '../texts';

/** What the help desk asks for: the app's version and, where the tenant wants it, the phone's id. */
export function PhoneFacts() {
  const [deviceId, setDeviceId] = useState('');
  // A failed read leaves deviceId empty, so the link stays and can be pressed again. The text
  // can't be selected until there is an id to copy.
  const show = () => getZarnUId().then(setDeviceId, () => {});
  return (
    <View style={styles.facts}>
      <AppText style={styles.text}>
        {t('mobile.module.mine.aboutus.version')} {AppConfig.appVersion}
      </AppText>
      {session.companyResponseData?.verNine?.whetherShowDeviceId && (
        <AppText selectable={deviceId !== ''} style={styles.text}>
          {t('mobile.module.login.deviceid')}{' '}
          {deviceId || (
            <AppText onPress={show} style={styles.link}>
              {t('mobile.module.login.showdeviceid')}
            </AppText>
          )}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { alignItems: 'center', marginTop: 10 },
  text: { fontSize: textSize.caption, lineHeight: 18, color: vars.$quiet_text_color },
  link: { color: vars.$link_text_color },
});
