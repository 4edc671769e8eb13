import type { ComponentType } from 'react';
import type { ProtocolItem } from './session';

/**
 * One line per screen: its route name and what it is opened with.
 * The screen itself stands in the route table of `app/`, loaded at the first visit.
 */
export interface RouteParams {
  Launch: undefined;
  CompanyCode: undefined;
  Guide: undefined;
  Login: { smsLogin?: boolean; userName?: string; loginPageFrom?: string } | undefined;
  MultipleLogin: { companyCode?: string; isADFSLogout?: boolean } | undefined;
  SelectLogin: { transition?: string } | undefined;
  KelDorLogin: { isComing: string };
  QuellinLogin: { name?: string; callback?: () => void } | undefined;
  /** `keepTime`: milliseconds before it asks for the finger. */
  TouchIDLogin: { keepTime: number };
  /** With `goActyBack` every agreement that is due has to be accepted first; otherwise it only shows one. */
  WebPrivacyActNewUI: {
    agreementTag?: string;
    CommonData?: ProtocolItem;
    showAgree?: 'true';
    goActyBack?: () => void;
  };
  RefusePrivacyAct: undefined;
  /** `selectCallback` gets the chosen calling code. */
  AreaCodeUi: { selectCallback: (areaCode: string) => void };
  VerifyPhone: { userName: string; phoneNumber: string; areaCode?: string };
  /** Before a password login: the person proves the phone on record, then the login goes on. */
  MobileVerificationView: {
    phoneCode: string;
    phoneNumber: string;
    VerificationViewBack?: () => unknown;
  };
  /** The same for an account without a phone. Its password must have been checked. */
  BindPhoneCheckView: {
    LoginName: string;
    VerificationViewBack?: (phone: string, areaCode: string) => unknown;
  };
  OfflineModel: undefined;
  Tab: undefined;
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

export type ScreenLoader<K extends RouteName> = () => Promise<{ default: ComponentType<ScreenProps<K>> }>;
