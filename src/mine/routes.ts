/*
 * Connects screen names with the parameters they take and with the modules that draw them. The
 * declaration adds the names to `RouteParams` for type checking, while `routes` holds a loader for
 * each name at run time. A loader imports its module when it is called, so listing a screen here
 * doesn't load it. Some screens are listed under two names, and the debug screens join the table
 * only when `EnvConfig.debug` is set.
 */
import { EnvConfig } from '@/core/config';
import type { Routes } from '@/core/routes';
import type { Screenshot } from '@/host/screenshots/types';
import type { ArticleRoute } from './help/articles';

/**
 * Merges these names into the interface that '@/core/routes' declares. This has no effect at run
 * time, so a name added here also needs a loader in one of the tables below.
 */
declare module '@/core/routes' {
  // Article names get their parameters from `ArticleRoute`, so a new article needs no line in this
  // interface, though it does need a loader in `routes`.
  interface RouteParams extends Record<ArticleRoute, { language?: string } | undefined> {
    AccountUi: undefined;
    ServiceAgreement: undefined;
    ServiceStopped: undefined;
    /** `selectCallback` gets the chosen calling code, without a plus sign. */
    AreaCodeUi: { selectCallback?: (areaCode: string) => void } | undefined;
    /**
     * Opens the same screen as `AreaCodeUi`, and that screen is typed for both names, so the
     * parameters of the two have to change together.
     */
    AreaCodeUiNewUI: { selectCallback?: (areaCode: string) => void } | undefined;
    /** Signs the person in on a web page that shows a code. */
    QRLogin: undefined;
    /**
     * Not optional, unlike many others: the screen takes `UID` straight out of `route.params` and
     * would throw without them. `showExpired` turns its question into a notice that the code has
     * expired.
     */
    CheckQRLogin: { UID: string; showExpired?: boolean };

    Setting: undefined;
    SettingNewUI: undefined;
    LanguageSetting: undefined;
    LanguageSettingNewUI: undefined;
    /** Punch reminders. */
    TipSettingUi: undefined;
    /**
     * The second name of the same reminder screen, which takes no parameters under either.
     */
    TipSettingUiNewUI: undefined;
    CameraSetting: undefined;
    CameraSettingNewUI: undefined;
    DefaultPunchSetting: undefined;
    DefaultPunchSettingNewUI: undefined;
    ShortCuts: undefined;
    ShortCutsNewUI: undefined;
    IconSetting: undefined;
    /** The app's permissions, and one of them by its number. */
    SystemSetting: undefined;
    SystemDetail: { type?: number } | undefined;

    FeedNewback: { imageData?: Screenshot } | undefined;
    Feedback: undefined;
    FeedbackSuccess: undefined;
    FeedbackSuccessNewUI: undefined;
    Suggestions: undefined;

    HelpCenter: undefined;
    HelpTopics: undefined;
    /** `questionType` 0: for everybody, 1: for managers, any other: for employees. */
    CommonProblemList: { title: string; questionType: number };
    AnswerMoudle: { title: string; description: string; questionId: string };

    AboutUs: undefined;
    VersionIntroduction: undefined;
    VersionUpdateList: undefined;
    LogList: undefined;

    DebugTools: undefined;
    JSBridgeDebugConfig: undefined;
    /** A plain web view for testers, and where they set its address. */
    view: undefined;
    DebugConfig: { webUrl: string; doneCallback: (address: string) => void; resetCallback: () => void };
    QRTool: { QRCallback?: (text: string) => void } | undefined;
  }
}

/**
 * One loader shared by the help articles, which all live in a single module. The loader itself
 * doesn't tell which article was asked for.
 */
const article = () => import('./help/HelpArticle');

/**
 * Kept apart from `routes` so that they can be left out as a group. Their parameters are declared
 * above in either case, so opening one of them passes the type check even where `EnvConfig.debug`
 * is off and the table has no such name.
 */
const debugRoutes: Routes = {
  DebugConfig: () => import('./debug/DebugConfig'),
  DebugTools: () => import('./debug/DebugTools'),
  JSBridgeDebugConfig: () => import('./debug/JSBridgeDebugConfig'),
  QRTool: () => import('./debug/QRTool'),
  view: () => import('./debug/WebViewDebug'),
};

/**
 * The paths are written out in full because the bundler has to find the modules at build time. The
 * spread at the end adds nothing when `EnvConfig.debug` is false; when it does add the debug
 * screens, one with a name already in the table would replace the earlier entry.
 */
export const routes: Routes = {
  AboutUs: () => import('./about/AboutUsScreen'),
  AccountUi: () => import('./screens/AccountInfoScreen'),
  AnswerMoudle: () => import('./help/AnswerMoudle'),
  AreaCodeUi: () => import('./screens/AreaCodeUi'),
  AreaCodeUiNewUI: () => import('./screens/AreaCodeUi'),
  CameraSetting: () => import('./settings/CameraSetting'),
  CameraSettingNewUI: () => import('./settings/CameraSetting'),
  CheckQRLogin: () => import('./screens/CheckQRLoginScreen'),
  CommonProblemList: () => import('./help/CommonProblemList'),
  DefaultPunchSetting: () => import('./settings/DefaultPunchSetting'),
  DefaultPunchSettingNewUI: () => import('./settings/DefaultPunchSetting'),
  Feedback: () => import('./feedback/FeedbackPage'),
  FeedbackSuccess: () => import('./feedback/FeedbackSuccess'),
  FeedbackSuccessNewUI: () => import('./feedback/FeedbackSuccess'),
  FeedNewback: () => import('./feedback/FeedNewback'),
  HelpAccountBinding: article,
  HelpAddressSetting: article,
  HelpApproval: article,
  HelpCenter: () => import('./help/HelpCenter'),
  HelpGpsPosition: article,
  HelpHomeCards: article,
  HelpPunchAddress: article,
  HelpReminders: article,
  HelpSystemUpdate: article,
  HelpTopics: () => import('./help/HelpTopics'),
  IconSetting: () => import('./settings/IconSetting'),
  LanguageSetting: () => import('./screens/LanguageSetting'),
  LanguageSettingNewUI: () => import('./screens/LanguageSetting'),
  LogList: () => import('./about/LogList'),
  QRLogin: () => import('./screens/QRLoginScanScreen'),
  ServiceAgreement: () => import('./screens/ServiceAgreement'),
  ServiceStopped: () => import('./screens/ServiceStoppedPage'),
  Setting: () => import('./screens/Setting'),
  SettingNewUI: () => import('./screens/Setting'),
  ShortCuts: () => import('./settings/ShortCuts'),
  ShortCutsNewUI: () => import('./settings/ShortCuts'),
  Suggestions: () => import('./feedback/Suggestions'),
  SystemDetail: () => import('./settings/SystemDetail'),
  SystemSetting: () => import('./settings/SystemSetting'),
  TipSettingUi: () => import('./reminders/TipSettingScreen'),
  TipSettingUiNewUI: () => import('./reminders/TipSettingScreen'),
  VersionIntroduction: () => import('./about/VersionIntroduction'),
  VersionUpdateList: () => import('./about/VersionUpdateList'),
  ...(EnvConfig.debug && debugRoutes),
};
