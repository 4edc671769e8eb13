/*
 * Holds the tenants of the sandbox and turns one of them into what a phone is told. findTenant
 * gets a tenant by its code; loginModes, punchTypesOf and configurationOf then fill in the usual
 * value wherever the record is silent. configurationOf builds the usual configuration first, with
 * parts that depend on the generation, the origin and a requested update, and lays the tenant's
 * `differs` over it last, so that a tenant's own value wins. The records are shared by all callers
 * and are only read here.
 */
import { serviceAddresses, webOrigin } from './addresses';
import { forcedUpdate, type UpdateRule } from './releases';
import type { Text } from './text';

/**
 * Section name first, then member name. The values are unknown to the compiler, so a misspelt
 * section or member raises no error: it lands in the configuration as an extra one, and the usual
 * value stays in force.
 */
type Sections = Record<string, Record<string, unknown>>;

/**
 * Only code, name, about and generation are required; a field that is left out means the usual
 * behaviour. Left out and empty are not the same: `pages: []` still gives the address of the web
 * pages, while no `pages` gives none.
 */
export interface Tenant {
  /**
   * Must be in lower case, because findTenant lowers what it is asked for before it looks, and
   * unique, because the lookup keeps one tenant for each code.
   */
  code: string;
  name: Text;
  about: string;
  /** The back end's generation, "0" to "4". */
  generation: string;
  /** What differs from the demonstration tenant, by section of the configuration. */
  differs?: Sections;
  /**
   * Laid over the defaults in the function of the same name, member by member, so only the
   * differing ones are listed. A list such as thirdUrls replaces the default list as a whole.
   */
  loginModes?: Record<string, unknown>;
  /** Features that open as web pages, by the names of their options. */
  pages?: string[];
  /** How people may punch. */
  punchTypes?: string[];
  /** Offered beside Chinese and English. */
  languages?: { code: string; name: string }[];
  /** Other companies that the same people may switch to. */
  sisters?: string[];
  /** `BackGroundVersion`; "Y1" unless given. */
  backEnd?: string;
  /** Everybody's `EmployeeTypeId`. */
  employeeType?: string;
  /** The system parameters that differ from the usual ones. */
  parameters?: Record<string, unknown>;
  /** Everybody works at night. */
  worksAtNight?: true;
  /** Whoever appeals an exception has no reasons to choose from. */
  listsNoReasons?: true;
  /** Modules that run in a client's variant: its number by module code. */
  versions?: Record<string, number>;
  /** The modules of the mobile platform whose pages name whoever looks at them, and what they say. */
  watermark?: { scope: string; display: string };
}

/**
 * Seven tenants share this one object, the demonstration company and its variants by generation or
 * way of punching, so a new name here shows in all of them.
 */
const market: Text = { en: 'Marigold Market', zh: '金盏花超市' };

/**
 * Belongs into originConfig. It stands there alone for `sandbox` and is spread beside other
 * members for `sandbox4` and `client`.
 */
const taskLevels = { taskLevelWorkflow: { configEnable: true } };

/**
 * This list takes the place of the usual one and is not joined to it, so the leave form, which the
 * usual list already has, must be named again. The opposite case is an empty workflowForm, which
 * leaves no form on the new workflow.
 */
const allOnNewWorkflow = {
  workflowForm: [
    'PROCESSLEAVEFORM',
    'PROCESSOVERTIMEFORM',
    'ExceptionHandlingprocess',
    'PROCESSCANCELFORM',
  ].map((FormType) => ({ FormType, IsUseNewWorkflow: true })),
};

/** On the older workflow, with controllers of its own. */
const ownControllers = (prefix: string) => ({
  verEight: { workflowForm: [] },
  originConfig: { apiPrefix: { configValue: prefix } },
});

/** The mobile platform lists the features. It leads to the older screens of the forms and the approvals. */
const onPlatform = { standardConfig: { useMobilePlatform: { configEnable: true } } };

/** Exceptions may be settled by leave, on the company's own form. */
const settlesByLeave = { verNine: { isShowLeaveAndBusiness: true } };

/**
 * The entries come out in the order written here, and configurationOf puts them after Chinese and
 * English. The name is each language's own. The code must be matched exactly as it stands: Arabic
 * has no region part, unlike the others.
 */
export const otherLanguages = Object.entries({
  'KO-KR': '한국어',
  'JA-JP': '日本語',
  'FR-FR': 'Français',
  'DE-DE': 'Deutsch',
  'TH-TH': 'ไทย',
  'ZH-HK': '繁體中文（香港）',
  'VI-VN': 'Tiếng Việt',
  'ZH-TW': '繁體中文（台灣）',
  Arabic: 'العربية',
}).map(([code, name]) => ({ code, name }));

