import type { ComponentType } from 'react';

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

/** A web page that works together with the app. */
export interface BridgePageParams {
  title?: string;
  webUrl: string;
  /** Called when the page has changed what the opener shows, and with `isRefreshBack` also when it closes. */
  listCallBack?: () => void;
  isRefreshBack?: boolean;
  /** The page is a notice, which has settings; `notiData` tells which one was read. */
  isFromNotice?: boolean;
  notiData?: { AgentID?: string };
  /** The company that the page belongs to, if not the one that the person is signed in to. */
  switchTenant?: string;
  /** The person had no proved identity yet: `identifyCallback` is called when the page closes. */
  noIdentify?: boolean;
  identifyCallback?: () => void;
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
}

export interface AccountRoad {
  /** Where it began: in the settings, at a login that wants a new password, or at the request for a phone number. */
  isComing: 'Safe' | 'Login' | 'tabBind';
  staffId: string;
}

export interface NewPasswordParams {
  userName: string;
  phoneNumber?: string;
  areaCode?: string;
  /** Has just passed its check. Without one, the phone's last check still counts. */
  code?: string;
  /** Called when the person comes back without a new password. */
  callback?: () => void;
}

/**
 * What every camera of a punch is opened with. It answers once, by one of the three functions, also when the person
 * just goes back.
 */
export interface PunchCameraParams {
  /** The punch's address, date and time, as its photo will show them. */
  Address: string;
  ClockDate: string;
  ClockTime: string;
  ClockLockTime?: string;
  ClockType?: string;
  /** Seconds since 1970 at which the punch place was found; a punch by code has none. */
  MatchSuccessTime?: number;
  /** Gets the photo in Base64; after a face check also whether it was passed, and whether the back end missed it. */
  pictureCallback: (picture: string, passed?: boolean, verifiedOffline?: boolean) => void;
  /** What was found has become too old. */
  rescanCallBack: () => void;
  cancelCallBack: () => void;
}

/** What the camera has taken, to be made into the punch's photo. */
export interface PunchPhotoParams extends Omit<PunchCameraParams, 'rescanCallBack' | 'cancelCallBack'> {
  /** JPEG as Base64. */
  imageData: string;
  /** Closes the camera and the screen with the photo. */
  returnToClockCallback: () => void;
  needRescanCallback: () => void;
}

export interface PunchPageParams {
  shouldBackHome?: boolean;
  /** The back end has failed: punches are kept on the phone until it can be reached. */
  isSubmitOffline?: boolean;
}

/**
 * Route names and what each is opened with. Every feature adds its own, in its `routes.ts`.
 */
export interface RouteParams {
  /** `todayTime`: the back end's date of today. */
  MySchedule: { hasSchedule?: boolean; isShowStatusBar?: boolean; todayTime?: string } | undefined;
  /** `type`: the kind of exception that is shown opened. */
  MyAbnormalListCloud: { period?: -1 | 1; type?: string } | undefined;
  LeaveLimit: { isShowStatusBar?: boolean } | undefined;
}

export type RouteName = keyof RouteParams;

/** Where something leads: a route with its parameters. */
export type Way = { [K in RouteName]: { name: K; params?: RouteParams[K] } }[RouteName];

/** The handle that every screen gets; the root stack's own. */
export interface Navigation {
  navigate<K extends RouteName>(name: K, params?: RouteParams[K]): void;
  push<K extends RouteName>(name: K, params?: RouteParams[K]): void;
  replace<K extends RouteName>(name: K, params?: RouteParams[K]): void;
  /** With the key of a route: closes that one and every screen above it. */
  goBack(key?: string): void;
  popToTop(): void;
  canGoBack(): boolean;
  isFocused(): boolean;
  reset(state: { index: number; routes: { name: RouteName; params?: object }[] }): void;
  setParams(params: object): void;
  setOptions(options: { gestureEnabled?: boolean }): void;
  addListener(event: 'focus' | 'blur' | 'beforeRemove', listener: () => void): () => void;
}

export interface ScreenProps<K extends RouteName> {
  navigation: Navigation;
  route: { key: string; name: K; params: RouteParams[K] };
}

export interface ScreenModule<K extends RouteName> {
  default: ComponentType<ScreenProps<K>>;
}

export type ScreenLoader<K extends RouteName> = () => Promise<ScreenModule<K>>;

/** A feature's screens by route name. A screen's code is loaded when it is first opened. */
export type Routes = { [K in RouteName]?: ScreenLoader<K> | ScreenModule<K> };
