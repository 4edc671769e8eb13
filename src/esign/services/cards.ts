import dayjs from 'dayjs';
import { t } from '@/core/i18n';
import { post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { readText } from '@/core/read';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { canReadCards, recognizeCard } from '@/host/cards';
import type { CardFace } from '@/host/cards/types';
import type { CaptureParams } from '../routes';

export interface CardScan {
  /** Missing when no card could be made out. */
  face?: CardFace;
  name?: string;
  id_number?: string;
  /** JPEG as Base64. */
  picture: string;
}

export const CARD_KILOBYTES = 500;

export function wantedFace({ type, banknum }: CaptureParams['passProps']): CardFace {
  if (type.includes('Bank')) return 'bank';
  return banknum === 'back' ? 'back' : 'front';
}

/** What the recognized lines tell. Recognizers put blanks between the groups of a number, and within labels. */
export function cardIn(lines: string[], isBankCard: boolean): Omit<CardScan, 'picture'> {
  const rows = lines.map((line) => line.replace(/\s/g, ''));
  if (isBankCard) return rows.some((row) => /\d{15,19}/.test(row)) ? { face: 'bank' } : {};
  const text = rows.join('\n');
  const id_number = /\d{17}[\dX]/i.exec(text)?.[0].toUpperCase();
  if (id_number) return { face: 'front', id_number, name: /姓名\n?(?!性别)(.+)/.exec(text)?.[1] };
  return /签发机关|有效期限/.test(text) ? { face: 'back' } : {};
}

export async function readCard(picture: string, wanted: CardFace): Promise<CardScan> {
  // Without a reader, the person's word has to do for what the picture shows.
  if (!canReadCards) return { face: wanted, picture };
  const lines = await recognizeCard(picture, wanted).catch(() => []);
  return { ...cardIn(lines, wanted === 'bank'), picture };
}

/** Recognitions are counted per company; nothing depends on the answer. */
export function reportScan({ id_number }: CardScan): void {
  const { EmpID, EmpName, LoginName } = session.loginResponseData?.userInfo ?? {};
  const report = {
    personCode: EmpID,
    personName: EmpName,
    tenantCode: new CompanyHelper().getCompanyCode(),
    tenantName: session.companyResponseData?.description,
    loginName: LoginName,
    scanTime: dayjs().format('YYYY-MM-DD HH:mm:ss'),
    scanType: 2,
    cardNumber: id_number,
    infoSource: 0,
  };
  post(UrlCatalog.IDCardToDataAnalysis(), report, 'IDCardToDataAnalysis').catch(() => {});
}

/** Resolves with the attachment's id. */
export async function uploadCard({ picture }: CardScan): Promise<string> {
  const body = { sessionId: session.loginResponseData?.SessionId, base64FileString: picture };
  const id = readText(await post(UrlCatalog.SaveAttachment(), body, 'SaveAttachment'));
  if (!id) throw new RequestError({ text: t('mobile.module.network.common.error') });
  return id;
}
