/*
 * Blocks the page while something is awaited. It follows the latest wait in the `waiting` store
 * and, as long as there is one, draws a view in a portal that takes the focus, swallows the back
 * key and catches taps from the first moment. A timer later adds the spinner, with a text and a
 * cancel button if the wait has them. Focus and back key are given back when the wait ends and the
 * view unmounts.
 */
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { onBackKey } from '@/host/app';
import { Button } from '@/ui/controls/Button';
import { takeFocus } from '@/ui/controls/focus';
import { noteTap } from '@/ui/controls/taps';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import { Portal } from './DialogHost';
import { type Wait, waiting } from './waiting';

/** Quick answers would only make it flash. */
const UNSEEN_MS = 250;

/** What can be left begins with a picker of the phone's, which takes its time to come up over this. */
const UNDER_PICKER_MS = 2000;

/** Lies over the page while an answer is awaited: first only in the way of taps, then to be seen. */
export function WaitingOverlay() {
  // React compares the results of `latest` by identity, so it has to return the same object until
  // the wait changes.
  const wait = useSyncExternalStore(waiting.subscribe, waiting.latest);
  return wait ? (
    <Portal>
      <Waiting {...wait} />
    </Portal>
  ) : null;
}

function Waiting({ text, leave }: Wait) {
  // Stays true when one wait follows another without a gap, so the spinner doesn't vanish and come
  // back.
  const [seen, setSeen] = useState(false);
  // A boolean for the timer's effect: with the function itself as dependency, a new `leave` for
  // the same wait would start the time again.
  const canBeLeft = leave !== undefined;
  const box = useRef<View>(null);
  useEffect(() => {
    const giveBack = takeFocus(box.current);
    // Swallows the key even if the wait can be left; `leave` is called by the cancel button alone.
    const removeKey = onBackKey(() => true);
    return () => {
      removeKey();
      giveBack();
    };
  }, []);
  useEffect(() => {
    // An answer after 200 ms unmounts this before the 250 ms are over, and the cleanup drops the
    // timer, so no spinner is seen.
    const timer = setTimeout(() => setSeen(true), canBeLeft ? UNDER_PICKER_MS : UNSEEN_MS);
    return () => clearTimeout(timer);
  }, [canBeLeft]);
  return (
    <View
      accessibilityLiveRegion="polite"
      accessibilityViewIsModal
      onStartShouldSetResponder={(event) => {
        noteTap(event);
        return false;
      }}
      ref={box}
      style={styles.page}
      testID="waiting"
    >
      {seen && (
        <View style={[styles.box, text !== '' && styles.withText]}>
          <ActivityIndicator
            accessibilityLabel={text || t('mobile.module.home.functions.loading')}
            color="#fff"
            size="large"
          />
          {text !== '' && <AppText style={styles.text}>{text}</AppText>}
          {leave && (
            <Button
              onPress={leave}
              size="small"
              style={styles.leave}
              title={t('mobile.module.common.cancel')}
              variant="secondary"
            />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { padding: 22, borderRadius: 16, backgroundColor: vars.$veil_color, alignItems: 'center' },
  withText: { minWidth: 140, maxWidth: '75%' },
  leave: { marginTop: 16 },
  text: { marginTop: 12, fontSize: textSize.small, lineHeight: 20, color: '#fff', textAlign: 'center' },
});
