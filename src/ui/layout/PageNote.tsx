/*
 * Fills a page with a picture, a text and a single button when the real content can't be shown. It
 * holds no state and leaves what happens next to `onPress`.
 */
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Picture } from '@/ui/media/picture';
import { textSize, vars } from '@/ui/theme';

interface Props {
  picture: string;
  pictureSize?: number;
  title?: string;
  text: string;
  button: string;
  onPress: () => unknown;
  style?: StyleProp<ViewStyle>;
}

/** In the place of a page: why it isn't there, and the way on. */
export function PageNote({ picture, pictureSize = 120, title, text, button, onPress, style }: Props) {
  // The content is at least as high as the page, which centres it. With a long text or a large
  // font it grows beyond that and scrolls, so the button stays within reach.
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.content} style={[styles.page, style]}>
      <Picture name={picture} size={pictureSize} />
      {title && (
        <AppText accessibilityRole="header" style={styles.title}>
          {title}
        </AppText>
      )}
      <AppText accessibilityRole="alert" style={styles.text}>
        {text}
      </AppText>
      <Button onPress={onPress} style={styles.button} title={button} />
    </ScrollView>
  );
}

/**
 * The padding of 96 below against 32 above lifts the centred content 32 points above the middle.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: 'stretch', backgroundColor: vars.$main_page_bg_color },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 32, paddingBottom: 96 },
  title: { maxWidth: '100%', marginTop: 20, fontSize: 20, fontWeight: 'bold', textAlign: 'center' },
  text: {
    maxWidth: 340,
    marginVertical: 16,
    fontSize: textSize.large,
    lineHeight: 24,
    color: vars.$quiet_text_color,
    textAlign: 'center',
  },
  button: { minWidth: 160, maxWidth: '100%' },
});
