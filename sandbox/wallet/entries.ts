/*
 * Provides a group of menu entries that lead to the wallet and signing screens. The group is built
 * once and is the same for everyone who gets it; the tenant's code alone decides whether it is
 * offered, and other tenants get an empty list.
 */
import type { Tenant } from '../data/tenants';

/**
 * The route doubles as the id, so a route may stand only once in the group.
 */
const entry = (route: string, en: string, zh: string) => ({ id: route, route, name: { en, zh } });

const group = {
  id: 'wallets',
  name: { en: 'Wallets and e-signature', zh: '钱包与电子签' },
  modules: [
    entry('MultipleWallets', 'Wallet', '钱包'),
    entry('IntegralWallet', 'Points wallet', '积分钱包'),
    entry('PocketList', 'Red packets', '红包'),
    entry('IntegralView', 'Points club', '积分乐园'),
    entry('NewPhoneRegister', 'Real name', '实名认证'),
    entry('NewPhoneRegisterNewUI', 'Real name, one page', '实名认证（单页）'),
    entry('PhoneRegister', 'Signing account', '签署账号'),
    entry('RetryBindPhone', 'New signing number', '更换签署手机号'),
    entry('BestSignRegisterInfo', 'My registration', '认证信息'),
    entry('BestSignRegisterInfoNewUI', 'My registration, new', '认证信息（新）'),
  ],
};

/** Entries of the mobile platform for the screens that nothing in the app opens by itself. */
export const walletGroups = ({ code }: Tenant) => (['wallet', 'cfca'].includes(code) ? [group] : []);
