/*
 * Leads a payout from the press of a button to a told outcome, for a wallet described by a
 * PayoutWay. A start runs the wallet's own checks, asks for the password, lets pay send the order
 * and turns the verdict into a message, a prompt or the success page. Where the outcome stays
 * unknown, check asks settle about the stored order. Both entries run inside guarded, which shows
 * errors and then refreshes the page.
 */
import { useReducer } from 'react';
import { formatAmount } from '@/core/amounts';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { isNotDone } from '@/core/outcome';
import type { Navigation } from '@/core/routes';
import { confirm, inform } from '@/ui/overlays/confirm';
import { hideMessage, showMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { askPayPassword } from '../password/askPayPassword';
import { afterWrongPassword, offerReset } from '../password/prompts';
import { openAmount, type Purse, pay, settle, type Verdict } from './payouts';
import '../texts';

export interface PayoutWay {
  purse: Purse;
  /** The wallet's home, and the screen with the form. */
  home: string;
  fromAct: string;
  /** Checks against fresh data. Resolves with where the money will go; with nothing once it has told why not. */
  prepare(amount: string): Promise<string | undefined>;
  /**
   * The id comes from pay, which reuses that of an earlier lapsed try for the same amount. A
   * rejection that isNotDone does not recognise counts as unknown, so the order stays open and
   * blocks others.
   */
  send(order: { id: string; amount: string; password: string }): Promise<Verdict>;
  reload(): unknown;
}

/** From the press to the success page. */
export function usePayout(navigation: Navigation, way: PayoutWay) {
  const { purse, fromAct } = way;
  // The open order lives in the local store, not in React state, so a render has to be forced for
  // doubt to be read again.
  const [, render] = useReducer((count: number) => count + 1, 0);
  const road = { navigation, wallet: purse.name, fromAct };

  function succeed(amount: string): void {
    // Somebody who has left meanwhile is told all the same.
    if (navigation.isFocused()) navigation.replace('WithdrawBalanceSuccess', { fromAct: way.home, amount });
    else showMessage('success', t('mobile.module.mine.wallet.widthdrawSuccess'));
  }

  async function check(): Promise<void> {
    // This may differ from the amount just entered: with 50 still open, a start with 80 sends
    // nothing, and it is the 50 that gets settled here.
    const amount = openAmount(purse);
    if (amount === undefined) return;
    const found = await withLoading(() => settle(purse));
    if (found === 'paid') succeed(amount);
    else if (found === 'pending') showMessage('warning', t('mobile.module.mine.wallet.payout.wait'));
    else if (found === 'notPaid') {
      showMessage('error', t('mobile.module.mine.wallet.payout.notmade', { amount: formatAmount(amount) }));
    } else if (found === 'unclear') showMessage('warning', t('mobile.module.mine.wallet.payout.unclear'));
  }

  async function offerToSign(webUrl: string): Promise<void> {
    const question = {
      title: t('mobile.module.mine.wallet.sign.hint'),
      message: t('mobile.module.mine.wallet.sign.text'),
      confirmText: t('mobile.module.mine.wallet.sign.go'),
    };
    if (!(await confirm(question))) return;
    navigation.navigate('BridgeWebView', { title: t('mobile.module.mine.wallet.sign.title'), webUrl });
  }

  async function order(amount: string): Promise<void> {
    const account = await withLoading(() => way.prepare(amount));
    // Nothing has been stored or sent up to here, so a failed check, a page left meanwhile or a
    // missing password simply ends the run.
    const password = account && navigation.isFocused() && (await askPayPassword({ amount, account }));
    if (!password) return;
    const paying = withLoading(() => pay(purse, amount, (id) => way.send({ id, amount, password })));
    const verdict = await paying.catch((error): Verdict => {
      if (!isNotDone(error)) throw error;
      // A new start may take the page away without a word.
      return { is: 'refused', text: error.text };
    });
    switch (verdict.is) {
      case 'paid':
        return succeed(amount);
      case 'paidEarlier':
        return inform({
          message: t('mobile.module.mine.wallet.payout.earlier', { amount: formatAmount(verdict.amount) }),
        });
      case 'wrongPassword':
        // The refused order has been closed by then, so the retry is not blocked. It repeats the
        // checks and asks for the password again.
        return (await afterWrongPassword(road)) === 'retry' ? order(amount) : undefined;
      case 'locked':
        return offerReset(road, verdict.text);
      case 'needsSignature':
        return offerToSign(verdict.url);
      case 'refused':
        return showMessage('error', verdict.text || t('mobile.module.mine.wallet.payout.failed'));
      case 'unclear':
        return showMessage('warning', verdict.text || t('mobile.module.mine.wallet.payout.unclear'));
      case 'unknown':
        return check();
    }
  }

  const guarded = async (work: () => Promise<void>) => {
    hideMessage();
    await work().catch(showError);
    render();
    emit('savePassword');
    // After a success the page has been replaced, and there is no form left to refresh.
    if (navigation.isFocused()) way.reload();
  };

  return {
    /** The amount of a payout whose outcome is open. */
    doubt: openAmount(purse),
    check: () => guarded(check),
    start: (amount: string) => guarded(() => order(amount)),
  };
}