/**
 * Helpers such as onPlatform and ownControllers are spread into `differs` by whole sections, and a
 * later section of the same name replaces an earlier one entirely. For `brevik` this works because
 * ownControllers fills verEight and originConfig, settlesByLeave verNine and onPlatform
 * standardConfig. An originConfig written after ownControllers would lose the apiPrefix, so such
 * members have to be merged by hand within one section.
 */
const list: Tenant[] = [
  {
    code: 'sandbox',
    name: market,
    about: 'the demonstration company',
    languages: otherLanguages,
    generation: '3',
    differs: { originConfig: taskLevels },
  },
  { code: 'sandbox0', name: market, about: 'back end of generation 0', generation: '0' },
  {
    code: 'sandbox1',
    name: market,
    about: 'back end of generation 1',
    generation: '1',
    differs: { verEight: allOnNewWorkflow },
  },
  {
    code: 'sandbox2',
    name: market,
    about: 'back end of generation 2',
    generation: '2',
    differs: { verEight: { workflowForm: [] } },
  },
  {
    code: 'sandbox4',
    name: market,
    about: 'back end of generation 4',
    parameters: { IsUseReplaceClass: 1 },
    generation: '4',
    differs: {
      verEight: allOnNewWorkflow,
      verNine: { isShowLeaveAndBusiness: true, isShowCardDataOnCalendar: '3' },
      originConfig: { ...taskLevels, exceptionAppealDateChoose: { configEnable: true } },
    },
  },
  {
    code: 'codes',
    name: market,
    about: 'back end of generation 2; punches by QR code only',
    generation: '2',
    punchTypes: ['APP_QR'],
  },
  {
    code: 'beacons',
    name: market,
    about: 'back end of generation 2; people punch by beacon, or by position',
    generation: '2',
    punchTypes: ['APP_BHT', 'APP_GPS'],
  },
  {
    code: 'platform',
    name: { en: 'Juniper Hotels', zh: '杜松酒店' },
    about: 'features, badges and watermarks come from the mobile platform; punches also by beacon',
    generation: '3',
    punchTypes: ['APP_BHT', 'APP_GPS'],
    watermark: { scope: '5', display: '0' },
    // Everybody needs a phone number here.
    differs: {
      ...onPlatform,
      verEight: { showSingleLogin: 0 },
    },
  },
  {
    code: 'signon',
    name: { en: 'Copperfield Logistics', zh: '铜田物流' },
    about: 'single sign-on first, password as well',
    generation: '3',
    loginModes: {
      thirdMode: 'Y',
      thirdModeApp: 'Y',
      loginPriority: 'Third',
      thirdUrls: [
        { loginUrl: 'page', displayName: 'Copperfield ID', appExternalBrowser: false },
        {
          loginUrl: 'page?browser=1',
          displayName: 'Copperfield ID in the browser',
          appExternalBrowser: true,
        },
      ],
    },
  },
  {
    code: 'pages',
    name: { en: 'Saffron Bakeries', zh: '藏红花烘焙' },
    about: 'home, leave, my forms and a feature of its own are web pages',
    generation: '3',
    pages: ['homePageDetails', 'leaveApplication', 'myFormEntry'],
    differs: { verNine: { showZarnPay: true } },
  },
  {
    code: 'quellin',
    name: { en: 'Quellin', zh: 'Quellin' },
    about: 'signs in on a page of its own, from the start',
    generation: '3',
  },
  {
    code: 'rudovovideva',
    name: { en: 'Corvanta', zh: 'Corvanta' },
    about: 'signs in on a page of its own, once the name is typed',
    generation: '3',
  },
  {
    code: 'north',
    name: { en: 'Larkspur North', zh: '云雀北区' },
    about: 'new permissions; the same people may switch to "south"',
    generation: '3',
    differs: { verNine: { whetherUseNewPermissions: true } },
    sisters: ['south'],
  },
  {
    code: 'south',
    name: { en: 'Larkspur South', zh: '云雀南区' },
    about: 'new permissions; the same people may switch to "north"',
    generation: '3',
    differs: {
      verNine: { whetherUseNewPermissions: true },
      color: { actionBarBg: '#1F5FBF', btnBg: '#1F5FBF', btnBgClick: '#184C99' },
    },
    sisters: ['north'],
  },
  {
    code: 'twofactor',
    name: { en: 'Granite Bank', zh: '磐石银行' },
    about:
      'a password login needs a code by SMS as well, and only the newest login stays valid; strict with faces',
    generation: '3',
    differs: {
      standardConfig: { useLivenessRecognition: { configEnable: true } },
      verNine: { verifyFaceLimitPunch: true },
      originConfig: {
        faceLandmarker: { configEnable: true },
        singleSignLoginEnable: { configEnable: true },
        singleSignLoginCheckJob: { configValue: '15' },
      },
    },
    loginModes: { twoFactorValidation: 'Y' },
  },
  {
    code: 'email',
    name: { en: 'Heron Publishing', zh: '苍鹭出版' },
    about: 'codes for a new password also come by e-mail, and people may add an address themselves',
    generation: '3',
    differs: {
      originConfig: {
        emailResetPassword: { configEnable: true },
        isAllowedUpdateBindEmail: { configEnable: true },
      },
    },
  },
  {
    code: 'emailonly',
    name: { en: 'Wren Studios', zh: '鹪鹩工作室' },
    about: 'codes for a new password only come by e-mail; writes the day first',
    generation: '3',
    differs: {
      config: { dateConfig: { dateMode: 'DD/MM/YYYY', dateHourMinuteMode: 'DD/MM/YYYY HH:mm' } },
      originConfig: { emailResetPassword: { configEnable: true }, smsResetPassword: { configEnable: false } },
    },
  },
  {
    code: 'discreet',
    name: { en: 'Slate Security', zh: '青石安保' },
    about:
      'no codes for passwords, no help page, no feedback, and little about the person; night shifts, and a limit on overtime',
    generation: '3',
    worksAtNight: true,
    listsNoReasons: true,
    parameters: { IsUseOTCheckLimit: '1' },
    differs: {
      verNine: { feedback: false, showDepartmentInfo: false, showBindPhoneNum: false },
      originConfig: {
        smsResetPassword: { configEnable: false },
        appHelpAndFeedback: { configEnable: false },
        isEnableShowGenderInfo: { configEnable: false },
        isEnableShowBirthInfo: { configEnable: false },
      },
    },
  },
  {
    code: 'arabic',
    name: { en: 'Date Palm Foods', zh: '枣椰食品' },
    about: 'offers Arabic, right to left',
    generation: '3',
    languages: [{ code: 'Arabic', name: 'العربية' }],
  },
  {
    code: 'lorvanetw',
    name: { en: 'Lorvane', zh: 'Lorvane' },
    about: 'has a time card in a system of its own',
    generation: '3',
  },
  {
    code: 'wallet',
    name: { en: 'Tamarind Staffing', zh: '罗望子人力' },
    about: 'its work tab leads to the wallets and the e-signature; pays by WeChat, and to relatives',
    generation: '3',
    pages: [],
    differs: {
      ...onPlatform,
      verNine: { showWeChatPay: true, signatureDetails: 'S1' },
      originConfig: { useZarnIntegration: { configEnable: true } },
    },
  },
  {
    code: 'cfca',
    name: { en: 'Tamarind Finance', zh: '罗望子金融' },
    about: 'the same screens, with the certificate flow of the e-signature',
    generation: '3',
    pages: [],
    differs: {
      ...onPlatform,
      originConfig: { electronicSignatureCFCA: { configEnable: true } },
    },
  },
  {
    code: 'client',
    name: { en: 'Quince Trading', zh: '榅桲商贸' },
    about:
      'has e-forms of its own, in the newer layout; every form runs on the older workflow, by task levels',
    generation: '3',
    differs: {
      verEight: { workflowForm: [] },
      originConfig: { ...taskLevels, useJavaAttendance: { configEnable: true } },
    },
  },
  {
    code: 'vornel',
    name: { en: 'Vornel', zh: 'Vornel' },
    about: 'has a leave form of its own, in hours',
    generation: '3',
    versions: { S010030: 2, S010040: 2, S010080: 2 },
    parameters: { IsNeedMealType: '1' },
    differs: { ...ownControllers('_Vornel'), ...settlesByLeave },
  },
  {
    code: 'brevik',
    name: { en: 'Brevik', zh: 'Brevik' },
    about: 'has a leave form of its own, by date and time',
    generation: '3',
    versions: { S010080: 3, S010030: 3 },
    differs: { ...ownControllers('_Custom'), ...settlesByLeave, ...onPlatform },
  },
  {
    code: 'tarvo',
    name: { en: 'Tarvo', zh: 'Tarvo' },
    about: 'has a leave form of its own, without a remark',
    generation: '3',
    versions: { S010080: 4, S010030: 4 },
    differs: { ...ownControllers('_Custom'), ...settlesByLeave },
  },
  {
    code: 'learning',
    name: { en: 'Linden School', zh: '椴树学校' },
    about: 'teachers split their leave into class and office hours; leave accrues',
    generation: '3',
    employeeType: '16_0',
    differs: { ...onPlatform, verSeven: { isUsedAccrual: true }, verEight: { workflowForm: [] } },
  },
  {
    code: 'flexible',
    name: { en: 'Alder Workshops', zh: '桤木工坊' },
    about: 'an older leave service, with flexible time in place of repetition; one photo for each form',
    generation: '2',
    backEnd: 'N1',
    parameters: { LeaveAttachmentAmount: '1', SupportType: 'N', SupportHours: 'N', IsShowHalfShiftTime: 0 },
    differs: { ...ownControllers('_Custom'), ...onPlatform },
  },
  {
    code: 'tamsel',
    name: { en: 'KelDor', zh: 'KelDor' },
    about: 'a revocation has one period and an approval list; its photos travel with the form',
    generation: '3',
    differs: { verEight: { workflowForm: [] } },
  },
];

