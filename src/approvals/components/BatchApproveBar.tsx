/*
 * Draws the bar for a batch selection: the select-all box and the number selected above, a button
 * per decision below. It holds no state; ticks and presses go to the caller, which owns the
 * selection and runs the decision.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { SignAction } from '@/forms/common';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Checkbox } from '@/ui/controls/Checkbox';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import { actions } from '../services/actions';
import '../texts';

interface Props {
  count: number;
  isAll: boolean;
  /**
   * When false, the refuse button is left out and the other two stay.
   */
  showsRefuse: boolean;
  onSelectAll(isOn: boolean): void;
  onAction(action: SignAction): unknown;
}

/**
 * The order here is the order on screen. Each first entry is both the key into `actions` for the
 * label and the value handed to `onAction`.
 */
const buttons = [
  ['refuse', 'danger'],
  ['reject', 'secondary'],
  ['agree', 'primary'],
] as const;

export function BatchApproveBar({ count, isAll, showsRefuse, onSelectAll, onAction }: Props) {
  return (
    <ActionBar
      above={
        <View style={styles.row}>
          <Checkbox checked={isAll} label={t('mobile.module.common.selectall')} onChange={onSelectAll} />
          <AppText aria-live="polite" style={styles.count}>
            {t('mobile.approvals.batch.selected', { count })}
          </AppText>
        </View>
      }
    >
      {buttons
        .filter(([action]) => showsRefuse || action !== 'refuse')
        .map(([action, variant]) => (
          <Button
            key={action}
            onPress={() => onAction(action)}
            title={t(actions[action].label)}
            variant={variant}
          />
        ))}
    </ActionBar>
  );
}

const styles = StyleSheet.create({
  row: { marginVertical: -6, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  count: { fontSize: textSize.small, color: vars.$quiet_text_color },
});
