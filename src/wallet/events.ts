import '@/core/events';

declare module '@/core/events' {
  interface AppEvents {
    /** A pay password or a balance may have changed: the wallets' homes reload. */
    savePassword: undefined;
    /** A red packet has gone into the payment wallet. */
    updateMultipleWallet: undefined;
  }
}
