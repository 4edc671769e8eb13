/*
 * Draws a row with a slot at its start and one text button at its end, whose title depends on
 * whether batch mode is on. The mode itself lives with the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { vars } from '@/ui/theme';
import '../texts';

interface Props {
  isOn: boolean;
  onPress(): void;
  /**
   * Its container takes the free width even when this is absent, so the button stays at the end.
   */
  start?: ReactNode;
}

/** The bar above the waiting forms that switches batch mode on and off. */
export function BatchSelectRow({ isOn, onPress, start }: Props) {
  return (
    <View style={styles.row}>
      <View style={styles.start}>{start}</View>
      <Button
        onPress={onPress}
        size="small"
        title={t(isOn ? 'mobile.module.common.cancel' : 'mobile.module.verify.batch')}
        variant="text"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    paddingStart: vars.$page_horizontal_space,
    paddingEnd: 4,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: vars.$G_color_white,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: vars.$hairline_color,
  },
  start: { flex: 1, alignItems: 'flex-start' },
});
