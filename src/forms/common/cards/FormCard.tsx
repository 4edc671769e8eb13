/*
 * Draws one form of a list as a pressable card. `cardOf` turns the item and its list into a title,
 * a status and labelled lines, and these are laid out beside an optional coloured strip. Whether
 * `checked` is given decides how the card behaves: as a button that opens the form, or as a
 * checkbox for a batch.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormConsts } from '@/core/forms/FormConsts';
import { CheckMark } from '@/ui/controls/CheckMark';
import { Tag } from '@/ui/controls/Tag';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { cardStyle, textSize, vars } from '@/ui/theme';
import { textEnd } from '@/ui/theme/platform';
import { cardOf } from '../kinds';
import type { FormList } from '../kinds/types';
import type { FormItem } from '../params';
import { statusTone } from './statusTone';

interface Props {
  /**
   * Handed back through `onPress`, so one function can serve all cards of a list. `memo` compares
   * it by identity: an item changed in place would not be drawn again.
   */
  item: FormItem;
  list: FormList;
  /** Keep it stable, and only the cards that change are rendered. */
  onPress(item: FormItem): void;
  /** Makes the card a checkbox, while forms are chosen for a batch. */
  checked?: boolean;
  /** The newer one has no status strip. */
  skin?: 'older' | 'newer';
}

/** A form of any type in any list. */
export const FormCard = memo(function FormCard({ item, list, onPress, checked, skin = 'older' }: Props) {
  const { title, status, statusWord, lines } = cardOf(item, list);
  // Made for a checkbox too, although it goes unused there, because a hook has to run on every
  // render.
  const open = useSinglePress(() => onPress(item));
  // Compared with `undefined` because an unticked box passes `false`: that is still a checkbox,
  // and only leaving the prop out gives a button.
  const isChoice = checked !== undefined;
  // Falsy for the newer skin and for a status without a colour; either way no strip is drawn.
  const strip = skin === 'older' && FormConsts.getStatusColor(status);
  return (
    <Touchable
      accessibilityRole={isChoice ? 'checkbox' : 'button'}
      activeOpacity={0.7}
      aria-checked={checked}
      onPress={isChoice ? () => onPress(item) : open}
      style={styles.card}
      testID="form-card"
    >
      {strip ? <View style={[styles.strip, { backgroundColor: strip }]} /> : null}
      <View style={styles.head}>
        {isChoice && <CheckMark checked={checked} />}
        <AppText numberOfLines={2} style={styles.title}>
          {title}
        </AppText>
        <Tag text={statusWord} tone={statusTone(status)} />
      </View>
      {lines.map(({ label, value }) => (
        <View key={label} style={styles.line}>
          <AppText numberOfLines={1} style={styles.label}>
            {label}
          </AppText>
          <AppText numberOfLines={1} style={styles.value}>
            {value || '–'}
          </AppText>
        </View>
      ))}
    </Touchable>
  );
});

/**
 * The strip lies outside the flow, 4 wide within the card's 16 of side padding, so the text stands
 * in the same place with or without it.
 */
const styles = StyleSheet.create({
  card: { ...cardStyle, marginTop: 12, paddingVertical: 14, paddingHorizontal: 16, overflow: 'hidden' },
  strip: { position: 'absolute', start: 0, top: 0, bottom: 0, width: 4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 6 },
  title: {
    flex: 1,
    fontSize: textSize.large,
    lineHeight: 22,
    fontWeight: 'bold',
    color: vars.$title_text_color,
  },
  line: { flexDirection: 'row', gap: 16, paddingTop: 3 },
  label: { maxWidth: '55%', fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
  value: {
    flex: 1,
    fontSize: textSize.small,
    lineHeight: 20,
    color: vars.$title_text_color,
    textAlign: textEnd,
  },
});
