/*
 * Lets a person change between the device's own position and a simulated one. The choice itself
 * lives in the location host, which is read while rendering and written on a press; this component
 * holds no state.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { getPositionSource, positionSources, setPositionSource } from '@/host/location';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { textSize, vars } from '@/ui/theme';
import '../../texts';

/** Beside the sandbox: whether a punch is made where this device is, or where it pretends to be. */
export function PositionSwitch({ isHidden }: { isHidden?: boolean }) {
  // With fewer than two sources there is nothing to choose, so no space is taken either.
  if (positionSources.length < 2) return null;
  const isSimulated = getPositionSource() === 'simulated';
  return (
    <Touchable
      accessibilityRole="switch"
      disabled={isHidden}
      aria-checked={isSimulated}
      onPress={() => setPositionSource(isSimulated ? 'device' : 'simulated')}
      style={[styles.switch, isHidden && styles.hidden]}
    >
      <AppText style={styles.text}>
        {t(`mobile.module.clock.punch.${isSimulated ? 'simulated' : 'own'}`)}
      </AppText>
    </Touchable>
  );
}

/**
 * `hidden` only makes the switch transparent, so its place in the layout remains. It could still
 * be pressed, which is why `disabled` goes with it.
 */
const styles = StyleSheet.create({
  switch: {
    alignSelf: 'center',
    minHeight: 32,
    paddingHorizontal: 14,
    borderRadius: 16,
    justifyContent: 'center',
    backgroundColor: vars.$quiet_color,
  },
  hidden: { opacity: 0 },
  text: { fontSize: textSize.caption, color: vars.$quiet_text_color },
});
