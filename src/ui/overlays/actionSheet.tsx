/*
 * Lets the user pick one action from a list at the bottom of the screen. `present` is given a
 * function that draws the sheet with `answer` and `cancel`: a press on an action answers with its
 * key, while the cancel button, the backdrop and the back key end in `cancel`. As `onDismiss` is
 * set, the box doesn't close itself but stays up for as long as it is drawn.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { textSize, vars } from '@/ui/theme';
import { type Abortable, present } from './present';
import { Sheet } from './Sheet';
import '@/ui/texts';

interface Options<K> extends Abortable {
  title?: string;
  /**
   * The key is also the React key of its row, so no two actions of a sheet may share one.
   */
  actions: readonly { key: K; title: string; danger?: boolean }[];
}

/** A few things to do; answers with the key of the chosen one. */
export function actionSheet<const K extends string | number>({ title, actions, signal }: Options<K>) {
  // 0 and '' are possible keys, so a caller has to compare the answer and not test it for truth.
  // Without a title the sheet is announced by its actions, such as "Copy, Delete".
  return present<K>(
    (answer, cancel) => (
      <Sheet
        backdropPressToClose
        label={title || actions.map((action) => action.title).join(', ')}
        onDismiss={cancel}
        visible
      >
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.list}>
          {Boolean(title) && <AppText style={styles.title}>{title}</AppText>}
          {actions.map((action, i) => (
            <Touchable
              key={action.key}
              onPress={() => answer(action.key)}
              style={[styles.action, (i > 0 || Boolean(title)) && styles.line]}
            >
              <AppText style={[styles.text, action.danger && styles.danger]}>{action.title}</AppText>
            </Touchable>
          ))}
        </ScrollView>
        <Button
          onPress={cancel}
          style={styles.cancel}
          title={t('mobile.module.common.cancel')}
          variant="secondary"
        />
      </Sheet>
    ),
    { signal },
  );
}

/**
 * `line` parts a row from what stands above it: with a title each action gets it, without one the
 * first does not.
 */
const styles = StyleSheet.create({
  list: { paddingTop: 6, paddingHorizontal: 20 },
  title: {
    paddingVertical: 14,
    fontSize: textSize.small,
    lineHeight: 20,
    color: vars.$quiet_text_color,
    textAlign: 'center',
  },
  action: { minHeight: 56, justifyContent: 'center' },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: vars.$hairline_color },
  text: { fontSize: textSize.title, color: vars.$title_text_color, textAlign: 'center' },
  danger: { color: vars.$danger_text_color },
  cancel: { marginTop: 8, marginHorizontal: 20 },
});
