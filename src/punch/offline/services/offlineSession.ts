import { LocalStore } from '@/core/db';
import { localActionLog } from '@/core/log';
import { OfflineManager } from '@/core/net/offline';
import { ClockConsts } from '@/core/punch';
import { type CompanyResponse, type LoginResponse, session } from '@/core/session';
import { sessionExp } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import {
  mayPunchOffline,
  type OfflinePunchConfig,
  PunchConfig,
  type PunchType,
  type PunchTypeConfig,
  UNKNOWN,
} from '@/punch/core';
import { reducedCompany, reducedTypes } from './reducedMode';

type Settings = Partial<OfflinePunchConfig>;
type Configs = Partial<Record<PunchType, PunchTypeConfig>>;

/**
 * The ways to punch that the phone can match by itself, with the devices that it must have kept for them. Another one
 * is a line here and a view in the page.
 */
const ways = {
  APP_GPS: 'gps_config',
  APP_Wifi: 'wifi_config',
  APP_BHT: 'bth_config',
} as const satisfies Partial<Record<PunchType, string>>;

const isWay = (type: PunchType): type is keyof typeof ways => type in ways;

const parse = <T>(text: string | undefined): T | undefined => {
  try {
    return text ? (JSON.parse(text) ?? undefined) : undefined;
  } catch {
    return undefined;
  }
};

/** Whoever is signed in; after a start without the back end, whoever the phone would sign in. */
function personAtHand(): LoginResponse {
  const signedIn = session.loginResponseData;
  if (signedIn?.UserID && signedIn.SessionId) {
    // The back end would refuse an upload under a session that has ended.
    return sessionExp(signedIn.SessionId) ? { ...signedIn, SessionId: '' } : signedIn;
  }
  const user_id = new OfflineManager().getCurrentUserID();
  const user = user_id ? LocalStore.first('User', { user_id }) : undefined;
  const { name = '', emp_id, emp_name, english_name, head_url, phone } = user ?? {};
  return {
    SessionId: '',
    UserID: user?.user_id ?? UNKNOWN,
    PersonID: '',
    LoginName: name,
    userInfo: {
      LoginName: name,
      EmpID: emp_id ?? '',
      EmpName: emp_name ?? '',
      EnglishName: english_name ?? '',
      HeadImgUrl: head_url ?? '',
      phoneNumber: phone ?? '',
    },
  };
}

/** Without the members that are missing, so that they don't cover others. */
function pick<K extends keyof Settings>(settings: Settings, ...names: K[]): Pick<Settings, K> {
  return Object.fromEntries(
    names.flatMap((name) => (settings[name] === undefined ? [] : [[name, settings[name]]])),
  ) as Pick<Settings, K>;
}

/** The tenant's configuration as far as punches need it, put together again from what this phone has kept. */
function keptCompany(settings: Settings): CompanyResponse {
  const company = session.companyResponseData;
  return {
    ...company,
    ...pick(settings, 'punchTime', 'quickAttendance', 'color', 'appPunchRecord'),
    verSix: { ...company?.verSix, ...pick(settings, 'attendanceTermOfValidity') },
    verSeven: { ...company?.verSeven, ...pick(settings, 'showPunchLogEntry') },
    verNine: {
      ...company?.verNine,
      ...pick(settings, 'enablePhoto', 'enableFrontCamera', 'enableOuterFrontCamera', 'enableGPSAddress'),
      ...pick(settings, 'timeOnPunchButton', 'isEnableOfflinePunchException'),
      ...pick(settings, 'newDefaultPunchType', 'whetherUserCompanyDefaultPunchType'),
    },
    originConfig: {
      ...company?.originConfig,
      ...pick(settings, 'showRecordNum', 'promptResidenceTime', 'isDisplayActualAddress'),
      ...pick(settings, 'isDisplayTimeOnPunchRecord', 'isDisplayTimeOnPunchTips'),
      ...pick(settings, 'isDisplayTimeOnOutsidePunchPage'),
    },
  };
}

