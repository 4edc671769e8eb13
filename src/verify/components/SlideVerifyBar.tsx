/*
 * A slider that runs the caller's work once its knob reaches the end. Touches update a progress
 * from 0 to 1, kept in a ref for the handlers and in state for drawing. A release at the end
 * starts the work, and one before it sends the knob back after a short wait. Keys and
 * accessibility actions skip the drag and go straight to the same work.
 */
import { useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, PanResponder, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { AppText } from '@/ui/controls/text';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import '../icons';
import '../texts';

interface Props {
  /** A slide during its work is not counted. */
  successCallback: () => unknown;
}

const KNOB = 35;
const RETURN_MS = 200;

/** Where the knob stands after a drag, from 0 (start) to 1 (end). */
export function slideProgress(from: number, dx: number, width: number, isRTL: boolean): number {
  // The knob's own width is not part of the way: a track of 335 leaves 300 to travel.
  const way = width - KNOB;
  // Before the first layout the width is 0; this avoids dividing by zero or a negative way.
  if (way <= 0) return 0;
  // With 300 to go, a drag of 150 from the start gives 0.5 and one of 400 is cut to exactly 1.
  // Right to left, -150 gives 0.5.
  return Math.min(1, Math.max(0, from + (isRTL ? -dx : dx) / way));
}

/** Only the browser knows these properties. */
const browserProps = (succeed: () => unknown) => ({
  // The browser would move the focus only once the drag has begun, which would end it.
  onMouseDown: ({ currentTarget }: { currentTarget: { focus(): void } }) => currentTarget.focus(),
  onKeyDown: ({ key }: { key: string }) => {
    // One press finishes the slide outright. The arrow that counts is the one pointing to the end
    // of the track, so it swaps with the writing direction.
    if (['Enter', ' ', 'End', session.isRTL ? 'ArrowLeft' : 'ArrowRight'].includes(key)) succeed();
  },
});

/** The person drags a knob to the end of its track, or presses Enter on it, before the first code is sent. */
export function SlideVerifyBar({ successCallback }: Props) {
  const [progress, setProgress] = useState(0);
  const [width, setWidth] = useState(0);
  // The touch handlers are created once and would keep seeing the first drawing's state, so they
  // read their values here. `from` is the progress at which the current drag began.
  const at = useRef({ progress: 0, from: 0, width: 0, busy: false });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const callback = useRef(successCallback);
  // Renewed at every drawing, so the handlers made at the first one still call the latest
  // callback.
  callback.current = successCallback;

  const move = (next: number) => {
    at.current.progress = next;
    setProgress(next);
  };
  const moveBack = () => {
    clearTimeout(timer.current);
    // Clearing the old timer first leaves at most one return pending.
    timer.current = setTimeout(() => move(0), RETURN_MS);
  };
  // Stops a pending return when the bar goes away.
  useEffect(() => () => clearTimeout(timer.current), []);

  const succeed = async () => {
    // Checked in the ref, because state would change only with the next drawing and let a second
    // call through.
    if (at.current.busy) return;
    at.current.busy = true;
    clearTimeout(timer.current);
    // Keys and accessibility actions arrive here without a drag, so the knob has to be put at the
    // end.
    move(1);
    try {
      await callback.current();
    } finally {
      // Runs when the work fails too, so another try is possible. The knob stays at the end.
      at.current.busy = false;
    }
  };

  const [pan] = useState(() => {
    // Comparing with exactly 1 works because `slideProgress` caps its result there. A touch that
    // the system breaks off is treated like a release.
    const release = () => (at.current.progress === 1 ? void succeed() : moveBack());
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        // Catching the knob during the wait cancels its return, and the drag goes on from where it
        // stands.
        clearTimeout(timer.current);
        at.current.from = at.current.progress;
      },
      onPanResponderMove: (_, { dx }) => {
        // Keeps the knob at the end while the work runs.
        if (at.current.busy) return;
        move(slideProgress(at.current.from, dx, at.current.width, session.isRTL));
      },
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
    }).panHandlers;
  });

  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    // Goes to the ref for the drag sums and to state for placing the knob.
    at.current.width = nativeEvent.layout.width;
    setWidth(nativeEvent.layout.width);
  };
  const done = progress === 1;
  const text = t(`mobile.module.mine.chart.verify.${done ? 'success' : 'notice.push'}`);
  // Halfway along a track of 335 this is 150, and the coloured strip ends at 167.5, under the
  // middle of the knob.
  const offset = progress * (width - KNOB);
  return (
    <View onLayout={measure} style={styles.track} {...pan}>
      <View style={[styles.passed, { width: done ? width : offset + KNOB / 2 }]} />
      <AppText numberOfLines={1} style={[styles.text, done && styles.doneText]}>
        {text}
      </AppText>
      <View
        accessibilityActions={[{ name: 'activate' }, { name: 'increment' }]}
        accessibilityLabel={text}
        accessibilityRole="adjustable"
        accessible
        focusable
        onAccessibilityAction={succeed}
        style={[styles.knob, { start: offset }]}
        {...browserProps(succeed)}
      >
        <Icon name={done ? 'ic_sc_success' : 'ic_sc'} size={20} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    alignSelf: 'stretch',
    height: KNOB,
    borderRadius: KNOB / 2,
    overflow: 'hidden',
    justifyContent: 'center',
    backgroundColor: vars.$G_color_underlayColor,
  },
  passed: {
    position: 'absolute',
    start: 0,
    top: 0,
    bottom: 0,
    backgroundColor: vars.$G_color_mainColorLight,
  },
  text: { fontSize: textSize.note, textAlign: 'center', paddingHorizontal: KNOB },
  doneText: { color: vars.$G_color_white },
  knob: {
    position: 'absolute',
    top: 0,
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$G_color_white,
    borderWidth: 1,
    borderColor: vars.$G_color_underlayColor,
  },
});
