/*
 * Offers a newer release with its version number and introduction, and leads to the store. The
 * caller supplies the release and takes the dialog away when `onDone` is called. Both the button
 * for waiting and a dismissal of the box call it, while the download button doesn't.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { attempt } from '@/ui/attempt';
import { RoundSubmitButton } from '@/ui/buttons';
import { useScreenSize } from '@/ui/insets';
import { showMessage } from '@/ui/message';
import { PromptBox } from '@/ui/PromptBox';
import { Picture } from '@/ui/picture';
import { AppText } from '@/ui/text';
import { vars } from '@/ui/theme';
import { Touchable } from '@/ui/touchable';
import type { Release } from '../releases';
import { openStore, storePage } from '../store';
import '../pictures';
import '../texts';

/** Offers a newer release. It stays open while the person looks at the store. */
export default function NewVersionModal({ release, onDone }: { release: Release; onDone: () => void }) {
  // Limits the introduction to a third of the screen's height and at most 300: a height of 720
  // allows 240, and from 900 on it stays at 300. Longer texts scroll inside that area, so they
  // can't push the buttons off the screen.
  const { height } = useScreenSize();
  const title = t('mobile.module.mine.aboutus.newVersionRemind');
  const download = () =>
    attempt(async () => {
      // A false answer from `openStore` brings an error message. Neither outcome calls `onDone`,
      // so the dialog is still there for another try when the person comes back.
      if (!(await openStore(storePage()))) showMessage('error', t('mobile.module.tab.forcedUpdate.link'));
    });
  // Dismissing the box means the same as choosing to wait, as both go to `onDone`.
  return (
    <PromptBox label={title} onDismiss={onDone}>
      <View style={styles.card}>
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
        <RoundSubmitButton
          buttonStyle={styles.button}
          onPressBtn={download}
          title={t('mobile.module.guide.download')}
        />
        <Touchable accessibilityLabel={t('mobile.module.guide.wait')} onPress={onDone} style={styles.wait}>
          <AppText style={styles.waitText}>{t('mobile.module.guide.wait')}</AppText>
        </Touchable>
      </View>
    </PromptBox>
  );
}

/**
 * `overflow: 'hidden'` cuts the coloured header to the card's round corners; without it, the
 * header's square corners would stick out at the top. The header has its own padding, whereas the
 * parts below bring their own margins, so the colour reaches the card's edges.
 */
const styles = StyleSheet.create({
  card: {
    width: 310,
    maxWidth: '90%',
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: vars.$G_color_white,
  },
  header: { padding: 18, alignItems: 'center', backgroundColor: vars.$G_color_mainColorLight },
  title: { marginTop: 8, fontSize: 18, lineHeight: 25, fontWeight: 'bold', color: vars.$G_color_white },
  version: { fontSize: 15, lineHeight: 21, color: vars.$G_color_white },
  text: { marginHorizontal: 22, marginTop: 18, fontSize: 15, lineHeight: 23 },
  button: { marginTop: 18, backgroundColor: vars.$G_button_background_normal },
  wait: { minHeight: 44, marginVertical: 6, alignItems: 'center', justifyContent: 'center' },
  waitText: { fontSize: 16, color: '#707682' },
});
