/*
 * Shows the number and introduction of a release, with one button that leads to the store and one
 * that declines for now. Declining and dismissing both end in `onDone`, and the parent decides
 * what follows. The way to the store runs through `useSubmit` and reports a failure by message.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { useSubmit } from '@/ui/forms/useSubmit';
import { useScreenSize } from '@/ui/layout/insets';
import { Picture } from '@/ui/media/picture';
import { showMessage } from '@/ui/overlays/message';
import { PromptBox } from '@/ui/overlays/PromptBox';
import { panelStyle, textSize, vars } from '@/ui/theme';
import type { Release } from '../releases';
import { openStore, storePage } from '../store';
import '../pictures';
import '../texts';

/** Offers a newer release. It stays open while the person looks at the store. */
export default function NewVersionModal({ release, onDone }: { release: Release; onDone: () => void }) {
  const { run } = useSubmit();
  // The introduction gets a third of the screen's height but at most 300: a height of 720 gives
  // 240, and 1000 gives 300, not 333. Longer texts scroll, which keeps both buttons in reach.
  const { height } = useScreenSize();
  const title = t('mobile.module.mine.aboutus.newVersionRemind');
  const download = () =>
    run(async () => {
      // The store page is looked up at the press, not when the dialog is drawn. A falsy answer
      // from `openStore` means a message, so the press isn't left without a reaction.
      if (!(await openStore(storePage()))) showMessage('error', t('mobile.module.tab.forcedUpdate.link'));
    });
  return (
    <PromptBox label={title} onDismiss={onDone}>
      <View style={panelStyle}>
        <View style={styles.header}>
          <Picture name="upload_rocket" size={104} />
          <AppText accessibilityRole="header" style={styles.title}>
            {title}
          </AppText>
          <AppText style={styles.version}>{release.appVersionNum}</AppText>
        </View>
        {release.introduction && (
          <ScrollView bounces={false} style={{ maxHeight: Math.min(300, height / 3) }}>
            <AppText style={styles.text}>{release.introduction}</AppText>
          </ScrollView>
        )}
        <Button onPress={download} style={styles.button} title={t('mobile.module.guide.download')} />
        <Button onPress={onDone} style={styles.wait} title={t('mobile.module.guide.wait')} variant="text" />
      </View>
    </PromptBox>
  );
}

/**
 * The panel has no padding, so the coloured header reaches its edges and is clipped to its round
 * corners; text and button therefore bring their own side margins.
 */
const styles = StyleSheet.create({
  header: { padding: 18, alignItems: 'center', backgroundColor: vars.$G_color_mainColorLight },
  title: {
    marginTop: 8,
    fontSize: textSize.heading,
    lineHeight: 25,
    fontWeight: 'bold',
    color: vars.$G_color_white,
  },
  version: { fontSize: textSize.body, lineHeight: 21, color: vars.$G_color_white },
  text: { marginHorizontal: 22, marginTop: 18, fontSize: textSize.body, lineHeight: 23 },
  button: { marginTop: 18, alignSelf: 'stretch', marginHorizontal: 18 },
  wait: { marginVertical: 6 },
});
