/*
 * Shows a work message as a card with its icon, heading, text, time and company. The same card
 * serves three uses, depending on the props: a plain view when it can't be pressed, a button that
 * leads somewhere, and a checkbox in a list to choose from. The heading comes from the kind of
 * message unless the caller gives a title, and the company is worked out by companyOf.
 */
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { getDateByCompared } from '@/core/dates';
import { getSwitchCodeRealData } from '@/core/session/records';
import { CheckMark } from '@/ui/controls/CheckMark';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { cardStyle, vars } from '@/ui/theme';
import { headingOf } from '../services/headings';
import { who } from '../services/messages';
import type { WorkMessage } from '../services/workMessage';
import { SourceIcon } from './SourceIcon';
import { textStyles } from './textStyles';

interface Props {
  message: WorkMessage;
  /** In place of its kind's. */
  title?: string;
  /** Without it the message leads nowhere. */
  onPress?: () => unknown;
  onLongPress?: () => unknown;
  /** Makes the card a checkbox. */
  checked?: boolean;
}

/** Whoever works for several companies reads which one it is about; of a foreign one at least the code. */
function companyOf({ companyCode }: WorkMessage): string | undefined {
  const own = who().companyCode;
  // A message without a company code is taken as one from the person's own company.
  const name = getSwitchCodeRealData(companyCode || own)?.name;
  // Without a name, the own company is left out, whatever the case of its code: "abc" matches
  // "ABC". A foreign "xyz" shows as "XYZ". An empty code can come out as an empty text, which the
  // card's last line filters away.
  return name || (companyCode.toLowerCase() === own.toLowerCase() ? undefined : companyCode.toUpperCase());
}

export function WorkMessageCard({ message, title, onPress, onLongPress, checked }: Props) {
  const heading = headingOf(message);
  const company = companyOf(message);
  // This hook has to run before the early return below, as React needs the same hooks in the same
  // order at each render.
  const pressOnce = useSinglePress(onPress);
  // False is a choice too, one not ticked yet; only a missing value makes the card an ordinary
  // one.
  const isChoice = checked !== undefined;
  const content = (
    <>
      {isChoice && <CheckMark checked={checked} variant="checkbox" />}
      <SourceIcon look={heading.look} size={40} />
      <View style={styles.texts}>
        <View style={textStyles.line}>
          <AppText numberOfLines={1} style={textStyles.title}>
            {title || heading.title}
          </AppText>
          {onPress && !isChoice && <Icon name="ic_arrow_right_light" size={16} />}
        </View>
        <AppText style={textStyles.body}>{message.msgContent}</AppText>
        <AppText numberOfLines={2} style={textStyles.quiet}>
          {[getDateByCompared(message.pushTime, AppConfig.appLanguage), company].filter(Boolean).join(' · ')}
        </AppText>
      </View>
    </>
  );
  // A card with only a long press still has to be touchable, so both handlers must be missing for
  // the plain view.
  if (!onPress && !onLongPress) return <View style={styles.card}>{content}</View>;
  // A checkbox calls onPress directly instead of through useSinglePress, so that ticking and
  // unticking in quick succession both reach the caller.
  return (
    <Touchable
      accessibilityRole={isChoice ? 'checkbox' : 'button'}
      activeOpacity={1}
      aria-checked={checked}
      onLongPress={onLongPress}
      onPress={isChoice ? onPress : pressOnce}
      style={[styles.card, isChoice && styles.choice]}
      underlayColor={vars.$quiet_color}
    >
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { ...cardStyle, marginTop: 10, padding: 14, flexDirection: 'row', gap: 12 },
  choice: { alignItems: 'center' },
  texts: { flex: 1, gap: 3 },
});
