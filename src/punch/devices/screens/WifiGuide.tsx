/*
 * Shows three numbered steps for setting up a Wi-Fi device, then opens the form for it. The screen
 * has no state and loads nothing.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { Picture } from '@/ui/media/picture';
import { textSize, vars } from '@/ui/theme';
import { Disc } from '../components/DeviceIcon';
import '@/ui/media/pictures';
import '../texts';

/**
 * The route's parameters are for AddWifiDevice and are passed on untouched, so what that screen
 * needs has to be given to this one.
 */
export default function WifiGuide({ navigation, route }: ScreenProps<'WifiGuide'>) {
  // The title keys are built from the numbers, step1 to step3, so searching for a whole key won't
  // lead here. A fourth step takes another number in the array and a text under step4.
  return (
    <Screen
      footer={
        <ActionBar>
          <Button
            onPress={() => navigation.navigate('AddWifiDevice', route.params)}
            title={t('mobile.module.temporaryauth.guide.start')}
          />
        </ActionBar>
      }
      onBack={navigation.goBack}
      title={t('mobile.module.temporaryauth.guide.title')}
    >
      <Picture name="company" size={140} style={styles.picture} />
      <Section>
        {[1, 2, 3].map((step) => (
          <ListRow
            key={step}
            start={
              <Disc>
                <AppText style={styles.number}>{step}</AppText>
              </Disc>
            }
            title={t(`mobile.module.temporaryauth.guide.step${step}`)}
          />
        ))}
      </Section>
    </Screen>
  );
}

/**
 * The number's style sits inside the Disc that also serves the device icons.
 */
const styles = StyleSheet.create({
  picture: { alignSelf: 'center', marginTop: 24 },
  number: { fontSize: textSize.heading, fontWeight: 'bold', color: vars.$link_text_color },
});
