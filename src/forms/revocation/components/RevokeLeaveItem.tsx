/*
 * Draws one leave record as a card with its amount, day, period and type. The same content serves
 * three uses: a plain view without `onPress`, a button that opens the record, and a checkbox while
 * several are being chosen. `spanText` gives the period as one string, for the label read aloud
 * here.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getYYYYMMDDFormat, getYYYYMMDDhhmmFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { CheckMark } from '@/ui/controls/CheckMark';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { Section } from '@/ui/layout/Section';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import { type RevokeLeaveRecord, type Span, withUnit } from '../services/records';
import '../texts';

/**
 * The period in two pieces, so that it can wrap between them. The first carries the joining word
 * and a trailing space, so the pieces can be joined without a separator. It also keeps the two
 * texts different when start and end are equal, which matters because they serve as React keys.
 */
const ends = ({ start, end }: Span) => [
  `${getYYYYMMDDhhmmFormat(start)} ${t('mobile.module.salary.salaryto')} `,
  getYYYYMMDDhhmmFormat(end),
];

export const spanText = (span: Span) => ends(span).join('');

interface Props {
  record: RevokeLeaveRecord;
  /** Without it the card is only shown. */
  onPress?(record: RevokeLeaveRecord): void;
  /** Given while several records are being chosen. */
  checked?: boolean;
}

/**
 * `memo` skips cards whose props are unchanged, so a list should pass the same `onPress` function
 * on each render and not an inline one.
 */
export const RevokeLeaveItem = memo(function RevokeLeaveItem({ record, onPress, checked }: Props) {
  // False still means a choice, one that isn't ticked. Only undefined makes the card a button.
  const isChoice = checked !== undefined;
  const press = () => onPress?.(record);
  // Used for opening a record. Ticking gets the plain `press` instead, so that two quick taps tick
  // and untick.
  const pressOnce = useSinglePress(press);
  const [amount, span] = [withUnit(record.amount, record.isInDays), spanText(record)];
  const content = (
    <>
      {isChoice && <CheckMark checked={checked} />}
      <View style={styles.badge}>
        <AppText style={styles.amount}>{amount}</AppText>
      </View>
      <View style={styles.texts}>
        <AppText style={styles.day}>{getYYYYMMDDFormat(record.day)}</AppText>
        <View style={styles.ends}>
          {ends(record).map((text) => (
            <AppText key={text} style={styles.span}>
              {text}
            </AppText>
          ))}
        </View>
        <AppText style={styles.type}>{record.typeName}</AppText>
      </View>
      {onPress && !isChoice && <Icon name="forward" size={18} />}
    </>
  );
  // The label replaces the separate texts with one phrase that starts like "Annual leave, 3d",
  // followed by the period. The benchmark finds its card by that beginning, so the order matters.
  return (
    <Section>
      {onPress ? (
        <Touchable
          accessibilityLabel={[record.typeName, amount, span].join(', ')}
          accessibilityRole={isChoice ? 'checkbox' : 'button'}
          aria-checked={checked}
          onPress={isChoice ? press : pressOnce}
          style={styles.row}
        >
          {content}
        </Touchable>
      ) : (
        <View style={styles.row}>{content}</View>
      )}
    </Section>
  );
});

/**
 * The badge has a minimum width, not a fixed one, so a longer amount widens it while `texts` takes
 * the remaining room.
 */
const styles = StyleSheet.create({
  row: { padding: 14, flexDirection: 'row', alignItems: 'center', gap: 10 },
  badge: {
    minWidth: 44,
    height: 44,
    paddingHorizontal: 6,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$page_tint_color,
  },
  amount: { fontSize: textSize.body, fontWeight: 'bold', color: vars.$link_text_color },
  texts: { flex: 1, gap: 2 },
  day: { fontSize: textSize.title, lineHeight: 23, fontWeight: 'bold', color: vars.$title_text_color },
  // Without room for both, the end goes below the start as a whole.
  ends: { flexDirection: 'row', flexWrap: 'wrap' },
  span: { fontSize: textSize.note, lineHeight: 18, color: vars.$title_text_color },
  type: { fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
});
