import type { LoginResponse } from '@/core/session';

interface HotUpdate {
  /** What has arrived, 0 to 1. */
  share: number;
  /** Leaves the new package to the next start. */
  putOff(): void;
  /** Starts the app anew with it. */
  restart(): Promise<void>;
}

/** App-wide notices between screens that do not hold each other. One line per event: its name and payload. */
export interface AppEvents {
  SWITCH_OFFLINE_MODULE: number;
  reLaunch: undefined;
  reloadapp: undefined;
  SessionExpired: undefined;
  /** The back end has ended the session. */
  SESSION_REFUSED: undefined;
  /** A slow call is still being worked on. */
  SERVER_PROCESSING: undefined;
  /** An answer came with a warning that its caller doesn't deal with. */
  SERVER_WARNING: string;
  switchTenant: string;
  /** The signed-in employee's own record has come. */
  EMPLOYEE_KNOWN: undefined;
  /** The home tab is on show again. */
  refreshStatusBar: undefined;
  rtlChange: boolean;
  changeLanguage: string;
  /** The tenant wants agreements accepted before the person goes on. */
  AGREEMENTS_DUE: undefined;
  Privacy_Server_Updated: undefined;
  /** A login that another screen carried out, for the login screen below it to go on with. */
  ADFS_INFO: LoginResponse;
  /** A tenant's announcement; `displayType` 1 is the notice window, 0 the tip that blocks the app. */
  SHOW_TMS_NOTICE: { isDisplay?: boolean; displayType?: number; contents?: string; announcementId?: string };
  /** The phone's own events, raised by the host. */
  ENTER_FOREGROUND: number | undefined;
  ISSCREENOPEN: boolean;
  IMAGE_WITH_SCREENSHOT: string;
  /** A company's configuration is there: `key` names its channel of script packages. `flag`: without one the app starts over. */
  DownLoad_From_Remote: { key: string; flag?: boolean };
  /** How far the download of a new script package is; undefined: it is not to be had after all. */
  HOT_UPDATE: HotUpdate | undefined;
  /** No release has to be fetched from a store, or not any more. */
  UPDATE_NOT_DUE: undefined;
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
  goToFeedbacK: string;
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
  /** An account screen is about to leave for the login. */
  EXIT: true;
  UPDATE_EXCEPTION_DATA: undefined;
  /** Today's punches have changed. */
  refreshCount: undefined;
  /** Punches were made on this phone while nobody was signed in. */
  PUNCHES_UNCLAIMED: undefined;
  SU_SCAN_DISABLED: { type: 'GPS' | 'Bluetooth' };
  /** The native scan view's back arrow. */
  SCAN_LEFT_ARROW_CLICK: undefined;
  /** What the leave form's services loaded and its pickers chose; '' after a failed load. */
  REFRESH_LEAVE_SUBMIT: unknown;
  REFRESH_LEAVE_DURATION_DATA: unknown;
  REFRESH_LEAVE_REASON_DATA: unknown;
  REFRESH_LEAVE_TYPE_DATA: unknown;
  REFRESH_LEAVE_TYPE_REQ_DATA: unknown;
  REFRESH_LEAVE_CREADITS_DATA: unknown;
  REFRESH_LEAVE_DATE: unknown;
  REFRESH_LEAVE_TIME: unknown;
  REFRESH_LEAVE_MODAL_DATA: unknown;
  REFRESH_TIMEBEFORE_DURATION_REQ: unknown;
  /** The expense rows of a business trip: the chosen value, or the row to delete. */
  OB_SET_PROJECTCODE: unknown;
  OB_SET_COST_DESCRIPTION: unknown;
  OB_SET_AMOUNT: unknown;
  OB_PICK_START_DATE: unknown;
  OB_PICK_END_DATE: unknown;
  OB_PICK_EXPENSE_TYPE: unknown;
  OB_PICK_CURRENCY: unknown;
  OB_DELETE_FORM: unknown;
}

type Listener<K extends keyof AppEvents> = (payload: AppEvents[K]) => void;
type Args<K extends keyof AppEvents> = undefined extends AppEvents[K]
  ? [payload?: AppEvents[K]]
  : [payload: AppEvents[K]];

const listeners = new Map<keyof AppEvents, Set<Listener<never>>>();

/** Returns the function that removes the listener. */
export function on<K extends keyof AppEvents>(event: K, listener: Listener<K>): () => void {
  const own = listeners.get(event) ?? new Set();
  listeners.set(event, own);
  own.add(listener);
  return () => own.delete(listener);
}

export function emit<K extends keyof AppEvents>(event: K, ...args: Args<K>): void {
  for (const listener of [...(listeners.get(event) ?? [])]) {
    try {
      (listener as Listener<K>)(args[0] as AppEvents[K]);
    } catch (error) {
      // One listener's fault is neither the others' nor the sender's. It is reported like any uncaught error.
      setTimeout(() => {
        throw error;
      });
    }
  }
}
