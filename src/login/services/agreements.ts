import { settings } from '@/core/config';
import { guid } from '@/core/crypto';
import { signed } from '@/core/crypto/signed';
import { getUTCTime } from '@/core/dates';
import { LocalStore, writeCopy } from '@/core/db';
import { saveCommonAndStoreConfigNew } from '@/core/db/localCaches';
import { getCurrentLanguage } from '@/core/i18n';
import { get, post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { asList, asRecord, texts } from '@/core/read/shapes';
import { type ProtocolItem, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

export interface Agreements {
  appZarnList: ProtocolItem[];
  appStoredList: ProtocolItem[];
}

type Answer = Partial<Agreements> | null | undefined;

const asProtocols = asList(
  asRecord(
    texts(
      'protocolType',
      'protocolName',
      'protocolCode',
      'protocolSequence',
      'protocolVersion',
      'protocolContent',
      'commonProtocol',
    ),
  ),
);
const readAnswer = asRecord({ appZarnList: asProtocols, appStoredList: asProtocols }) as (
  reply: unknown,
) => Answer;

const companyHelper = new CompanyHelper();

/** These tenants' agreements are asked for again whenever the app comes back on screen. */
export const AllCompanyCodesWhichCheckPrivacyWhenActive: readonly string[] = settings.privacyTenants;

/** What this person has accepted on this phone, in that order. */
const acceptedBy = (userid: string, companycode: string) =>
  LocalStore.where('agreeProtocol', { userid, companycode });

/** The tenant's agreements among them, so that they are not asked for again. */
function acceptedHere(userid: string, companycode: string): string {
  const rows = acceptedBy(userid, companycode);
  // The list travels in the address, which has room for so many.
  if (rows.length > 20) return '';
  const own = rows.filter(({ type }) => type !== 'appZarn').map(({ code, version }) => ({ code, version }));
  return own.length > 0 ? JSON.stringify(own) : '';
}

async function fetchAgreements(userId: string, companyCode: string): Promise<Agreements> {
  const answer = await get(
    UrlCatalog.getCommonAndStoreConfigNew({
      userId,
      companyCode,
      language: await getCurrentLanguage(),
      isConfirmCommonForCache: 'Y',
      appStoredListForCache: acceptedHere(userId, companyCode),
    }),
    'getCommonAndStoreConfigNew',
  ).then(readAnswer);
  return { appZarnList: answer?.appZarnList ?? [], appStoredList: answer?.appStoredList ?? [] };
}

/** The lists without the one that was accepted. */
export function withoutAccepted(
  { appZarnList, appStoredList }: Agreements,
  item: Pick<ProtocolItem, 'protocolType' | 'protocolCode'>,
): Agreements {
  return item.protocolType === 'appZarn'
    ? { appZarnList: [], appStoredList }
    : {
        appZarnList,
        appStoredList: appStoredList.filter(({ protocolCode }) => protocolCode !== item.protocolCode),
      };
}

let ahead: { userId: string; companyCode: string; agreements: Promise<Agreements> } | undefined;

/** A login asks while its other requests run; the question that follows it takes this answer. */
export function askForAgreementsAhead(userId: string): void {
  const companyCode = companyHelper.getCompanyCode();
  const agreements = fetchAgreements(userId, companyCode);
  agreements.catch(() => {});
  ahead = { userId, companyCode, agreements };
}

/** The agreements that this person still has to accept; also kept as `companyProtocolConfig`. */
export async function getPrivacyAllConfigNew(userId: string): Promise<Agreements> {
  const companyCode = companyHelper.getCompanyCode();
  const asked = ahead?.userId === userId && ahead.companyCode === companyCode ? ahead.agreements : undefined;
  ahead = undefined;
  const { length } = acceptedBy(userId, companyCode);
  const answer = await (asked ?? fetchAgreements(userId, companyCode));
  // A late answer still lists what the person has accepted meanwhile.
  const agreements = acceptedBy(userId, companyCode)
    .slice(length)
    .reduce(
      (left, { type, code }) => withoutAccepted(left, { protocolType: type, protocolCode: code }),
      answer,
    );
  // Somebody else may have signed in meanwhile, or the same person at another company.
  if (session.loginResponseData?.UserID === userId && companyHelper.getCompanyCode() === companyCode) {
    session.companyProtocolConfig = agreements;
  }
  saveCommonAndStoreConfigNew(companyCode, userId, agreements);
  return agreements;
}

function keepCommon(answer: Answer): Answer {
  // Whoever has signed in has a list of their own, of what is left to accept.
  if (answer && !session.loginResponseData) {
    session.companyProtocolConfig = {
      appStoredList: [],
      ...session.companyProtocolConfig,
      appZarnList: answer.appZarnList ?? [],
    };
  }
  return answer;
}

/** The app's own agreement, before anybody has signed in. */
export async function getCommonStartPrivacy(): Promise<Answer> {
  const query = await signed({ randomUid: guid(), language: await getCurrentLanguage() }, getUTCTime());
  return keepCommon(readAnswer(await get(UrlCatalog.getCommonStartPrivacy(query))));
}

/** The app's own agreement in its present version. */
export async function getCommonPrivacy(): Promise<Answer> {
  if (companyHelper.getCompanyCode().toLowerCase() === 'tulvex') return getCommonStartPrivacy();
  return keepCommon(readAnswer(await get(UrlCatalog.getCommonPrivacy(await getCurrentLanguage()))));
}

const answerOf = (userId: string, item: ProtocolItem, isAccept: boolean) => ({
  userId,
  protocolType: item.protocolType,
  protocolName: item.protocolName,
  protocolCode: item.protocolCode,
  protocolSequence: item.protocolSequence,
  protocolVersion: item.protocolVersion,
  isAccept,
});

/** True: accepted and recorded. False: the back end couldn't record it, and the login may go on without. */
export async function userApprove_new(
  userId: string,
  loginName: string,
  item: ProtocolItem,
): Promise<boolean> {
  try {
    // The user centre knows agreements by their codes; the mobile back end keeps the one that has none.
    if (item.protocolContent && !item.protocolCode && item.protocolType !== 'appZarn') {
      const body = { companyCode: companyHelper.getCompanyCode(), loginName };
      await post(UrlCatalog.agreePrivacyAgreement(), body, 'agreePrivacyAgreement');
    } else await post(UrlCatalog.userPrivacyProtocol(), answerOf(userId, item, true), 'userPrivacyProtocol');
  } catch (error) {
    if (error instanceof RequestError && error.useCache) return false;
    throw error;
  }
  writeCopy((tx) =>
    tx.create('agreeProtocol', {
      type: item.protocolType,
      code: item.protocolCode,
      sequence: item.protocolSequence,
      version: item.protocolVersion,
      name: item.protocolName,
      userid: userId,
      companycode: companyHelper.getCompanyCode(),
    }),
  );
  return true;
}

/** The refusal is on record; the agreement is asked for again next time. */
export function userApprove_refuse(userId: string, item: ProtocolItem): void {
  post(UrlCatalog.userPrivacyProtocol(), answerOf(userId, item, false), 'userPrivacyProtocol').catch(
    () => {},
  );
}
