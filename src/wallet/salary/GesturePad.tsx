/*
 * Draws the pad on which a gesture password is entered, and a small preview of one. A touch runs
 * through `grant`, `move` and `lift`, which collect the points it passes and then decide whether
 * it was a whole drawing or a tap. Taps and key presses leave the path open until the button below
 * the pad closes it. Both ways finish in `end`, which hands over the digits and leaves the drawing
 * visible for a moment.
 */
import { useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { Touchable } from '@/ui/controls/touchable';
import { useScreenSize } from '@/ui/layout/insets';
import { Circle, G, Path, Svg } from '@/ui/media/svg';
import { vars } from '@/ui/theme';
import { leftToRight } from '@/ui/theme/direction';
import { centreOf, joined, POINTS, pointAt } from './points';
import '../texts';

const SHOWN_MS = 1000;
const colorOf = (isWrong: boolean) => (isWrong ? vars.$G_color_errorColor : vars.$G_color_mainColorLight);

interface Stroke {
  /**
   * Points counted from 0 and joined without a separator, so `[0, 1, 4]` is handed over as '014'.
   */
  path: readonly number[];
  finger?: { x: number; y: number };
  /**
   * Set once the drawing has been handed over; the path is then only there to be looked at, and
   * the next touch starts from nothing.
   */
  isOver?: boolean;
}

interface Props {
  isWrong: boolean;
  onStart(): void;
  /** One digit for each point, in the order of drawing. */
  onEnd(drawing: string): void;
}

/** Drawn in one stroke, or point by point with taps, keys or a screen reader. */
export function GesturePad({ isWrong, onStart, onEnd }: Props) {
  const { width, height } = useScreenSize();
  // Keeps 48 of the width and 380 of the height free. On a screen of 375 by 667 that allows 327
  // and 287, so the pad is 287 wide and high.
  const size = Math.min(width - 48, height - 380, 320);
  const [stroke, render] = useState<Stroke>({ path: [] });
  // Touches come faster than renders.
  const live = useRef({ stroke, x: 0, y: 0, before: 0 }).current;
  // Handlers read `live.stroke` and rendering reads the state, so both change together here. A
  // handler that read the state could miss a point added since the last render.
  const show = (next: Stroke) => {
    live.stroke = next;
    render(next);
  };

  useEffect(() => {
    if (!stroke.isOver) return;
    // Empties only what is shown. `live.stroke` stays marked as over until `begin` replaces it,
    // and a new stroke within the second cancels the timer.
    const timer = setTimeout(() => render({ path: [] }), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [stroke]);

  const begin = () => {
    if (live.stroke.isOver) live.stroke = { path: [] };
    // Called once for a drawing, not for each tap: at the second tap the path already has a point.
    if (live.stroke.path.length === 0) onStart();
  };
  const end = () => {
    const { path } = live.stroke;
    show({ path, isOver: true });
    onEnd(path.join(''));
  };
  const move = ({ nativeEvent }: GestureResponderEvent) => {
    const finger = { x: nativeEvent.pageX - live.x, y: nativeEvent.pageY - live.y };
    show({ path: joined(live.stroke.path, pointAt(finger.x, finger.y, size)), finger });
  };
  const grant = (event: GestureResponderEvent) => {
    const { pageX, pageY, locationX, locationY } = event.nativeEvent;
    begin();
    // Page position minus position within the pad gives the pad's corner, from which `move`
    // measures. This relies on the children ignoring touches, since `locationX` is relative to the
    // view that was hit.
    Object.assign(live, { x: pageX - locationX, y: pageY - locationY, before: live.stroke.path.length });
    move(event);
  };
  const lift = () => {
    const { path } = live.stroke;
    // `before` is the number of points present when the finger came down. A slide over 0, 1 and 2
    // on an empty pad has 0 before and three after, so it ends the drawing. The same slide after a
    // tap only extends the path and waits for the button.
    const isTap = live.before > 0 || path.length <= 1;
    // Shown again without `finger`, which removes the loose end of the line and lets the button
    // appear.
    if (isTap) show({ path });
    else end();
  };
  // Serves keyboards and screen readers; the keys lie under `pointerEvents="none"`, so a finger
  // reaches the pad instead.
  const step = (point: number) => {
    begin();
    show({ path: joined(live.stroke.path, point) });
  };

  const { path, finger, isOver } = stroke;
  // The refusal concerns the finished drawing, so a stroke in progress keeps the normal colour.
  const color = colorOf(isWrong && Boolean(isOver));
  // The line runs on to the finger only after a first point has been hit.
  const corners = [
    ...path.map((point) => centreOf(point, size)),
    ...(finger && path.length > 0 ? [finger] : []),
  ];
  // The pad claims a touch at once and declines requests to hand it over. If the system ends the
  // touch all the same, the path is dropped and `onEnd` is not called.
  return (
    <>
      <View
        {...leftToRight([unscrollable, { width: size, height: size }])}
        onResponderGrant={grant}
        onResponderMove={move}
        onResponderRelease={lift}
        onResponderTerminate={() => show({ path: [] })}
        onResponderTerminationRequest={() => false}
        onStartShouldSetResponder={() => true}
        testID="gesture-pad"
      >
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <Svg height={size} width={size}>
            {POINTS.map((point) => {
              const { x, y } = centreOf(point, size);
              const isLit = path.includes(point);
              return (
                <G key={point}>
                  <Circle
                    cx={x}
                    cy={y}
                    fill={isLit ? color : vars.$quiet_color}
                    opacity={isLit ? 0.16 : 1}
                    r={size / 9.5}
                  />
                  <Circle
                    cx={x}
                    cy={y}
                    fill={isLit ? color : vars.$G_color_mainAlertTextColor}
                    r={isLit ? 11 : 7}
                  />
                </G>
              );
            })}
            {corners.length > 1 && (
              <Path
                d={`M${corners.map(({ x, y }) => `${x} ${y}`).join('L')}`}
                fill="none"
                stroke={color}
                strokeLinecap="round"
                strokeLinejoin="round"
                strokeWidth={4}
              />
            )}
          </Svg>
        </View>
        <View pointerEvents="none" style={styles.keys}>
          {POINTS.map((point) => (
            <Touchable
              accessibilityLabel={t('mobile.module.salary.point', { number: point + 1 })}
              aria-selected={path.includes(point)}
              key={point}
              onPress={() => step(point)}
              style={styles.key}
            />
          ))}
        </View>
      </View>
      <View style={styles.below}>
        {path.length > 0 && !finger && !isOver && (
          <Button onPress={end} size="small" title={t('mobile.module.salary.drawn')} variant="tinted" />
        )}
      </View>
    </>
  );
}

/** The points of the first drawing, small. */
export function GesturePwdPreview({ drawing, isWrong }: { drawing: string; isWrong: boolean }) {
  const color = colorOf(isWrong);
  return (
    <Svg height={62} width={62}>
      {POINTS.map((point) => {
        const { x, y } = centreOf(point, 62);
        // Searching the text works because each point is a single digit.
        const fill = drawing.includes(String(point)) ? color : 'none';
        return <Circle cx={x} cy={y} fill={fill} key={point} r={6.2} stroke={color} />;
      })}
    </Svg>
  );
}

/** A browser would scroll or select in place of drawing. */
const unscrollable = { touchAction: 'none', userSelect: 'none' } as ViewStyle;

/**
 * The keys are slightly under a third wide so that three fit in a row without wrapping. The fixed
 * height of `below` keeps the layout still when the button comes and goes.
 */
const styles = StyleSheet.create({
  keys: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  key: { width: '33.3%', height: '33.3%' },
  below: { height: 44, justifyContent: 'center' },
});
