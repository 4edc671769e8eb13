import type { LoginResponse } from '@/core/session';

declare module '@/core/events' {
  interface AppEvents {
    /** Requests carry the new session from now on; the tabs are still to come. */
    LOGIN_ACCEPTED: undefined;
    /** The signed-in employee's own record has come. */
    EMPLOYEE_KNOWN: undefined;
    /** The tenant has told which calling code its phone numbers have. */
    CALLING_CODE_KNOWN: undefined;
    /** The tenant wants agreements accepted before the person goes on. */
    AGREEMENTS_DUE: undefined;
    Privacy_Server_Updated: undefined;
    /** A login that another screen carried out, for the login screen below it to go on with. */
    ADFS_INFO: LoginResponse;
    /** A tenant's announcement; `displayType` 1 is the notice window, 0 the tip that blocks the app. */
    SHOW_TMS_NOTICE: {
      isDisplay?: boolean;
      displayType?: number;
      contents?: string;
      announcementId?: string;
    };
    /** An account screen is about to leave for the login. */
    EXIT: true;
  }
}
