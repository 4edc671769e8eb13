import type { GestureResponderEvent } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton, SecondaryButton } from '@/ui/controls/buttons';

export interface DialogButton {
  title?: string;
  onPress?: (event: GestureResponderEvent) => unknown;
  /** The way that the dialog suggests. */
  isMain?: boolean;
}

/** The answers to a dialog, side by side or, without the room for it, the main one on top. */
export function DialogActions({ buttons, inColumn }: { buttons: DialogButton[]; inColumn?: boolean }) {
  return (
    <View style={[styles.actions, inColumn && styles.column]}>
      {buttons.map(({ title = '', onPress, isMain }, i) => {
        const style = !inColumn && styles.action;
        return isMain ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the places of the buttons are fixed
          <PrimaryButton containerStyle={style} key={i} onPress={onPress} text={title} />
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same
          <SecondaryButton key={i} onPress={onPress} style={style} title={title} />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', flexWrap: 'wrap-reverse', gap: 12 },
  column: { flexDirection: 'column', flexWrap: 'nowrap' },
  action: { flexGrow: 1, minWidth: 120, maxWidth: '100%' },
});
