/*
 * Asks for one text in a dialog and answers by promise. `prompt` hands the dialog to `present`,
 * whose `answer` and `cancel` become the two ways out. Typing goes through the text limit into
 * `text`, from which the answer is derived on each drawing. `submit` then takes its steps in
 * order: it shows a shortened text first, has the answer validated, and only then hands it over.
 */
import { useState } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { announce } from '@/ui/controls/announce';
import { AppText } from '@/ui/controls/text';
import { takeCorrection } from '@/ui/forms/correction';
import { TextField } from '@/ui/forms/Field';
import { everything, useTextLimit } from '@/ui/forms/textLimit';
import { textSize, vars } from '@/ui/theme';
import { textEnd } from '@/ui/theme/platform';
import { Dialog } from './Dialog';
import { type Abortable, present } from './present';

type Input = Pick<
  TextInputProps,
  'placeholder' | 'maxLength' | 'multiline' | 'keyboardType' | 'secureTextEntry'
>;

interface PromptOptions extends Input {
  title: string;
  message?: string;
  value?: string;
  confirmText?: string;
  cancelText?: string;
  /** The confirm button stays disabled while the text is blank. */
  required?: boolean;
  /** Returns what is wrong, which keeps the dialog open with its text. It may ask the back end. */
  validate?: (text: string) => string | undefined | Promise<string | undefined>;
}

interface Props extends PromptOptions {
  onAnswer: (text: string) => void;
  onCancel: () => void;
}

/**
 * `maxLength` is taken out of `input`, so it never reaches the native field, which would cut off
 * letters still being composed. Without one the limit is infinite.
 */
function Prompt(props: Props) {
  const {
    title,
    message,
    value = '',
    confirmText,
    cancelText,
    required,
    validate,
    onAnswer,
    onCancel,
    maxLength = Number.POSITIVE_INFINITY,
    ...input
  } = props;
  const [text, setText] = useState(value);
  const limit = useTextLimit(text, { maxLength, measure: everything });
  const [problem, setProblem] = useState<string>();
  const [busy, setBusy] = useState(false);
  // Spaces may belong to a secret, so that is taken as typed. Other text is trimmed before both
  // the blank check and `validate`: `ill ` counts as `ill`.
  const answer = input.secureTextEntry ? text : text.trim();
  const disabled = required && !answer;

  const submit = async () => {
    // The keyboard's submit key comes here too, past the disabled button, so the same conditions
    // are checked again.
    if (disabled || busy) return;
    // First let them see what is left of a text that is too long.
    if (takeCorrection()) return limit.leave();
    setBusy(true);
    try {
      // Without `validate` this is undefined, which also clears an earlier problem and lets the
      // answer through.
      const found = await validate?.(answer);
      setProblem(found);
      announce(found);
      if (!found) onAnswer(answer);
    } finally {
      // Also runs when `validate` throws: the dialog stays open with its text and can be submitted
      // again, while the error goes on to the caller of `submit`.
      setBusy(false);
    }
  };

  return (
    <Dialog
      cancel={{ title: cancelText, onPress: onCancel }}
      confirm={{ title: confirmText, onPress: submit, disabled, busy }}
      message={message}
      title={title}
      visible
    >
      <View style={styles.field}>
        <TextField
          {...input}
          accessibilityLabel={input.placeholder ?? title}
          autoFocus
          onChangeText={(next) => {
            setText(limit.keep(next));
            // The old complaint was about the old text, so it goes with the first change.
            setProblem(undefined);
          }}
          onSubBlur={limit.leave}
          onSubFocus={limit.focus}
          onSubmitEditing={input.multiline ? undefined : submit}
          style={input.multiline && styles.lines}
          value={limit.shown}
        />
      </View>
      {input.multiline && maxLength < Number.POSITIVE_INFINITY && (
        <AppText style={styles.count}>{`${limit.shown.length}/${maxLength}`}</AppText>
      )}
      {Boolean(problem) && (
        <AppText accessibilityRole="alert" style={styles.problem}>
          {problem}
        </AppText>
      )}
    </Dialog>
  );
}

/** Asks for a text, trimmed unless it is a secret. Undefined means cancelled. */
export function prompt({ signal, ...options }: PromptOptions & Abortable): Promise<string | undefined> {
  // `isKept` saves what was typed from `cancelChoices`; the end of the session still cancels it.
  return present<string>((answer, cancel) => <Prompt {...options} onAnswer={answer} onCancel={cancel} />, {
    signal,
    isKept: true,
  });
}

const styles = StyleSheet.create({
  field: { marginTop: 6, marginBottom: -12 },
  lines: { height: 104, paddingVertical: 10, fontSize: textSize.large, textAlignVertical: 'top' },
  count: { fontSize: textSize.caption, color: vars.$quiet_text_color, textAlign: textEnd },
  problem: { fontSize: textSize.note, lineHeight: 18, color: vars.$danger_text_color },
});
