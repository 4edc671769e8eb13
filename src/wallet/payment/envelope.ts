/*
 * Carries the calls of the payment wallet: fields are encrypted into a single data property,
 * posted, and the answer is decrypted into readable fields.
 */
import { decryptForMultipleWallet, encryptForMultipleWallet } from '@/core/crypto';
import { post, type UrlBuilder } from '@/core/net';
import { type Fields, fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { unreadable } from '../components/unreadable';

export const PAGE_SIZE = 20;

/**
 * A function, so that the session is read at the time of each call.
 */
export const who = () => ({
  tenant: new CompanyHelper().getCompanyCode(),
  personId: session.loginResponseData?.PersonID,
});

export const sealed = async (fields: Record<string, unknown>) => ({
  data: await encryptForMultipleWallet(fields),
});

/**
 * The second handler catches a failed decryption only; an error from fieldsOf passes on unchanged.
 */
export const opened = (answer: string): Promise<Fields> =>
  decryptForMultipleWallet(answer).then(fieldsOf, unreadable);

/** For the calls where success alone counts. */
export async function tell(url: UrlBuilder, fields: Record<string, unknown>): Promise<void> {
  await post(url, await sealed(fields));
}

export const ask = async (url: UrlBuilder, fields: Record<string, unknown>, tag = ''): Promise<Fields> =>
  opened(await post(url, await sealed(fields), tag));