/**
 * Built once on loading. If two tenants had the same code, the later one in the list would be
 * found, though both would still appear in `tenants`.
 */
const byCode = new Map(list.map((tenant) => [tenant.code, tenant]));

/**
 * Only the array is read-only to the compiler. Its tenants are the same objects that findTenant
 * returns, so a change to one would be seen through both.
 */
export const tenants: readonly Tenant[] = list;
/**
 * Takes whatever a request holds. `SANDBOX` finds `sandbox`; null and undefined become an empty
 * text, which no tenant has as its code, and give undefined like any unknown code. Callers have to
 * deal with that result.
 */
export const findTenant = (code: unknown) => byCode.get(String(code ?? '').toLowerCase());

/**
 * The defaults offer password and mobile login without a third party or a second factor. The
 * tenant's members come last and so win: `signon` turns thirdMode to Y and puts Third first, yet
 * keeps commonMode at Y, so the password still works beside it. `twofactor` changes a single
 * member.
 */
export const loginModes = (tenant: Tenant) => ({
  commonMode: 'Y',
  mobileMode: 'Y',
  mobileModeApp: 'Y',
  thirdMode: 'N',
  thirdModeApp: 'N',
  twoFactorValidation: 'N',
  loginPriority: 'Common',
  thirdUrls: [],
  ...tenant.loginModes,
});

