/*
 * Draws a progress line that is driven from outside, through the handlers it registers with
 * `LoadingManager` while it is mounted. It knows no real progress: `start` lets the line creep,
 * `done` runs it to the edge and then hides it, `stop` removes it at once.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { LoadingManager } from '@/ui/overlays/loading';
import { vars } from '@/ui/theme';
import { glide } from '@/ui/theme/motion';
import { useInsets, useScreenSize } from './insets';

const CREEP_MS = 10_000;
const FINISH_MS = 500;
/** Until the page has loaded, the line stops this far from the screen's edge. */
const REST = 20;

/** The thin line under the header. */
export function Loading() {
  const { top } = useInsets();
  const screen = useScreenSize().width;
  const [width] = useState(() => new Animated.Value(0));
  const [hidden, setHidden] = useState(true);
  const [color, setProBg] = useState('#14BE4B');

  useEffect(() => {
    LoadingManager.register({
      start() {
        width.setValue(0);
        setHidden(false);
        // On a screen of 390 points it creeps to 370 in ten seconds and waits there for `done`.
        glide(width, screen - REST, CREEP_MS, true).start();
      },
      stop() {
        width.stopAnimation();
        width.setValue(0);
        setHidden(true);
      },
      done() {
        setHidden(false);
        // `finished` is false when `stop` or a new `start` cuts the run short, so an old run can't
        // hide a line that has just begun again.
        glide(width, screen, FINISH_MS, true).start(({ finished }) => finished && setHidden(true));
      },
      setProBg,
    });
    // A new screen width registers the handlers again with the new target.
    return () => LoadingManager.unregister();
  }, [screen, width]);

  if (hidden) return null;
  return (
    <View pointerEvents="none" style={[styles.place, { top: top + vars.$G_navigationBar_height }]}>
      <Animated.View
        accessibilityRole="progressbar"
        style={[styles.line, { width, backgroundColor: color }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', start: 0, end: 0 },
  line: {
    height: 1,
    borderTopEndRadius: 0.5,
    borderBottomEndRadius: 0.5,
    shadowColor: vars.$G_loadingLine_color,
    shadowOpacity: 0.5,
    shadowRadius: 2,
    shadowOffset: { width: 0, height: 0.5 },
  },
});
