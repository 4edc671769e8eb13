/*
 * Keeps the text on show as state, which the handle's `show` sets and a timer clears one second
 * later.
 */
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { vars } from '@/ui/theme';

export interface ToastHandle {
  show(text: string): void;
}

const STAY_MS = 1000;

/** A short text in the middle of the page that goes by itself and never gets in the way of a tap. */
export function TimedToast({ ref }: { ref?: Ref<ToastHandle> }) {
  // Wrapped in an object so that the same text shown again is a new state; a bare string would be
  // equal to the old one and its time would not start afresh.
  const [shown, setShown] = useState<{ text: string }>();
  useImperativeHandle(ref, () => ({ show: (text) => setShown({ text }) }), []);

  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => setShown(undefined), STAY_MS);
    // A new text cancels the old timer: shown at 0 and again at 600 ms, the toast goes at 1600 ms,
    // not at 1000.
    return () => clearTimeout(timer);
  }, [shown]);

  if (!shown) return null;
  return (
    <View accessibilityLiveRegion="polite" pointerEvents="none" style={styles.place}>
      <View style={styles.box}>
        <AppText style={styles.text}>{shown.text}</AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 291.5, start: 0, end: 0, alignItems: 'center' },
  box: {
    width: 200,
    minHeight: 65,
    padding: 10,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$veil_color,
  },
  text: { color: '#fff', textAlign: 'center' },
});
