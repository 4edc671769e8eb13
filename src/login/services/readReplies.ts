/*
 * Turns raw back-end replies into the typed records the rest of the app works with. Shapes built
 * from small converters name the fields that need a certain type, and a reader then adds what a
 * shape can't express, such as a fallback or a check across fields. The readers differ on a reply
 * that is no record: an employee becomes an empty record, login modes become undefined, and a
 * login or a configuration throws.
 */
import { isRecord, readRows, readText, type Wire } from '@/core/read';
import { asFigure, asFlag, asList, asNumber, asRecord, asTable, asText, texts } from '@/core/read/shapes';
import type { CompanyResponse, LoginModes, LoginResponse, UserInfo } from '@/core/session';
import { isAccepted } from './afterLogin';

/** The record with these fields as texts; those that hold nothing are left out. All other fields pass. */
function withTexts(value: unknown, names: readonly string[]): Wire {
  return asRecord(texts(...names))(value) ?? {};
}

export const readEmployee = (reply: unknown): UserInfo =>
  withTexts(reply, [
    'LoginName',
    'EmpID',
    'EmpName',
    'EnglishName',
    'phoneNumber',
    'areaCode',
    'email',
    'HeadImgUrl',
    'Position',
    'DeptName',
    'Gender',
    'BirthDay',
    'CardNum',
  ]);

/**
 * Back ends write the same thing in several ways. `IsValid` may come as true, 1 or "true", and
 * `IsPWDFirstChange` as "1", so both are converted before `isAccepted` and `afterLogin` look at
 * them.
 */
const asLogin = asRecord({
  ...texts(
    'SessionId',
    'UserID',
    'PersonID',
    'LoginName',
    'PlatForm',
    'BackGroundVersion',
    'refreshToken',
    'Uuid',
    'EmployeeTypeId',
    'areaCode',
  ),
  IsValid: asFlag,
  IsPWDFirstChange: asNumber,
  // `readEmployee` would make an empty record of a null, and a check for the presence of
  // `userInfo` would then pass. Anything but a record therefore becomes undefined.
  userInfo: (value) => (isRecord(value) ? readEmployee(value) : undefined),
  SysParaInfo: asRecord({}),
});

/** `loginName` is the one that was sent: some back ends don't repeat it. */
export function readLogin(reply: unknown, loginName: string): LoginResponse {
  const fields = asLogin(reply);
  if (!fields) throw new Error('not a login');
  // An empty name has to give way as well as a missing one, hence `||`. `takeContact` later
  // compares this name with the one it was asked for.
  const login = { ...fields, LoginName: fields.LoginName || loginName } as LoginResponse;
  // The tabs would open, and nothing on them could be loaded.
  if (isAccepted(login) && !login.SessionId) throw new Error('a login without a session');
  // A refused login gets here even without a `SessionId`, so callers still have to look at whether
  // it was accepted.
  return login;
}

/** Undefined for what tells nothing about the modes. */
export function readLoginModes(reply: unknown): LoginModes | undefined {
  if (!isRecord(reply)) return undefined;
  // A mode that is null is left out here, so the fallback further down treats it like one that was
  // never sent.
  const modes: LoginModes = withTexts(reply, [
    'commonMode',
    'mobileMode',
    'mobileModeApp',
    'thirdMode',
    'thirdModeApp',
    'loginPriority',
    'twoFactorValidation',
  ]);
  // `withTexts` has let the raw list through, so it is replaced here. A reply without the field
  // keeps none, and an entry without a `loginUrl` yields no row.
  if ('thirdUrls' in reply) {
    modes.thirdUrls = readRows(reply.thirdUrls, (row) =>
      row.has('loginUrl')
        ? { ...row.wire, loginUrl: row.text('loginUrl'), displayName: row.text('displayName') }
        : undefined,
    );
  }
  // Unless passwords were ruled out, they are the way in where no other is named.
  if (!modes.commonMode && modes.mobileMode !== 'Y' && modes.thirdMode !== 'Y') modes.commonMode = 'Y';
  // With only `mobileMode` "N" the result has `commonMode` "Y"; a `commonMode` of "N" is not empty
  // and stays "N".
  return modes;
}

const asEntries = asTable(asRecord(texts('configKey', 'configName', 'configValue')));
const asRule = asRecord(texts('latestVertion', 'delayUpdateTime', 'jumpDownloadLink'));
const asNotes = asList(asRecord(texts('code', 'desc')));
/**
 * Exactly two numbers or nothing: [1, 2] passes, while [1] and [1, 2, 3] give undefined.
 */
const asMonths = (value: unknown) =>
  asList(asNumber)(value)?.length === 2 ? asList(asNumber)(value) : undefined;

/** Switches pass as they are: whatever stands in one can only be taken for on or off. */
const asConfiguration = asRecord({
  ...texts(
    'description',
    'appVersion',
    'url',
    'fullscreenFirstImgUrl',
    'fullscreenSecondImgUrl',
    'businessSystemVersion',
  ),
  attendance: asList(asText),
  checkInSummary: asList(asText),
  punchTime: asFigure,
  appPunchRecord: asRecord({ refreshPeriod: asFigure, refreshType: asText }),
  version: asList(asRecord({ moduleCode: asText })),
  language: asList((row) =>
    isRecord(row) && readText(row.code) ? asRecord(texts('code', 'name'))(row) : undefined,
  ),
  color: asTable((color) => (typeof color === 'string' ? color : undefined)),
  config: asRecord({
    telConfig: asRecord({ telphoneNumber: asText }),
    dateConfig: asRecord(texts('dateMode', 'dateHourMinuteMode', 'hourMinuteMode')),
  }),
  h5Config: asRecord({}),
  verSix: asRecord({ attendanceTermOfValidity: asFigure, companyUUIDCode: asText }),
  verSeven: asRecord({}),
  verEight: asRecord({}),
  verNine: asRecord({
    ...texts(
      'salaryAddress',
      'salaryCurrencyType',
      'showNewConfigVersion',
      'iconCode',
      'newDefaultPunchType',
    ),
    ...texts('privacyChineseContent', 'privacyEnglishContent'),
    forceUpdateConfig: asRecord({
      iOSConfig: asRule,
      androidConfig: asRule,
      nowUpdateLists: asNotes,
      delayUpdateLists: asNotes,
    }),
    interfaceDelayInfo: asRecord({
      interfaceList: asList(asRecord({ interfaceParam: asText })),
      delayedTime: asText,
    }),
    scheduleCalendarInfo: asMonths,
    recordCalendarInfo: asMonths,
  }),
  originConfig: asEntries,
  standardConfig: asEntries,
  serviceAddresses: asTable(asText),
});

export function readConfiguration(reply: unknown): CompanyResponse {
  if (!isRecord(reply)) throw new Error('not a configuration');
  const configuration: Record<string, unknown> = { ...asConfiguration(reply) };
  const { verEight } = reply;
  // Done only when the reply names the forms, so that an absent list stays absent instead of
  // turning into an empty one.
  if (isRecord(verEight) && 'workflowForm' in verEight) {
    const workflowForm = readRows(verEight.workflowForm, (row) => ({
      ...row.wire,
      FormType: row.text('FormType'),
      IsUseNewWorkflow: row.flag('IsUseNewWorkflow'),
    }));
    // Spreads the raw `verEight`, which loses nothing as long as its shape above converts no
    // fields. A conversion added there would be overwritten here whenever forms are present.
    configuration.verEight = { ...verEight, workflowForm };
  }
  return configuration;
}
