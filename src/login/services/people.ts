import { AppConfig } from '@/core/config';
import { decrypt } from '@/core/crypto';
import { signed } from '@/core/crypto/signed';
import { LocalStore, setConfig, writeCopy } from '@/core/db';
import { saveUserInfoDESLogin } from '@/core/db/localCaches';
import { getCurrentLanguage, type LanguageCode, LanguageConfig } from '@/core/i18n';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { asList, asRecord, texts } from '@/core/read/shapes';
import { type LoginResponse, session, type UserInfo } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { readEmployee } from './readReplies';

/** What the user centre knows of an account. */
export interface UserCentreRecord {
  email?: string;
  mobile?: string;
  properties?: { key?: string; value?: string }[];
}

const asUserCentreRecord = asRecord({
  ...texts('email', 'mobile'),
  properties: asList(asRecord(texts('key', 'value'))),
});

const companyHelper = new CompanyHelper();

const property = (record: UserCentreRecord | undefined, name: string) =>
  record?.properties?.find(({ key }) => key === name)?.value;

/** The calling code of the account's phone, with its "+". */
export function areaCodeOf(record: UserCentreRecord | undefined): string {
  const code = property(record, 'areaCode') || '+86';
  return code.includes('+') ? code : `+${code}`;
}

/** What the user centre would know of the person, as the employee's record has it. */
export const contactOf = ({ phoneNumber, email, areaCode }: UserInfo): UserCentreRecord => ({
  mobile: phoneNumber?.trim(),
  email,
  properties: [{ key: 'areaCode', value: areaCode }],
});

/** Whoever has chosen a language elsewhere finds it here as well. */
function takePreferredLanguage(record: UserCentreRecord): void {
  const code = property(record, 'appLanguage') as LanguageCode;
  const value = String(LanguageConfig.languages.indexOf(code) + 1);
  if (value === '0') return;
  AppConfig.appLanguage = code;
  writeCopy(() => setConfig('language', { value }));
}

type Account = { tenant: string; userName: string };

/** Anybody's record, undefined for people without one. It changes nothing on the phone. */
export async function readUserCentre(account: Account): Promise<UserCentreRecord | undefined> {
  const cipher = await post<string>(UrlCatalog.getUserInfoDESLoginPOST(), account, 'getUserInfoDESLogin');
  const text = cipher && (await decrypt(cipher));
  return text ? (asUserCentreRecord(JSON.parse(text)) ?? {}) : undefined;
}

export async function userInfoDESloginFromServer(account: Account): Promise<UserCentreRecord> {
  const login = session.loginResponseData;
  const record = (await readUserCentre(account)) ?? {};
  saveUserInfoDESLogin(account.tenant, account.userName, record);
  if (login === session.loginResponseData) takePreferredLanguage(record);
  return record;
}

/** Puts a record that came after the login into the session. */
export function takeContact(
  record: UserCentreRecord,
  reply: LoginResponse | undefined,
  userName: string,
): void {
  if (!reply?.userInfo || reply !== session.loginResponseData || reply.LoginName !== userName) return;
  Object.assign(reply.userInfo, { email: record.email ?? '', phoneNumber: record.mobile ?? '' });
  reply.areaCode = areaCodeOf(record);
  session.tempPhone = record.mobile ?? '';
  session.userEmail = record.email ?? '';
}

/** The same once the screens have what the login gave them. */
function applyLater(record: UserCentreRecord, userName: string): void {
  const reply = session.loginResponseData;
  setTimeout(() => takeContact(record, reply, userName), 500);
}

/** Answers from the phone's copy when there is one, and brings that up to date. */
export async function UserInfoDESLoginWithCache(account: Account): Promise<UserCentreRecord> {
  const fresh = userInfoDESloginFromServer(account);
  const row = LocalStore.first('UserInfoDESLogin', {
    companyCode: account.tenant,
    userName: account.userName,
  });
  if (!row?.data) return fresh;
  fresh.then((record) => applyLater(record, account.userName)).catch(() => {});
  return JSON.parse(row.data);
}

/** The person as an employee. Of another tenant with its code, and with `there`, which sends the request to it. */
export async function getApppunchUserInfoDES(
  loginName: string,
  companyCode = companyHelper.getCompanyCode(),
  there = (send: () => Promise<string>) => send(),
): Promise<UserInfo> {
  const [language, fields] = await Promise.all([
    getCurrentLanguage(),
    signed({ loginName, appVersion: AppConfig.appVersion, companyCode }),
  ]);
  const body = { ...fields, language };
  const cipher = await there(() => post<string>(UrlCatalog.getApppunchUserInfoDES(), body));
  return readEmployee(JSON.parse(await decrypt(cipher)));
}

let running: { login: unknown; employee: Promise<UserInfo> } | undefined;

/** The signed-in person's own record. Joins a running request: the login and the home page both want it. */
export function getOwnEmployee(loginName: string): Promise<UserInfo> {
  const login = session.loginResponseData;
  if (running && running.login === login) return running.employee;
  const employee = getApppunchUserInfoDES(loginName).finally(() => {
    if (running?.employee === employee) running = undefined;
  });
  running = { login, employee };
  return employee;
}