/** Nobody is kept from punching by a question that only the back end can answer, nor sent to a page that it makes. */
function withoutBackEnd(person: LoginResponse, company: CompanyResponse) {
  const isStart = !session.loginResponseData?.SessionId;
  return {
    person: {
      ...person,
      SysParaInfo: { ...person.SysParaInfo, IsUseOTCheckLimit: '0', isPregnancyTimeControl: 'N' },
    },
    company: {
      ...company,
      /**
       * Once in a run of the app, and only at its start: later this page opens by itself, over whatever the person is
       * doing.
       */
      get quickAttendance() {
        return company.quickAttendance && isStart && !new OfflineManager().getOfflineQuickClockSuccessed();
      },
      verNine: { ...company.verNine, showActualPunchTime: false, enablePunchCardDiagnose: false },
    },
  };
}

const notFaces = (checks?: string[]) =>
  checks?.filter((check) => check !== ClockConsts.CLOCK_CONFIG_FACERECOGNITION);

/** Nobody can check a face now, nor look at a field punch by a Wi-Fi that the phone doesn't know. */
const offlineConfigs = (configs: Configs): Configs =>
  Object.fromEntries(
    Object.entries(configs).map(([type, config]) => [
      type,
      {
        isAllowOutWork: config.isAllowOutWork && type !== 'APP_Wifi',
        normalCheck: notFaces(config.normalCheck),
        fieldCheck: notFaces(config.fieldCheck),
      },
    ]),
  );

export interface OfflineSession {
  /** The ways to punch that work now. */
  types: PunchType[];
  /** Nobody has ever signed in here, or the last one has signed out. */
  isUnknown: boolean;
  /** Puts back what was there before. Can be called again. */
  end(): void;
}

/** Makes the shared records those of offline punching, for as long as its page is open. */
export function beginOffline(): OfflineSession {
  const before = {
    loginResponseData: session.loginResponseData,
    companyResponseData: session.companyResponseData,
    types: PunchConfig.getPunchTypes(),
    configs: PunchConfig.getPunchConfigs(),
  };
  const found = personAtHand();
  const companyCode = new CompanyHelper().getCompanyCode();
  // Others may have used this phone since.
  const kept = LocalStore.first('OfflinePunchConfigNew', { companyCode, realUserId: found.UserID });
  // Nobody gets round a ban by signing out first.
  const rule =
    found.UserID === UNKNOWN ? LocalStore.where('OfflinePunchConfigNew', { companyCode }).at(-1) : kept;
  const isAllowed = mayPunchOffline(session.netinfo?.isConnected === false, rule);
  // Where no devices were kept, the company's rule is all that the settings are for.
  const settings = Object.values(ways).some((list) => kept?.[list])
    ? parse<Settings>(kept?.config)
    : undefined;
  const allowed = settings?.punchTypes ?? reducedTypes;
  const hasDevices = (type: keyof typeof ways) => (parse<unknown[]>(kept?.[ways[type]])?.length ?? 0) > 0;
  const types = allowed.filter((type) => isAllowed && isWay(type) && (!settings || hasDevices(type)));

  const { person, company } = withoutBackEnd(
    { ...found, PersonID: found.PersonID || (settings?.PersonID ?? '') },
    settings ? keptCompany(settings) : reducedCompany(),
  );
  session.isOfflineMode = true;
  session.loginResponseData = person;
  session.companyResponseData = company;
  PunchConfig.setPunchTypes(types, offlineConfigs(settings?.punchConfigs ?? {}));
  localActionLog('离线打卡-进入离线打卡');

  let isOver = false;
  return {
    types,
    isUnknown: person.UserID === UNKNOWN,
    end() {
      if (isOver) return;
      isOver = true;
      session.isOfflineMode = false;
      localActionLog('离线打卡-退出离线打卡');
      if (session.companyResponseData === company) session.companyResponseData = before.companyResponseData;
      // Unless the person has signed out meanwhile, or somebody else in.
      if (session.loginResponseData !== person) return;
      session.loginResponseData = before.loginResponseData;
      PunchConfig.setPunchTypes(before.types, before.configs);
    },
  };
}
