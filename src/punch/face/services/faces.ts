import { getSignWithParams, guid } from '@/core/crypto';
import { md5 } from '@/core/crypto/md5';
import { getUTCTime } from '@/core/dates';
import { get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

/** The identity that the person has proved before; name and number are enciphered. */
export interface AuthenticationInfo {
  trueName: string;
  code: string;
  /** 1: an ID card. */
  type: 1;
  facingFlag: boolean;
}

/** Always the signed-in person's own. */
const owner = () => ({
  companyCode: new CompanyHelper().getCompanyCode(),
  personId: session.loginResponseData?.PersonID ?? '0',
  employeeId: session.loginResponseData?.userInfo?.EmpID ?? '0',
});

/** What every picture of a face travels with. The signature covers the picture's digest. */
async function signedPicture(image: string) {
  const who = { ...owner(), randomUid: guid() };
  const timeStamp = getUTCTime();
  const sign = await getSignWithParams({ ...who, image: md5(image) }, timeStamp);
  return { ...who, image, timeStamp, sign };
}

const loginName = () => session.loginResponseData?.userInfo?.LoginName ?? '0';

/** The company checks faces against those of the identity cards. */
export const usesIdentity = (): boolean =>
  session.companyResponseData?.standardConfig?.useLivenessRecognition?.configEnable ?? false;

/** People may register another face in place of the one they have. */
export const mayReplaceFace = (): boolean =>
  !['0', 'false'].includes(
    String(session.companyResponseData?.originConfig?.isEnableReCreateFace?.configEnable),
  );

/** Where the picture of the person's enrolled face is; empty when there is none. */
export async function findFace(): Promise<{ isEnrolled: boolean; imageUrl: string }> {
  const reply = await get(UrlCatalog.findIsCreateFace(owner()), 'findIsCreateFace');
  return { isEnrolled: Boolean(reply), imageUrl: fieldsOf(reply).text('imageUrl') };
}

/** Rejects unless the picture shows a living face. */
export async function detectLiveFace(image: string): Promise<void> {
  await post(UrlCatalog.detectLiveFace(), await signedPicture(image), 'detectLiveFace');
}

export async function createPersonFace(
  image: string,
  isFirstCreateFace = 0,
  identity?: AuthenticationInfo,
): Promise<void> {
  const { trueName, code, type } = identity ?? {};
  await post(UrlCatalog.createPersonFace(), {
    ...(await signedPicture(image)),
    personName: loginName(),
    uniquePersonControl: '0',
    qualityControl: '0',
    isFirstCreateFace,
    ...(identity && { trueName, code, type }),
    facingFlag: usesIdentity(),
  });
}

/** Rejects unless the picture shows the signed-in person. */
export async function verifyPersonFace(image: string): Promise<void> {
  const body = { ...(await signedPicture(image)), personName: loginName(), qualityControl: '0' };
  await post(UrlCatalog.verifyPersonFace(), body, 'verifyPersonFace');
}
