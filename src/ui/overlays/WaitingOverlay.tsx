import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { onBackKey } from '@/host/app';
import { takeFocus } from '@/ui/controls/focus';
import { noteTap } from '@/ui/controls/taps';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import { Portal } from './DialogHost';
import { waiting } from './waiting';

/** Quick answers would only make it flash. */
const UNSEEN_MS = 250;

/** Lies over the page while an answer is awaited: first only in the way of taps, then to be seen. */
export function WaitingOverlay() {
  const wait = useSyncExternalStore(waiting.subscribe, waiting.latest);
  return wait ? (
    <Portal>
      <Waiting text={wait.text} />
    </Portal>
  ) : null;
}

function Waiting({ text }: { text: string }) {
  const [seen, setSeen] = useState(false);
  const box = useRef<View>(null);
  useEffect(() => {
    const giveBack = takeFocus(box.current);
    const removeKey = onBackKey(() => true);
    const timer = setTimeout(() => setSeen(true), UNSEEN_MS);
    return () => {
      clearTimeout(timer);
      removeKey();
      giveBack();
    };
  }, []);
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
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { padding: 22, borderRadius: 16, backgroundColor: vars.$veil_color, alignItems: 'center' },
  withText: { minWidth: 140, maxWidth: '75%' },
  text: { marginTop: 12, fontSize: textSize.small, lineHeight: 20, color: '#fff', textAlign: 'center' },
});
