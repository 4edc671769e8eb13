/**
 * What the phone keeps across restarts. A `secret` is plain here in memory and enciphered wherever it is stored.
 * Texts are kept as they are, quotes and backslashes too. Rows of a user or a tenant carry its id: they survive a
 * logout and must not show up for anybody else.
 */
export const schema = {
  // Accounts, session and login
  /** Every account that logged in on this phone; the one with a password is logged in again at the next start. */
  User: {
    user_id: 'text',
    name: 'text',
    password: 'secret',
    emp_id: 'text',
    refreshtoken: 'secret',
    accessToken: 'secret',
    emp_name: 'text',
    english_name: 'text',
    head_url: 'text',
    phone: 'text',
  },
  CodeLogin: {
    refreshtoken: 'secret',
    phoneNum: 'text',
    head_url: 'text',
    emp_name: 'text',
    english_name: 'text',
    name: 'text',
    personId: 'text',
  },
  Company: { code: 'text', url: 'text' },
  lastPersonInfo: { name: 'text', emp_name: 'text', user_id: 'text' },
  /** Logins per login name on this phone. */
  phoneChange: { id: 'number', name: 'text', num: 'number' },
  LoginMethodRecord: { loginType: 'number', companyCode: 'text' },
  /** The last login reply as it came, for a start at which the back end fails. */
  LoginReply: { companyCode: 'text', user_id: 'text', sessionId: 'secret', reply: 'secret' },
  ADFSToken: { userName: 'text', astoken: 'secret' },
  ADFSLoginURL: { companyCode: 'text', loginURL: 'text' },
  ErrNameNum: { count: 'number' },
  ErrNameServerTime: { serverTime: 'text' },
  /** Wrong gesture passwords before the payslip. */
  salarynum: { wrongNum: 'text', user_id: 'text' },

  // Tenant configuration and caches
  ShowNewConfig: { companyCode: 'text', timeStamp: 'text', data: 'text' },
  HomeModules: { companyCode: 'text', user_id: 'text', version: 'text', moduleData: 'text' },
  BaseMobileConfig: { data: 'text' },
  ALPLanguageData: { data: 'text', companyCode: 'text', timeStamp: 'text' },
  LatestPrivacyVersion: { data: 'text', companyCode: 'text', loginName: 'text' },
  UserInfoDESLogin: { data: 'text', companyCode: 'text', userName: 'text' },
  /** The last answers to what a person opens every day, shown until the new ones have come. */
  Answer: { name: 'text', companyCode: 'text', user_id: 'text', key: 'text', data: 'text' },
  CommonAndStoreConfigNew: { data: 'text', companyCode: 'text', userId: 'text' },
  CompanyUUID: { companycode: 'text', uuid: 'text', thirduuid: 'text' },
  HeadImg: { url: 'text', localurl: 'text' },
  LaunchImage: { companyCode: 'text', image_url: 'text', image_path: 'text' },
  imageLaunch: { url: 'text' },
  ImageSchema: { companyCode: 'text', imageType: 'text', url: 'text', localPath: 'text' },
  ZarnWallet: { name: 'text', value: 'text', bindName: 'text', userName: 'text', companyCode: 'text' },

  // Privacy and agreements
  privacyVersion: {
    version: 'text',
    isUpdateToCloud: 'flag',
    isFirst: 'flag',
    user_id: 'text',
    companyCode: 'text',
  },
  privacyPromise: { isConfirmed: 'flag' },
  agreeProtocol: {
    type: 'text',
    code: 'text',
    sequence: 'text',
    version: 'text',
    name: 'text',
    userid: 'text',
    companycode: 'text',
  },

  // Settings, reminders and single features
  Config: { name: 'text', value: 'text', enable: 'flag', enabled: 'flag' },
  /** Punch reminders: 0 and 1 switch those for on and off duty, 2 and 3 hold their times. */
  Tip: { user_id: 'text', tiptype: 'number', enable: 'flag', toggletime: 'text' },
  DefaultClockType: { companycode: 'text', clockType: 'text' },
  LocalClockType: { companycode: 'text', clockType: 'text' },
  FilterLevel: { level: 'number' },
  bestSignPhone: { name: 'text', num: 'text' },
  Area: { user_id: 'text', name: 'text', initial: 'text', areaCode: 'text' },
  LocalCommon: { groupId: 'text', ModuleList: 'text', loginName: 'text', companyCode: 'text' },
  CustomFunctionSchema: { loginName: 'text', companyCode: 'text', value: 'text' },
  homePageConfig: { id: 'text', flag: 'flag', index: 'number', loginname: 'text', companycode: 'text' },
  pushidinfo: { account: 'text', companycode: 'text', accid: 'text', token: 'secret' },
  TMSNotice: { noticeId: 'text', read: 'flag', data: 'text' },
  /** Searches for projects, and those picked last. Rows of older releases name nobody, and show for nobody. */
  ProjectCode: { code: 'text', recommend: 'flag', companyCode: 'text', user_id: 'text' },
  Form: { name: 'text', form_type: 'text' },
  /** The action log of one day. */
  APPLog: { datecode: 'number', action: 'text' },

  // Punches
  CardRecord: {
    user_id: 'text',
    /** Empty in rows of older releases. */
    companyCode: 'text',
    carddate: 'text',
    cardtime: 'text',
    address: 'text',
    cardtype: 'text',
    devicename: 'text',
    servertime: 'text',
    imagekey: 'text',
    /** The name of a stored photo. */
    clockpicture: 'text',
    upload: 'text',
    offlinedata: 'text',
    offlineresult: 'text',
    offlineresultMsg: 'text',
  },
  ClockLocalInfo: { user_id: 'text', clockDate: 'text', clockTime: 'text' },
  OfflinePunchConfigNew: {
    companyCode: 'text',
    userId: 'text',
    realUserId: 'text',
    uuid: 'text',
    bth_config: 'text',
    gps_config: 'text',
    wifi_config: 'text',
    config: 'text',
  },
} as const satisfies Record<string, Record<string, Kind>>;

export type Kind = 'text' | 'secret' | 'number' | 'flag';
type Value<K extends Kind> = K extends 'number' ? number : K extends 'flag' ? boolean : string;

export type Type = keyof typeof schema;
export type Fields<T extends Type> = { [F in keyof (typeof schema)[T]]: Value<(typeof schema)[T][F] & Kind> };
/** A snapshot: later writes leave it as it was. */
export type Row<T extends Type> = Readonly<Fields<T>>;

/** Sign-on tokens that are kept among the settings. */
const secretSettings = ['OKTAToken'];

export function isSecret(type: Type, field: string, row: Record<string, unknown>): boolean {
  if (type === 'Config') return field === 'value' && secretSettings.includes(String(row.name));
  return (schema[type] as Record<string, Kind>)[field] === 'secret';
}
