/*
 * Draws one entry of a wallet's history: title and time on the left, amount and optional note on
 * the right. The texts come in ready to show, and `tone` alone decides the amount's colour. The
 * same content is wrapped in a touchable or in a plain view, depending on whether the caller gives
 * `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { textSize, vars } from '@/ui/theme';

/**
 * The keys double as the permitted values of `tone`, so a new kind of entry needs only a new
 * colour here.
 */
const colors = { in: vars.$link_text_color, out: vars.$title_text_color, void: vars.$quiet_text_color };

interface Props {
  title: string;
  time: string;
  amount: string;
  /**
   * Chosen by the caller and not read from the sign in `amount`: "-5.00" with `in` still gets the
   * link colour.
   */
  tone: keyof typeof colors;
  note?: string;
  onPress?: () => unknown;
}

export function RecordRow({ title, time, amount, tone, note, onPress }: Props) {
  // Called even for a row without `onPress`, because React needs the same hooks in the same order
  // on each render; the optional call covers the missing handler.
  const press = useSinglePress(() => onPress?.());
  // The amount starts with U+200E, the invisible left-to-right mark. Without it, a right-to-left
  // layout could move a leading sign, so that "-12.50" showed its minus on the wrong side.
  const content = (
    <>
      <View style={styles.texts}>
        <AppText numberOfLines={3} style={styles.title}>
          {title}
        </AppText>
        <AppText style={styles.quiet}>{time}</AppText>
      </View>
      <View style={styles.end}>
        <AppText style={[styles.amount, { color: colors[tone] }]}>{`\u200e${amount}`}</AppText>
        {note && <AppText style={styles.quiet}>{note}</AppText>}
      </View>
    </>
  );
  // A row that leads nowhere gets a plain view, so it doesn't react to touch as if it could be
  // opened.
  return onPress ? (
    <Touchable activeOpacity={1} onPress={press} style={styles.row} underlayColor={vars.$quiet_color}>
      {content}
    </Touchable>
  ) : (
    <View style={styles.row}>{content}</View>
  );
}

/**
 * With a one-line title and no font scaling, the left column takes 22 + 2 + 18 = 42; padding and
 * border make that 67, so `minHeight` lifts the row to 72. A three-line title needs 111, and the
 * row grows. `flex: 1` on `texts` makes long titles wrap beside the amount.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 72,
    paddingHorizontal: 20,
    paddingVertical: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderColor: vars.$hairline_color,
    backgroundColor: vars.$G_color_white,
  },
  texts: { flex: 1, gap: 2 },
  end: { alignItems: 'flex-end', gap: 2 },
  title: { fontSize: textSize.large, lineHeight: 22, color: vars.$title_text_color },
  quiet: { fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
  amount: { fontSize: textSize.heading, lineHeight: 24, fontWeight: 'bold' },
});
