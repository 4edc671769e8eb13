/*
 * Lets a person set the strength of the camera filter while watching its effect in a live preview.
 * The strength is held as whole steps from 0 to 10: read from the store once, moved by the slider,
 * passed to the preview as a fraction, and written back only on confirming. Leaving by cancel or
 * back drops the chosen steps. The first visit also stores a level at once, which is what ends the
 * filter's mark as new.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { writeCopy } from '@/core/db';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { FaceDetectView } from '@/punch/camera';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { StepSlider } from '@/ui/controls/StepSlider';
import { AppText } from '@/ui/controls/text';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { textSize, vars } from '@/ui/theme';
import { filterSteps, isFilterUnseen, saveFilter } from './filter';
import '../texts';

export default function CameraSetting({ navigation }: ScreenProps<'CameraSetting' | 'CameraSettingNewUI'>) {
  // The function itself is passed, so React calls it for the first render only, and a later change
  // in the store doesn't move the slider. A stored level of 0.3 opens at step 3.
  const [steps, setSteps] = useState(filterSteps);
  // Follows the latest report of the preview: a report without trouble takes the notice away
  // again.
  const [hasTrouble, setTrouble] = useState(false);
  // A stored level, even 0, is what makes `isFilterUnseen` false. Writing it on opening means that
  // the mark goes also for those who cancel. The check keeps a level chosen earlier from being
  // reset to 0.
  useEffect(() => {
    if (isFilterUnseen()) writeCopy(() => saveFilter(0));
  }, []);
  // Goes back only if `writeCopy` reports success; otherwise the screen stays open with the chosen
  // steps.
  const save = () => writeCopy(() => saveFilter(steps)) && navigation.goBack();
  const label = t('mobile.module.mine.contact.camerafilter');
  // One number feeds the preview, the percentage and the slider, so they agree: at step 7 the
  // preview gets 0.7 and the text reads 70%. `max` has to stay 10 for both sums to hold.
  return (
    <Screen
      footer={
        <ActionBar>
          <Button
            onPress={() => navigation.goBack()}
            title={t('mobile.module.common.cancel')}
            variant="secondary"
          />
          <Button onPress={save} title={t('mobile.module.common.confirm')} />
        </ActionBar>
      }
      ground="white"
      onBack={navigation.goBack}
      scroll={false}
      title={t('mobile.module.mine.contact.camerasetting')}
    >
      <View style={styles.camera}>
        <FaceDetectView
          beautyLevel={steps / 10}
          onTrouble={(trouble) => setTrouble(Boolean(trouble))}
          style={StyleSheet.absoluteFill}
        />
        {hasTrouble && <Notice text={t('mobile.module.mine.contact.nopreview')} tone="warning" />}
      </View>
      <View style={styles.panel}>
        <View style={styles.line}>
          <AppText style={styles.label}>{label}</AppText>
          <AppText style={styles.label}>{`${steps * 10}%`}</AppText>
        </View>
        <StepSlider label={label} max={10} onChange={setSteps} value={steps} />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  camera: { flex: 1, overflow: 'hidden', backgroundColor: vars.$title_text_color },
  panel: { paddingHorizontal: 20, paddingTop: 16, paddingBottom: 6 },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { fontSize: textSize.body, lineHeight: 22, color: vars.$title_text_color },
});
