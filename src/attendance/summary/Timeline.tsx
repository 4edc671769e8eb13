/*
 * Draws a list of entries as dots joined by a vertical line, with the text of each beside its dot.
 * Without entries it shows the caller's text instead.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { textSize, tones, vars } from '@/ui/theme';

export interface TimelineEntry {
  key: string | number;
  title: string;
  /**
   * The text of a line is also its React key, so the lines within one entry must differ.
   */
  lines?: string[];
  isException?: boolean;
}

export function Timeline({ entries, emptyText }: { entries: TimelineEntry[]; emptyText: string }) {
  if (entries.length === 0) return <AppText style={[styles.small, styles.empty]}>{emptyText}</AppText>;
  // The connecting line is left out below the last dot: three entries have two lines.
  return (
    <View style={styles.list}>
      {entries.map(({ key, title, lines = [], isException }, at) => (
        <View key={key} style={styles.entry}>
          <View style={styles.rail}>
            <View style={[styles.dot, isException && styles.exceptionDot]} />
            {at < entries.length - 1 && <View style={styles.line} />}
          </View>
          <View style={styles.texts}>
            <AppText style={[styles.title, isException && styles.exception]}>{title}</AppText>
            {lines.map((line) => (
              <AppText key={line} style={styles.small}>
                {line}
              </AppText>
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The dot sits 6 from the top and is 9 high, so its middle is at 10.5, half the title's line
 * height of 21. The space between entries is padding inside the texts, not a gap in the list: the
 * rail stretches with it, and the line reaches down to the next entry.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingTop: 14 },
  entry: { gap: 12, flexDirection: 'row' },
  rail: { paddingTop: 6, alignItems: 'center' },
  dot: { width: 9, height: 9, borderRadius: 5, backgroundColor: vars.$G_color_mainColorLight },
  exceptionDot: { backgroundColor: vars.$aux_waring_color },
  line: { flex: 1, width: 1, marginTop: 4, backgroundColor: vars.$hairline_color },
  texts: { flex: 1, paddingBottom: 14, gap: 2 },
  title: { fontSize: textSize.body, lineHeight: 21, color: vars.$title_text_color },
  exception: { color: tones.warning.color },
  small: { fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
  empty: { padding: 24, textAlign: 'center' },
});
