/*
 * Lays out a captioned group of rows as one rounded-off block: caption above, card in the middle,
 * small print below. The caption can also be used alone, above cards that a page builds itself.
 */
import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText, DividerLine } from '@/ui/controls/text';
import { cardStyle, textSize, vars } from '@/ui/theme';

interface Props {
  /**
   * Without a title `end` isn't drawn by `Section` either, as both stand in the caption.
   */
  title?: string;
  /** At the end of the title's line. */
  end?: ReactNode;
  /** Small print below the rows. */
  note?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A caption above a group of cards or rows. */
export function SectionTitle({ title, end }: Pick<Props, 'title' | 'end'>) {
  return (
    <View style={styles.head}>
      <AppText accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      {end}
    </View>
  );
}

/** Rows on one card, with a line between each two. */
export function Section({ title, end, note, style, children }: Props) {
  // `toArray` drops null and booleans and gives the elements keys; the filter drops bare text. So
  // a row left out by a condition leaves no stray line. A fragment counts as one row, with no line
  // inside it.
  const rows = Children.toArray(children).filter(isValidElement);
  // Without rows the title and the note go too.
  if (rows.length === 0) return null;
  return (
    <View style={style}>
      {Boolean(title) && <SectionTitle end={end} title={title} />}
      <View style={styles.card}>
        {rows.map((row, i) => (
          <Fragment key={row.key}>
            {i > 0 && <DividerLine style={styles.line} />}
            {row}
          </Fragment>
        ))}
      </View>
      {Boolean(note) && <AppText style={styles.note}>{note}</AppText>}
    </View>
  );
}

/**
 * Caption and note stand 4 further in than the page's own margin.
 */
const inset = vars.$page_horizontal_space + 4;

const styles = StyleSheet.create({
  head: {
    marginTop: 20,
    marginBottom: -4,
    marginHorizontal: inset,
    flexDirection: 'row',
    alignItems: 'center',
  },
  title: {
    flex: 1,
    fontSize: textSize.small,
    lineHeight: 20,
    fontWeight: '600',
    color: vars.$quiet_text_color,
  },
  card: { ...cardStyle, marginTop: 12, overflow: 'hidden' },
  line: { marginStart: 16 },
  note: {
    marginTop: 8,
    marginHorizontal: inset,
    fontSize: textSize.note,
    lineHeight: 18,
    color: vars.$quiet_text_color,
  },
});
