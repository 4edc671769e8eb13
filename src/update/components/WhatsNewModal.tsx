/*
 * Shows the running app's version above a scrolling list of notes. The component decides nothing
 * about when it appears: the parent mounts it, and both the button and a dismissal report back
 * through `onDone`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { useScreenSize } from '@/ui/layout/insets';
import { PromptBox } from '@/ui/overlays/PromptBox';
import { panelStyle, textSize, vars } from '@/ui/theme';
import { releaseNotes } from '../releaseNotes';
import '../texts';

/** After an update: what it has brought. */
export default function WhatsNewModal({ onDone }: { onDone: () => void }) {
  // A third of this is the most the notes may take, 300 on a screen 900 high; the rest scrolls
  // while title and button stay in place.
  const { height } = useScreenSize();
  const title = t('mobile.module.mine.update.title');
  // Each text is also its row's React key, so the list mustn't hold the same note twice.
  const notes = releaseNotes();
  return (
    <PromptBox label={title} onDismiss={onDone}>
      <View style={styles.card}>
        <AppText accessibilityRole="header" style={styles.title}>
          {title}
        </AppText>
        <AppText style={styles.version}>
          {t('mobile.module.mine.update.version', { version: AppConfig.appVersion })}
        </AppText>
        <ScrollView bounces={false} style={{ maxHeight: height / 3 }}>
          {notes.map((note) => (
            <AppText key={note} style={styles.note}>
              {note}
            </AppText>
          ))}
        </ScrollView>
        <Button onPress={onDone} style={styles.button} title={t('mobile.module.mine.update.close')} />
      </View>
    </PromptBox>
  );
}

/**
 * The card pads only above and below. Side margins sit on the single items, so the scrolling area
 * spans the panel's whole width.
 */
const styles = StyleSheet.create({
  card: { ...panelStyle, paddingVertical: 22 },
  title: { marginHorizontal: 22, fontSize: 20, lineHeight: 27, fontWeight: 'bold' },
  version: {
    marginHorizontal: 22,
    marginBottom: 10,
    fontSize: textSize.small,
    lineHeight: 20,
    color: vars.$quiet_text_color,
  },
  note: { marginHorizontal: 22, paddingVertical: 5, fontSize: textSize.body, lineHeight: 22 },
  button: { marginTop: 16, alignSelf: 'stretch', marginHorizontal: 18 },
});
