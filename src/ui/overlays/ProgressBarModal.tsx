/*
 * Shows how far a batch has come, as a bar and a caption in a modal box. The caller opens it
 * through the handle with a caption and then feeds `progress` by props; each change glides the bar
 * there, and a value that counts as complete closes the box and empties the bar. Hiding the box
 * leaves this component mounted, so the bar value goes on following `progress`.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import { glide } from '@/ui/theme/motion';
import { ModalBox, type ModalHandle } from './ModalBox';

export interface ProgressBarHandle {
  open(caption: string): void;
  close(): void;
}

interface Props {
  ref?: Ref<ProgressBarHandle>;
  /**
   * A fraction, not a percentage: 0.456 fills 45.6% of the track and is told to a screen reader as
   * 46.
   */
  progress?: number;
  /** The person can't hide it. */
  locked?: boolean;
}

/**
 * Sums of fractions can end just short of 1: 0.1 added ten times gives 0.9999999999999999, which
 * has to count as done.
 */
const COMPLETE = 0.99999;

/** Shows how far a batch of work is. A tap on the caption hides it; the work goes on. */
export function ProgressBarModal({ ref, progress = 0, locked }: Props) {
  const [caption, setCaption] = useState('');
  const [bar] = useState(() => new Animated.Value(0));
  const box = useRef<ModalHandle>(null);
  useImperativeHandle(ref, () => ({
    open(text) {
      setCaption(text);
      box.current?.open();
    },
    close: () => box.current?.close(),
  }));

  // Runs when `progress` changes, not when the box opens. NaN, as from 0 / 0, fails the comparison
  // and closes the box as well.
  useEffect(() => {
    if (progress < COMPLETE) {
      glide(bar, progress, 300, true).start();
      return;
    }
    box.current?.close();
    // The next batch starts from an empty bar.
    bar.stopAnimation();
    bar.setValue(0);
  }, [progress, bar]);

  const width = bar.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });
  return (
    <ModalBox animationDuration={0} backKeyToClose={!locked} label={caption} ref={box} style={styles.area}>
      <View style={styles.panel}>
        <View
          accessibilityRole="progressbar"
          aria-valuemax={100}
          aria-valuemin={0}
          aria-valuenow={Math.round(progress * 100)}
          style={styles.track}
        >
          <Animated.View style={[styles.fill, { width }]} />
        </View>
        <AppText onPress={locked ? undefined : () => box.current?.close()} style={styles.caption}>
          {caption}
        </AppText>
      </View>
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  area: { paddingHorizontal: 12 },
  panel: {
    width: '100%',
    padding: 12,
    paddingBottom: 0,
    borderRadius: vars.$card_radius,
    backgroundColor: vars.$veil_color,
  },
  track: { width: '100%', height: 12, padding: 3, borderRadius: 6, backgroundColor: '#fff' },
  fill: { height: 6, borderRadius: 3, backgroundColor: '#14BE4B' },
  caption: { paddingVertical: 14, fontSize: textSize.body, color: '#fff', textAlign: 'center' },
});
