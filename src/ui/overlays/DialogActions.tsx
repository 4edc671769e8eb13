import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { Button, type ButtonProps } from '@/ui/controls/Button';
import '@/ui/texts';

type DialogAction = Partial<Pick<ButtonProps, 'title' | 'variant' | 'busy' | 'disabled'>> & {
  onPress: () => unknown;
};

export interface DialogActionsProps {
  confirm: DialogAction;
  cancel?: DialogAction;
  /** The buttons one above the other. */
  stacked?: boolean;
}

/** The buttons of a dialog or sheet, side by side or, without the room for it, the main one on top. */
export function DialogActions({ confirm, cancel, stacked }: DialogActionsProps) {
  const style = !stacked && styles.button;
  return (
    <View style={stacked ? styles.column : styles.row}>
      {cancel && (
        <Button
          disabled={confirm.busy}
          variant="secondary"
          {...cancel}
          style={style}
          title={cancel.title || t('mobile.module.common.cancel')}
        />
      )}
      <Button {...confirm} style={style} title={confirm.title || t('mobile.module.common.confirm')} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap-reverse', gap: 12 },
  column: { flexDirection: 'column-reverse', gap: 12 },
  button: { flexGrow: 1, minWidth: 120, maxWidth: '100%' },
});
