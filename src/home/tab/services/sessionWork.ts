import dayjs from 'dayjs';
import { AppState } from 'react-native';
import { AppConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { writeCopy } from '@/core/db';
import { downLoadHeadImage } from '@/core/db/localCaches';
import { device } from '@/core/device';
import { Disposer } from '@/core/disposer';
import { emit, on } from '@/core/events';
import { FormConsts } from '@/core/forms/FormConsts';
import { FormTypeService } from '@/core/forms/formTypes';
import { appRecordLog, localActionLog } from '@/core/log';
import { setLogUserInfo, startLogUpload } from '@/core/log/upload';
import { isUseMobilePlatform } from '@/core/modules';
import { NavigationService } from '@/core/navigation';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { appLog, ClockConsts } from '@/core/punch';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { onNotificationReceived, registJPushToken } from '@/host/push';
import {
  actionChange,
  askForMissingRecords,
  downLoadSplashImg,
  downLoadSplashImgNew,
  getTMSAnnouncementFromServer,
  reportConsents,
  saveLoginForSingle,
  setCompanyCodeMobileRequest,
  stopCheckLoginInterval,
  updateRegistIdToRedis,
} from '@/login';
import { refreshUnread, refreshUnreadTotal } from '@/messages';
import { checkForUpdates } from '@/update/releases';
import { HomeModulesService, punchInstead } from '../../services/modules';
import { getAccid } from './pushAccount';
import { offerServices, withdrawServices } from './serviceEntry';

/** Whom the login page names after this session, and whose consents count at the next start. */
function rememberPerson(): void {
  const { UserID: user_id, userInfo } = session.loginResponseData ?? {};
  const { LoginName: name, EmpName: emp_name } = userInfo ?? {};
  writeCopy((tx) => tx.upsert('lastPersonInfo', {}, { name, emp_name, user_id }));
}

function saveUserInfoToDap(): void {
  const { userInfo } = session.loginResponseData ?? {};
  if (!userInfo) return;
  const { EmpID, EmpName, LoginName } = userInfo;
  appRecordLog('LoginLog', JSON.stringify({ EmpID, EmpName, LoginName }));
}

/** The phone may have changed its push account since the login, or given it up at a logout. */
async function registerPush(): Promise<void> {
  const id = await registJPushToken();
  const personId = session.loginResponseData?.PersonID;
  if (!id || id === session.registrationId || !personId) return;
  session.registrationId = id;
  updateRegistIdToRedis(personId);
}

/** Some companies give points for every login. */
async function countLogin(): Promise<void> {
  const { PersonID } = session.loginResponseData ?? {};
  if (session.companyResponseData?.originConfig?.useZarnIntegration?.configEnable !== true) return;
  const body = {
    companyCode: new CompanyHelper().getCompanyCode(),
    personId: await encrypt(PersonID ?? ''),
    eventType: 'stand_login',
    integralType: 1,
    date: dayjs().format('YYYY-MM-DD HH:mm:ss'),
  };
  await post(UrlCatalog.produceIntegral(), body, 'produceIntegral');
}

/** Customers whose people want to punch as soon as they are in: the phone looks for its place from the start. */
const inHurry = [
  'didadurevizo',
  'fundsarveltest',
  'ombrinhealthtest',
  'ombrinwealthtest',
  'ruvuvezoziva',
  'vadavazove',
];

/** The punch page ends it when it closes, and whoever never opens that one does so by leaving. */
async function findPlace(all: Disposer): Promise<void> {
  if (!new CompanyHelper().isOneOf(...inHurry)) return;
  const person = session.loginResponseData;
  const { startLocationServiceByAmap, stopLocationServiceByAmap } = await import('@/host/location');
  if (person !== session.loginResponseData) return;
  startLocationServiceByAmap();
  all.add(stopLocationServiceByAmap);
}

/** Punch reminders, and the offer of feedback after a screenshot. */
async function startPersonalWork(all: Disposer): Promise<void> {
  const person = session.loginResponseData;
  const { startBackground } = await import('@/mine/background');
  if (person === session.loginResponseData) all.add(startBackground());
}

/** Messages tell which of the person's companies they come from. */
async function loadTenantNames(): Promise<void> {
  if (!isUseMobilePlatform() || session.TMSData?.length) return;
  await (await import('../../services/tenants')).loadTenants();
}

const ignored = () => {};
const LATER_MS = 1000;

const askHowToPunch = () =>
  import('@/punch/core').then(({ PunchService }) => PunchService.getPunchConfig()).catch(ignored);

/** All that goes on while somebody is signed in, whichever page is on show. Returns what ends it. */
export function startSessionWork(lookForPrompts: () => void): () => void {
  const all = new Disposer();
  const { verEight } = session.companyResponseData ?? {};
  localActionLog('app登录成功进入首页');
  appLog(ClockConsts.CLOCK_LOG_LOGIN);
  FormConsts.HasNewWorkflow = verEight?.workflowForm?.some((form) => form.IsUseNewWorkflow) ?? false;
  session.isVornel = new CompanyHelper().isVornel();
  rememberPerson();
  setLogUserInfo();
  saveUserInfoToDap();
  all.add(startLogUpload());

  let isHelpKnown = false;
  const findHelp = async () => {
    if (isHelpKnown) return;
    await offerServices();
    isHelpKnown = true;
  };

  /** What couldn't be had is looked for again whenever the app comes back on screen. */
  const look = () => {
    void getTMSAnnouncementFromServer(new CompanyHelper().getCompanyCode(), AppConfig.appLanguage);
    askForMissingRecords();
    import('@/punch/core').then(({ PunchService }) => PunchService.askForMissingPlaces()).catch(ignored);
    findHelp().catch(ignored);
    lookForPrompts();
  };

  // Most people are here to punch. It also sends the punches that wait on this phone.
  import('@/punch/core').then(({ PunchService }) => PunchService.init()).catch(ignored);
  HomeModulesService.getModulesRequest().catch(punchInstead);
  void refreshUnreadTotal();
  saveLoginForSingle().catch(ignored);
  findPlace(all).catch(ignored);
  // Nobody waits for these, and a phone only sends so many requests at a time.
  all.timeout(() => {
    if (!session.loginResponseData?.PlatForm) void FormTypeService.sendRequestFormTypes();
    startPersonalWork(all).catch(ignored);
    registerPush().catch(ignored);
    getAccid().catch(ignored);
    countLogin().catch(ignored);
    reportConsents().catch(ignored);
    downLoadHeadImage().catch(ignored);
    if (isUseMobilePlatform()) downLoadSplashImgNew();
    else downLoadSplashImg();
    NavigationService.prepare('ClockNew');
    // A browser could not load it any more when it is needed.
    NavigationService.prepare('OfflineModel');
    void checkForUpdates();
    look();
  }, LATER_MS);

  const states = AppState.addEventListener('change', actionChange);
  all.add(() => states.remove(), stopCheckLoginInterval, withdrawServices);

  const wake = async () => {
    const person = session.loginResponseData;
    // Older back ends tell it with the company's settings.
    const isToldByCompany = new CompanyHelper().hasOlderPunchPage();
    if (!isToldByCompany) void askHowToPunch();
    HomeModulesService.getModulesRequest(false).catch(ignored);
    emit('SYNC_BADGE_EVENT', true);
    await setCompanyCodeMobileRequest().catch(ignored);
    // Whoever has signed in since has tabs of his own, which look for themselves.
    if (person !== session.loginResponseData) return;
    if (isToldByCompany) void askHowToPunch();
    look();
  };
  all.add(
    device.isAndroid ? on('ISSCREENOPEN', wake) : on('ENTER_FOREGROUND', wake),
    onNotificationReceived(() => emit('SYNC_BADGE_EVENT', true)),
    on('REFRESH_NOTICE', () => void refreshUnreadTotal()),
    on('notificationTab', () => void refreshUnread()),
    on('notificationTab', () => void loadTenantNames().catch(ignored)),
    on('changeLanguage', () => void refreshUnread()),
    on('mineTab', () => void checkForUpdates()),
  );
  return () => all.dispose();
}
