/*
 * Draws a box with a picture, the reason and a button, and a cross beneath it where the person may
 * decline. Either choice runs through `answer`, which reports to `onDone` before it calls the
 * handler of that choice. The component holds no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { Icon } from '@/ui/media/icon';
import { Picture } from '@/ui/media/picture';
import { PromptBox } from '@/ui/overlays/PromptBox';
import '@/ui/media/pictures';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { panelStyle, textSize } from '@/ui/theme';

interface Props {
  /** Why the account needs a phone number. */
  text: string;
  /**
   * The title of the button that leads to `onConfirm`.
   */
  confirm: string;
  onConfirm: () => void;
  /** Without it there is no way past the phone number. */
  onCancel?: () => void;
  /** Answered, before either of the two. */
  onDone: () => void;
}

/** Invites the person to add a phone number to the account. */
export function BindPhonePrompt({ text, confirm, onConfirm, onCancel, onDone }: Props) {
  // Makes the press handler of one choice. The order counts: whatever `next` opens comes after the
  // owner has heard that the prompt is done with.
  const answer = (next: () => void) => () => {
    onDone();
    next();
  };
  // Undefined without `onCancel`, which closes both ways out at once: `onDismiss` has nothing to
  // call, and the cross isn't drawn.
  const cancel = onCancel && answer(onCancel);
  return (
    <PromptBox label={text} onDismiss={cancel}>
      <View style={styles.card}>
        <Picture name="popup" size={96} />
        <AppText style={styles.text}>{text}</AppText>
        <Button onPress={answer(onConfirm)} style={styles.button} title={confirm} />
      </View>
      {cancel && (
        <Touchable
          accessibilityLabel={t('mobile.module.common.cancel')}
          hitSlop={10}
          onPress={cancel}
          style={styles.close}
        >
          <Icon name="ic_close_col" size={30} />
        </Touchable>
      )}
    </PromptBox>
  );
}

const styles = StyleSheet.create({
  card: { ...panelStyle, paddingTop: 26, paddingBottom: 16, alignItems: 'center' },
  text: {
    marginHorizontal: 22,
    marginVertical: 14,
    fontSize: textSize.large,
    lineHeight: 24,
    textAlign: 'center',
  },
  button: { marginTop: 6, alignSelf: 'stretch', marginHorizontal: 18 },
  close: { marginTop: 24 },
});
