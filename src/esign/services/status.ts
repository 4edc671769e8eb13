import { isCFCA } from '@/core/common';
import { decrypt } from '@/core/crypto';
import { getCurrentLanguage, t } from '@/core/i18n';
import { get, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';

/** What the e-signature service has on record; empty texts for somebody it doesn't know. */
export interface VerifyStatus {
  personId: string;
  name: string;
  identity: string;
  /** Only with the certificate flow. */
  account: string;
  mobile: string;
  bankCard: string;
  bankCardPhoneNum: string;
}

function readStatus(wire: unknown): VerifyStatus {
  const record = fieldsOf(wire);
  return {
    personId: record.text('personId'),
    name: record.text('name'),
    identity: record.text('identity'),
    account: record.text('account'),
    mobile: record.text('mobile'),
    bankCard: record.text('bankCard'),
    bankCardPhoneNum: record.text('bankCardPhoneNum'),
  };
}

async function opened(cipher: string | null | undefined): Promise<unknown> {
  try {
    return JSON.parse((cipher && (await decrypt(cipher))) || '{}');
  } catch {
    throw new RequestError({ text: t('mobile.module.network.common.error') });
  }
}

const ownId = () => String(session.loginResponseData?.PersonID ?? '');
const isOwn = ({ personId }: VerifyStatus) => personId !== '' && personId === ownId();

export const isRegistered = (status: Partial<VerifyStatus> | undefined): boolean =>
  Boolean(isCFCA() ? status?.account : status?.identity);

export const registeredPhone = ({ bankCard, bankCardPhoneNum, mobile }: VerifyStatus): string =>
  bankCard ? bankCardPhoneNum || mobile : mobile;

/** The signed-in person's record. One of somebody else counts as none. */
export async function getUserVerifyInformation(tag = 'getUserVerifyStatus'): Promise<VerifyStatus> {
  const query = { personId: ownId(), language: await getCurrentLanguage() };
  const url = UrlCatalog[isCFCA() ? 'getUserVerifyCFCAStatus' : 'getUserVerifyStatus'](query);
  const status = readStatus(await opened(await get<string | null>(url, tag)));
  if (!isOwn(status)) return readStatus({});
  session.bestSignInfoData = status;
  return status;
}

/** Asks only while the person is not known to be registered: that may have changed on a web page. */
export async function knownVerifyStatus(tag = ''): Promise<VerifyStatus> {
  const known = readStatus(session.bestSignInfoData);
  return isOwn(known) && isRegistered(known) ? known : getUserVerifyInformation(tag);
}
