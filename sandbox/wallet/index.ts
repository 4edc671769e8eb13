/*
 * Joins the wallet's handlers into one service, with scenarios that set the switches declared in
 * accounts.ts and commands that read or change the wallets from outside the app.
 */
import { joined, type Service } from '../wire/service';
import { earn, payoutsIn } from './accounts';
import { pages } from './pages';
import { payment } from './payment';
import { payroll } from './payslips';
import { alipay, points } from './points';

/**
 * Without a count in the body, the rewards command books a single reward in each wallet.
 */
export const wallet: Service = {
  anyone: pages,
  signedIn: joined([payroll, points, payment]),
  scenarios: {
    repeats: { booksRepeats: true },
    lockedwallets: { lockedWallets: true },
    unsignedpayee: { unsignedPayees: true },
    longwallets: { longWallets: true },
  },
  commands: {
    'GET /sandbox/payouts': ({ state }) => payoutsIn(state),
    'POST /sandbox/rewards': ({ state, body }) => earn(state, Number(body.count ?? 1)),
    'POST /sandbox/alipay': alipay,
  },
};