/** Generations 2 and 4 have a punch protocol of their own. */
export const isOlder = ({ generation }: Tenant) => ['2', '4'].includes(generation);

/** Their one setting for punches outside the range: taken with a reason. */
export const LOCATION_LIMIT = '2';

/**
 * The four usual ways apply only if the tenant has no list at all. A list replaces them
 * completely, as for `codes`, which is left with APP_QR alone, and an empty list would leave no
 * way to punch.
 */
export const punchTypesOf = ({ punchTypes }: Tenant) =>
  punchTypes ?? ['APP_GPS', 'APP_QR', 'APP_Wifi', 'APP_BHT'];

/**
 * The closing slash matters, because configurationOf appends routes such as `#/wallet` directly to
 * the result.
 */
export const webPagesAt = (origin: string) => `${webOrigin(origin)}/h5/`;

/** The tenant's mobile configuration, as the app keeps it. */
export function configurationOf(
  tenant: Tenant,
  origin: string,
  update?: UpdateRule,
): Record<string, unknown> {
  // A new object on each call, since the origin and the update rule may differ. Spreading false or
  // undefined adds nothing, so a conditional member is absent rather than false: generation 3 has
  // no showFieldwork, and without `update` there is no forceUpdateConfig. The versions of `brevik`
  // become one entry for each module, such as S010080 with companyCode 3. For the tenant `pages`,
  // each name in its `pages` becomes an option with configValue 2 beside h5ApiAddress.
  const standard: Record<string, unknown> = {
    appVersion: '26.6.3',
    businessSystemVersion: tenant.generation,
    serviceAddresses: serviceAddresses(origin),
    attendance: punchTypesOf(tenant),
    punchTime: 10,
    showJobInfo: 1,
    ...(isOlder(tenant) && { showFieldwork: true }),
    checkInSummary: ['C010020', 'C010030', 'C010040'],
    version: Object.entries(tenant.versions ?? {}).map(([moduleCode, companyCode]) => ({
      moduleCode,
      companyCode,
    })),
    color: {},
    description: tenant.name.en,
    showUploadHeadPhoto: true,
    config: {
      showPwd: true,
      showScanLogin: true,
      showFingerPrint: true,
      telConfig: { telphoneNumber: '400 555 0100', showCustomerService: 1 },
    },
    language: [
      { code: 'ZH-CN', name: '简体中文' },
      { code: 'EN-US', name: 'English' },
      ...(tenant.languages ?? []),
    ],
    verSix: { attendanceTermOfValidity: 60 },
    verSeven: {
      showAppNewHomePage: true,
      isUsedAccrual: false,
      isUseNewCalculate: false,
      showPunchLogEntry: true,
      ...(isOlder(tenant) && { mobileLocationLimitFlag: LOCATION_LIMIT }),
      mobileEmployeeBindingPhoneFlag: true,
      mobileInformationChangePromptFlag: false,
      mobileInformationChangeFlag: true,
    },
    verEight: {
      showHelpCenter: true,
      showSingleLogin: 1,
      attendanceCycle: 1,
      spmUrl: `${webOrigin(origin)}/performance`,
      workflowForm: [{ FormType: 'PROCESSLEAVEFORM', IsUseNewWorkflow: true }],
    },
    verNine: {
      showNewConfigVersion: '1',
      whetherUseNewPermissions: false,
      rootCheck: false,
      feedback: true,
      appSharingFunction: true,
      workRemind: true,
      beautySwitch: true,
      employeeDefaultPunchType: true,
      whetherUserCompanyDefaultPunchType: true,
      showBindPhoneNum: true,
      showDepartmentInfo: true,
      isShowPrivacy: true,
      vacationQuota: true,
      checkEmployeesOvertime: 1,
      salaryCurrencyType: 'CNY',
      timeOnPunchButton: true,
      isEnterFaces: true,
      autoFaceRecognition: true,
      cardChanging: true,
      enableCalendarView: true,
      isShowAttendanceConfirmButton: true,
      isShowCardDataOnCalendar: '2',
      scheduleConfirmSwitch: true,
      annualReportSwitch: true,
      totalNumOfSubmit: 50,
      singleNumOfSubmit: '10',
      ...(update && { forceUpdateConfig: forcedUpdate(update, `${origin}/store/`) }),
    },
    originConfig: {
      performanceManagerAddress: { configValue: `${webOrigin(origin)}/performance` },
      enableCommonPrivacy: { configEnable: false },
      singleSignLoginEnable: { configEnable: false },
      isEnableHeadPictureInfo: { configEnable: true },
      isEnableShowGenderInfo: { configEnable: true },
      isEnableShowBirthInfo: { configEnable: true },
      isEnableShowEmpIdInfo: { configEnable: true },
      isEnableShowCompanyInfo: { configEnable: true },
      ...(tenant.code === 'pages' && {
        trvmHomePageAddress: { configEnable: true, configValue: `${webPagesAt(origin)}#/wallet` },
        trvmListAddress: { configEnable: true, configValue: `${webPagesAt(origin)}#/wallet-messages` },
      }),
      showRecordNum: { configEnable: true },
      isDisplayActualAddress: { configEnable: true },
      isDisplayTimeOnPunchTips: { configEnable: true },
      isDisplayTimeOnPunchRecord: { configEnable: true },
      isDisplayTimeOnOutsidePunchPage: { configEnable: true },
    },
    standardConfig: {
      useMobilePlatform: { configEnable: false },
      h5ApiAddress: { configValue: tenant.pages ? webPagesAt(origin) : '' },
      ...Object.fromEntries((tenant.pages ?? []).map((name) => [name, { configValue: '2' }])),
    },
  };
  // Has to come after the usual configuration is complete, including the parts that depend on the
  // generation, or the usual values would overwrite the tenant's. A tenant without `differs`
  // passes through unchanged.
  for (const [section, members] of Object.entries(tenant.differs ?? {})) {
    // Merges one level deep. With onPlatform, useMobilePlatform is replaced and h5ApiAddress
    // beside it stays; `workflowForm: []` empties that list but leaves attendanceCycle alone.
    // Whatever lies deeper is replaced whole, so a nested object in `differs` has to be written in
    // full. A section that the usual configuration lacks is simply added.
    standard[section] = { ...(standard[section] as object), ...members };
  }
  // The sections are new objects, but the values taken from `differs` and the entries of
  // `languages` are the tenant's own. Changing them in the result would change the tenant for
  // every later call, so copy them before editing.
  return standard;
}
