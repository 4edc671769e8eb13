/*
 * Lays out the controls at the foot of a camera or photo screen: a row that spreads its children
 * apart, and the pieces that go into it. The buttons pass their handler through useSinglePress
 * before Touchable gets it. Text buttons and the empty space share one width, so with one of them
 * at each end a shutter between them stands in the middle.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { useInsets } from '@/ui/layout/insets';
import { textSize } from '@/ui/theme';

/** The dark bar under a camera or a photo, with one thing to do at each side. */
export function CameraBar({ children }: { children: ReactNode }) {
  const { bottom } = useInsets();
  // The inset is added to the height and taken up again as padding, so the controls keep 96 to
  // stand in: with an inset of 34 the bar is 130 high and its lowest 34 stay empty.
  return <View style={[styles.bar, { height: 96 + bottom, paddingBottom: bottom }]}>{children}</View>;
}

export function BarButton({
  title,
  isMain,
  onPress,
}: {
  title: string;
  isMain?: boolean;
  onPress: () => unknown;
}) {
  const press = useSinglePress(onPress);
  return (
    <Touchable onPress={press} style={[styles.button, isMain && styles.main]}>
      <AppText numberOfLines={2} style={[styles.text, isMain && styles.mainText]}>
        {title}
      </AppText>
    </Touchable>
  );
}

/** Keeps what stands in the middle there. */
export const BarSpace = () => <View style={styles.button} />;

export const BarHint = ({ text }: { text: string }) => (
  <AppText numberOfLines={3} style={styles.hint}>
    {text}
  </AppText>
);

/**
 * The disc carries no text, so the label is what a screen reader has to say.
 */
export function Shutter({ label, onPress }: { label: string; onPress: () => unknown }) {
  const press = useSinglePress(onPress);
  return (
    <Touchable accessibilityLabel={label} onPress={press} style={styles.ring}>
      <View style={styles.disc} />
    </Touchable>
  );
}

/**
 * In the ring, 64 less two borders of 4 leaves 56, so the disc of 50 has a gap of 3 all round.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
  },
  button: { width: 112, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  main: { borderRadius: 22, backgroundColor: '#14BE4B' },
  text: { fontSize: textSize.large, color: '#fff', textAlign: 'center' },
  mainText: { fontWeight: 'bold' },
  hint: {
    flex: 1,
    marginStart: 12,
    fontSize: textSize.large,
    lineHeight: 21,
    color: '#fff',
    textAlign: 'center',
  },
  ring: {
    width: 64,
    height: 64,
    borderWidth: 4,
    borderColor: '#fff',
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: { width: 50, height: 50, borderRadius: 25, backgroundColor: '#14BE4B' },
});
