/*
 * Lays a title bar, a square frame and a hint over a camera picture that fills the page. The frame
 * is a guide for the eye: its size isn't passed to `CodeScanner`, so it doesn't limit where codes
 * are read. `isOn` goes to the scanner and also decides whether the line sweeps through the frame.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StatusBar, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { useInsets, useLightBar, useScreenSize } from '@/ui/layout/insets';
import { textSize, vars } from '@/ui/theme';
import { isMotionReduced } from '@/ui/theme/motion';
import { CodeScanner } from './CodeScanner';
import type { CodeScannerProps } from './CodeScanner.types';
import { Icon } from './icon';
import '@/ui/texts';

/**
 * One round takes 3200 ms of movement and 200 ms of rest at the bottom, 3400 ms in all; then the
 * line starts again from the top.
 */
const SWEEP_MS = 3200;
const REST_MS = 200;

/**
 * The line that runs down the frame; `way` is the distance it travels in pixels.
 */
function ScanLine({ way }: { way: number }) {
  // Made in a state initializer, so the same animated value lives through all renders and the
  // running loop keeps moving what is drawn.
  const [offset] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // With reduced motion the line stays still at the top of the frame.
    if (isMotionReduced()) return;
    const sweep = Animated.loop(
      Animated.sequence([
        Animated.timing(offset, {
          toValue: way,
          duration: SWEEP_MS,
          easing: Easing.linear,
          useNativeDriver: false,
        }),
        Animated.delay(REST_MS),
      ]),
    );
    sweep.start();
    // An endless loop must be stopped when the line goes away, and also before a new `way` starts
    // another loop on the same value.
    return () => sweep.stop();
  }, [offset, way]);
  return <Animated.View style={[styles.line, { transform: [{ translateY: offset }] }]} />;
}

/**
 * The page places the camera itself, over its whole area, so callers can't pass a style.
 */
interface Props extends Omit<CodeScannerProps, 'style'> {
  title: string;
  /** What to hold before the camera. */
  hint: string;
  onBack: () => void;
  /** Stands above the frame. */
  children?: ReactNode;
}

/** A whole page for reading a code, with a frame that shows where to hold it. */
export function QRScanCameraView({ title, hint, onBack, children, ...camera }: Props) {
  const { width } = useScreenSize();
  const { top } = useInsets();
  // A screen 390 wide gives a frame of 265.2; from about 441 on it stays at 300. The line is 3
  // high, so its way is the frame less 3 and it ends on the lower edge instead of being clipped.
  const frame = Math.min(width * 0.68, 300);
  // The overlay lets touches between its controls through to what lies below. The empty view at
  // the end of the bar is as wide as the back button and keeps the title in the middle.
  return (
    <View style={styles.page}>
      <StatusBar barStyle={useLightBar()} />
      <CodeScanner {...camera} style={StyleSheet.absoluteFill} />
      <View pointerEvents="box-none" style={[styles.over, { paddingTop: top }]}>
        <View style={styles.bar}>
          <Touchable accessibilityLabel={t('mobile.module.common.back')} onPress={onBack} style={styles.back}>
            <Icon name="back_white" size={26} />
          </Touchable>
          <AppText accessibilityRole="header" allowFontScaling={false} numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
          <View style={styles.back} />
        </View>
        {children}
        <View aria-hidden pointerEvents="none" style={[styles.frame, { width: frame, height: frame }]}>
          <View style={[styles.corner, styles.topStart]} />
          <View style={[styles.corner, styles.topEnd]} />
          <View style={[styles.corner, styles.bottomStart]} />
          <View style={[styles.corner, styles.bottomEnd]} />
          {camera.isOn && <ScanLine way={frame - 3} />}
        </View>
        <AppText style={styles.hint}>{hint}</AppText>
      </View>
    </View>
  );
}

/**
 * Shared by the four corners, each of which draws two borders of its box and rounds the angle
 * where they meet.
 */
const thick = 4;
const radius = 12;

/**
 * Corners use start and end instead of left and right. They come in pairs, so the frame looks the
 * same when the direction turns.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#16191f' },
  over: { flex: 1, alignItems: 'center' },
  bar: { height: 54, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  back: { width: 52, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontSize: textSize.heading, fontWeight: 'bold', color: '#fff', textAlign: 'center' },
  frame: { marginTop: 96, overflow: 'hidden' },
  corner: { position: 'absolute', width: 30, height: 30, borderColor: vars.$G_color_mainColorLight },
  topStart: {
    top: 0,
    start: 0,
    borderTopWidth: thick,
    borderStartWidth: thick,
    borderTopStartRadius: radius,
  },
  topEnd: { top: 0, end: 0, borderTopWidth: thick, borderEndWidth: thick, borderTopEndRadius: radius },
  bottomStart: {
    bottom: 0,
    start: 0,
    borderBottomWidth: thick,
    borderStartWidth: thick,
    borderBottomStartRadius: radius,
  },
  bottomEnd: {
    bottom: 0,
    end: 0,
    borderBottomWidth: thick,
    borderEndWidth: thick,
    borderBottomEndRadius: radius,
  },
  line: {
    height: 3,
    marginHorizontal: 14,
    borderRadius: 2,
    backgroundColor: vars.$G_color_mainColorLight,
    boxShadow: '0 0 12px #14BE4B',
  },
  hint: {
    width: 280,
    marginTop: 28,
    fontSize: textSize.body,
    lineHeight: 22,
    color: 'rgba(255, 255, 255, 0.87)',
    textAlign: 'center',
  },
});
