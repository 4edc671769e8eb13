import type { Held } from '@/core/held';
import type { Account } from './signin/services/prefill';

/** A company's own sign-in page. */
export interface SignOnPage {
  isComing: 'adfsLogin';
  weburl: string;
  displayName?: string;
  /** Opens in the phone's browser. */
  appExternalBrowser?: boolean;
  /** Opened by itself after a logout, so that the company's page can end its session too. */
  isADFSLogout?: boolean;
  /** The person came from the login-method chooser. */
  viewForm?: 'company';
}

export interface ChooserParams {
  companyCode?: string;
  userName?: string;
  /** After a logout: whether the person had signed in on a company's own page. */
  isADFSLogout?: boolean;
  /** The login that is now in the session was not let in: another phone, or something else has to be settled first. */
  isRefused?: true;
}

export interface LoginParams extends ChooserParams, Partial<SignOnPage> {
  /** True: opens with the form for a code by SMS; false: the tenant puts that form first. */
  smsLogin?: boolean;
  loginPageFrom?: string;
  /** What the person has typed on the page before. */
  typed?: Held<Account>;
}
