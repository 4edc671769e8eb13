/*
 * Shows a form row that works as a switch, and the picture of the switch by itself. The row keeps
 * no state: a press passes the opposite of `switchState` to `onPress`, and the knob moves once the
 * owner hands the new state back.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { vars } from '@/ui/theme';
import { RowFrame, type RowProps } from './RowFrame';
import { Star } from './required';
import { rowStyles } from './rowStyles';

interface SwitchCardProps extends RowProps {
  switchState?: boolean;
  disabled?: boolean;
  /** Gets the state asked for; the owner keeps it. */
  onPress?: (isOn: boolean) => void;
}

/** A row that is on or off, alike in both skins. */
export function SwitchCard({ switchState: isOn = false, ...props }: SwitchCardProps) {
  // A missing `switchState` counts as off, so the first press asks for true. A disabled row dims
  // just the switch, and its title stays readable.
  return (
    <RowFrame {...props}>
      <Touchable
        accessibilityLabel={props.title}
        accessibilityRole="switch"
        activeOpacity={1}
        aria-checked={isOn}
        disabled={props.disabled}
        onPress={() => props.onPress?.(!isOn)}
        style={rowStyles.older.row}
        underlayColor={vars.$quiet_color}
      >
        <AppText style={[rowStyles.older.title, styles.title]}>
          {props.title}
          {props.isRequired && <Star />}
        </AppText>
        <View style={props.disabled && styles.off}>
          <SwitchImage isOn={isOn} />
        </View>
      </Touchable>
    </RowFrame>
  );
}

/**
 * Only a picture: it takes no presses, and the row around it tells screen readers the state.
 */
export function SwitchImage({ isOn }: { isOn: boolean }) {
  return (
    <View style={[styles.track, isOn && styles.trackOn]}>
      <View style={[styles.knob, isOn && styles.knobOn]} />
    </View>
  );
}

/**
 * The knob of 26 fills the track's height of 30 less 2 of padding on each side. `flex-end` moves
 * it by 20, which is 50 less 4 and 26.
 */
const styles = StyleSheet.create({
  title: { flex: 1 },
  off: { opacity: 0.4 },
  track: { width: 50, height: 30, padding: 2, borderRadius: 15, backgroundColor: '#DDE1E6' },
  trackOn: { backgroundColor: vars.$G_color_mainColorLight },
  knob: {
    width: 26,
    height: 26,
    borderRadius: 13,
    backgroundColor: vars.$G_color_white,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.15)',
  },
  knobOn: { alignSelf: 'flex-end' },
});
