/*
 * Lets the user set a repeat count by typing or with a minus and a plus button. The count is a
 * text owned by the caller, because the field may be empty while it is being edited. Typed text
 * goes through typedRepeatCount first, while the buttons rely on being disabled at their limits to
 * stay in range.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { toLatinDigits } from '@/core/digits';
import { t } from '@/core/i18n';
import { Touchable } from '@/ui/controls/touchable';
import { RowFrame, RowTitle } from '@/ui/forms/RowFrame';
import { rowStyles } from '@/ui/forms/rowStyles';
import { Icon } from '@/ui/media/icon';
import { showMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import { MOST_REPEATS, typedRepeatCount } from '../services/typedNumbers';
import '../icons';
import '../texts';

interface Props {
  count: string;
  onChange(count: string): void;
}

function StepButton({ count, onChange, step }: Props & { step: 1 | -1 }) {
  // The plus button stops at MOST_REPEATS and the minus button at 1. An empty text counts as 0
  // here, so neither limit matches it and both buttons can still be pressed.
  const isAtLimit = Number(count) === (step > 0 ? MOST_REPEATS : 1);
  // An empty field has no number to step from, so a press explains that instead of changing
  // anything. Otherwise the text becomes a number before the step is added: "9" gives "10",
  // whereas joining texts would give "91".
  const press = () =>
    count === ''
      ? showMessage('error', t('mobile.module.leaveapply.leaveapplyisrepeattimesemptyerr'))
      : onChange(String(Number(count) + step));
  return (
    <Touchable
      accessibilityLabel={t(step > 0 ? 'mobile.leave.repeat.more' : 'mobile.leave.repeat.fewer')}
      disabled={isAtLimit}
      hitSlop={4}
      onPress={press}
      style={[styles.button, isAtLimit && styles.off]}
    >
      <Icon color={vars.$title_text_color} name={step > 0 ? 'add_normal' : 'reduce_normal'} size={18} />
    </Touchable>
  );
}

export function RepeatCountStepper(props: Props) {
  const title = t('mobile.module.leaveapply.leaveapplyisrepeattimes');
  // Expects digits already turned into Latin ones, which the text field does before calling it.
  function type(typed: string) {
    const { text, problem } = typedRepeatCount(typed);
    if (problem) showMessage('error', problem);
    // A refused keystroke can leave the count as it was. Skipping that case spares the caller an
    // edit that changes nothing; the field is bound to the count and goes on showing it.
    if (text !== props.count) props.onChange(text);
  }
  return (
    <RowFrame>
      <View style={rowStyles.older.row}>
        <RowTitle title={title} />
        <View style={styles.stepper}>
          <StepButton {...props} step={-1} />
          <TextInput
            accessibilityLabel={title}
            keyboardType="number-pad"
            maxLength={3}
            onChangeText={(text) => type(toLatinDigits(text))}
            selectTextOnFocus
            style={styles.count}
            value={props.count}
          />
          <StepButton {...props} step={1} />
        </View>
      </View>
    </RowFrame>
  );
}

/**
 * The automatic start margin pushes the buttons and the field to the far end of the row, after the
 * title.
 */
const styles = StyleSheet.create({
  stepper: { marginStart: 'auto', flexDirection: 'row', alignItems: 'center', gap: 4 },
  button: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$quiet_color,
  },
  off: { opacity: 0.4 },
  count: {
    width: 48,
    height: 40,
    padding: 0,
    fontSize: textSize.large,
    color: vars.$title_text_color,
    textAlign: 'center',
  },
});
