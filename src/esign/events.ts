import '@/core/events';

export interface Registered {
  name: string;
  mobile: string;
  identity: string;
}

declare module '@/core/events' {
  interface AppEvents {
    BestSignRegisterSuccess: Registered;
    /** The same, for the screen on which the registration began. */
    IntegralWallet: Registered;
    ManageWithdraw: Registered;
    RegisterIntegral: Registered;
  }
}
