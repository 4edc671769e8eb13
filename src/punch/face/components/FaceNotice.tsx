/*
 * Lays out a page with a header, a scrolling middle and a row of buttons at the bottom. The middle
 * shows a picture, a title and as many paragraphs as the caller gives, and the caller also
 * supplies the buttons as children. The page keeps no state: each way out goes through onBack or a
 * button of the caller.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { Picture } from '@/ui/media/picture';
import { textSize, vars } from '@/ui/theme';
import '../pictures';
import '../../texts';

/**
 * The header's title is fixed, so title is the heading under the picture. Each entry of texts is
 * also its React key, so two equal paragraphs in one notice would clash.
 */
interface Props {
  picture: 'face_frame' | 'face_done';
  title: string;
  texts?: string[];
  onBack: () => void;
  /** The buttons. */
  children: ReactNode;
}

/** A page that tells something about the person's face, before or after the camera. */
export function FaceNotice({ picture, title, texts = [], onBack, children }: Props) {
  // Keeps the buttons above the phone's bottom edge: an inset of 34 gives a padding of 50.
  const { bottom } = useInsets();
  return (
    <View style={styles.page}>
      <Header onBack={onBack} title={t('mobile.module.clock.facedetect.createface')} />
      <ScrollView contentContainerStyle={styles.content}>
        <Picture name={picture} size={150} />
        <AppText accessibilityRole="header" style={styles.title}>
          {title}
        </AppText>
        {texts.map((text) => (
          <AppText key={text} style={styles.text}>
            {text}
          </AppText>
        ))}
      </ScrollView>
      <View style={[styles.buttons, { paddingBottom: bottom + 16 }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$G_color_white },
  content: { alignItems: 'center', paddingHorizontal: 28, paddingTop: 32, paddingBottom: 24 },
  title: {
    marginTop: 24,
    marginBottom: 8,
    fontSize: 22,
    lineHeight: 30,
    fontWeight: 'bold',
    color: vars.$title_text_color,
    textAlign: 'center',
  },
  text: {
    alignSelf: 'stretch',
    maxWidth: 420,
    marginTop: 12,
    fontSize: textSize.large,
    lineHeight: 24,
    color: vars.$quiet_text_color,
  },
  buttons: { paddingHorizontal: 24, paddingTop: 12, gap: 4 },
});
