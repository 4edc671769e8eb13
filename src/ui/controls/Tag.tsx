import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type Tone, textSize, tones } from '@/ui/theme';
import { AppText } from './text';

/** A status in a word or two. */
export function Tag({
  text,
  tone = 'neutral',
  style,
}: {
  text: string;
  tone?: Tone;
  style?: StyleProp<ViewStyle>;
}) {
  const { color, backgroundColor } = tones[tone];
  if (!text) return null;
  return (
    <View style={[styles.place, style]}>
      <AppText numberOfLines={1} style={[styles.tag, { color, backgroundColor }]}>
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the tag as wide as its text in a column too.
  place: { flexDirection: 'row', flexShrink: 1 },
  tag: {
    paddingHorizontal: 9,
    paddingVertical: 3,
    borderRadius: 11,
    overflow: 'hidden',
    fontSize: textSize.caption,
    lineHeight: 16,
    fontWeight: '600',
  },
});
