import '@/core/events';

declare module '@/core/events' {
  interface AppEvents {
    switchTenant: string;
    /** The home tab is on show again. */
    refreshStatusBar: undefined;
    NAVIGATE_TO_BRIDGEWEBVIEW: undefined;
    NAVIGATE_TO_CUSTOMER_SERVICE: undefined;
    serviceControlDisplay: {
      data: boolean;
      tempHide?: boolean;
      permissions?: string[];
      assistantIconUrl?: string;
    };
    webviewClosed: undefined;
    LUMO_NOTICE_CHANGE: { isHomeLogin: boolean };
    REFRESH_CORNER_EVENT: boolean;
    SYNC_BADGE_EVENT: boolean;
    BADGE_TAB_NINE: number | undefined;
    SELECT_TAB: 'homeTab' | 'functionTab' | 'notificationTab' | 'mineTab';
    /** That tab was chosen, also when it was on show already. */
    notificationTab: undefined;
    mineTab: undefined;
    /** The person has a phone number now, or none any more. */
    PhoneIconVisible: boolean;
    /** The message count is to be fetched again. */
    REFRESH_NOTICE: undefined;
    /** The person holds the e-signature. */
    BestSignRegisterRefresh: undefined;
    UPDATE_EXCEPTION_DATA: undefined;
  }
}
