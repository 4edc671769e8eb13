/*
 * Draws a wallet's balance card, with a notice above it when the last load failed. The caller owns
 * the loading and hands in the finished amount text together with an optional error and reload
 * function; nothing is fetched or formatted here. A failed reload doesn't take a known amount
 * away: the card goes on showing it, and the notice calls it stale.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { withReason } from '@/ui/layout/LoadState';
import { Notice } from '@/ui/layout/Notice';
import { textSize, vars } from '@/ui/theme';
import '../texts';

interface Props {
  label: string;
  /** Missing while it isn't known: never a zero in its place. */
  amount?: string;
  /**
   * A line below the amount; an empty string leaves the line out altogether.
   */
  note?: string;
  /** After the label, and after the amount. */
  beside?: ReactNode;
  /**
   * Shares the amount's row and keeps its own width, while the amount takes what is left.
   */
  action?: ReactNode;
  /**
   * Any `error` other than `undefined` brings up the notice, even `null`, so a caller must go back
   * to `undefined` once a load succeeds. `reload` is called as a method of this object, so it may
   * rely on `this`.
   */
  state?: { error?: unknown; reload(): unknown };
  children?: ReactNode;
}

/** The card at the top of a wallet. */
export function Balance({ label, amount, note, beside, action, state, children }: Props) {
  // Whether an amount is there picks the wording: with `undefined` and an error, the notice says
  // that loading failed and the card shows a dash; with "12.50" and an error, it says that the
  // figure is stale and "12.50" stays. The dash stands in only for a missing amount, so "0.00" is
  // shown as it is.
  return (
    <>
      {state?.error !== undefined && (
        <Notice
          action={{ title: t('mobile.ui.screen.retry'), onPress: () => state.reload() }}
          text={withReason(
            t(amount === undefined ? 'mobile.ui.screen.loadfailed' : 'mobile.ui.screen.stale'),
            state.error,
          )}
        />
      )}
      <Card>
        <View style={styles.row}>
          <AppText style={styles.label}>{label}</AppText>
          {beside}
        </View>
        <View style={styles.row}>
          <AppText adjustsFontSizeToFit numberOfLines={1} style={styles.amount}>
            {amount ?? '–'}
          </AppText>
          {action}
        </View>
        {Boolean(note) && <AppText style={styles.label}>{note}</AppText>}
        {children}
      </Card>
    </>
  );
}

/**
 * `flex: 1` gives the amount a bounded width beside `action`. `adjustsFontSizeToFit` needs that
 * bound, along with the single line, to shrink a long figure from 34 instead of pushing the action
 * out of the card.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
  amount: {
    flex: 1,
    marginVertical: 4,
    fontSize: 34,
    lineHeight: 42,
    fontWeight: 'bold',
    color: vars.$title_text_color,
  },
});
