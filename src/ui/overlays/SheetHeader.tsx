/*
 * Draws the top row of a sheet, with cancel at the start, the title in the middle and an optional
 * confirm at the end, above a divider line; it keeps no state and leaves closing to the callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { FittedText } from '@/ui/controls/FittedText';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { textSize, vars } from '@/ui/theme';
import '@/ui/texts';

interface Props {
  title?: string;
  onCancel: () => void;
  /**
   * Without it an empty view with a button's minimum width takes its place, which balances the
   * cancel button and keeps the title centred.
   */
  onConfirm?: () => void;
}

export function SheetHeader({ title, onCancel, onConfirm }: Props) {
  // The arrow functions drop the press event, so a callback with an optional parameter can't take
  // the event for it.
  return (
    <>
      <View style={styles.head}>
        <Touchable onPress={() => onCancel()} style={styles.button}>
          <AppText style={styles.cancel}>{t('mobile.module.common.cancel')}</AppText>
        </Touchable>
        <FittedText accessibilityRole="header" smallSize={15} style={styles.title}>
          {title}
        </FittedText>
        {onConfirm ? (
          <Touchable onPress={() => onConfirm()} style={[styles.button, styles.end]}>
            <AppText style={styles.confirm}>{t('mobile.module.common.confirm')}</AppText>
          </Touchable>
        ) : (
          <View style={styles.button} />
        )}
      </View>
      <DividerLine />
    </>
  );
}

/**
 * Each side takes at least 78, so in a row 360 wide the title gets at most 360 - 2 * 6 - 2 * 78 =
 * 192.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 6 },
  button: { minWidth: 78, height: 52, paddingHorizontal: 12, justifyContent: 'center' },
  end: { alignItems: 'flex-end' },
  cancel: { fontSize: textSize.large, color: vars.$quiet_text_color },
  confirm: { fontSize: textSize.large, fontWeight: 'bold', color: vars.$link_text_color },
  title: { flex: 1, fontSize: textSize.title, fontWeight: 'bold', textAlign: 'center' },
});
