import type { Routes } from '@/core/routes';

declare module '@/core/routes' {
  interface RouteParams {
    ServiceAgreement: undefined;
    /** `selectCallback` gets the chosen calling code, without a plus sign. */
    AreaCodeUi: { selectCallback?: (areaCode: string) => void } | undefined;
    AreaCodeUiNewUI: { selectCallback?: (areaCode: string) => void } | undefined;
    Setting: undefined;
    SettingNewUI: undefined;
    LanguageSetting: undefined;
    LanguageSettingNewUI: undefined;
    /** Signs the person in on a web page that shows a code. */
    QRLogin: undefined;
    CheckQRLogin: { UID: string; showExpired?: boolean };
    /** How to bring the phone's system up to date. */
    HelpSystemUpdate: { language?: string } | undefined;
  }
}

export const routes: Routes = {
  AreaCodeUi: () => import('./screens/AreaCodeUi'),
  AreaCodeUiNewUI: () => import('./screens/AreaCodeUi'),
  CheckQRLogin: () => import('./screens/CheckQRLoginScreen'),
  HelpSystemUpdate: () => import('./screens/HelpSystemUpdate'),
  LanguageSetting: () => import('./screens/LanguageSetting'),
  LanguageSettingNewUI: () => import('./screens/LanguageSetting'),
  QRLogin: () => import('./screens/QRLoginScanScreen'),
  ServiceAgreement: () => import('./screens/ServiceAgreement'),
  Setting: () => import('./screens/Setting'),
  SettingNewUI: () => import('./screens/Setting'),
};
