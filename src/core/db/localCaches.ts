import { getConfig, LocalStore, type Row, setConfig, writeCopy } from '@/core/db';
import { type CompanyResponse, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { cachedImage, downloadImage } from '@/host/files';

const companyHelper = new CompanyHelper();

function parse<T>(json: string | undefined): T | undefined {
  try {
    return json ? JSON.parse(json) : undefined;
  } catch {
    return;
  }
}

// --- Images. Rows hold names, not paths: the cache moves when the phone or the app is updated. ---

const withoutQuery = (url: string) => url.split('?')[0]!;

/** Where an image view finds the copy of a head image; empty when there is none. */
export function getHeadImageByUrl(url: string): string {
  return cachedImage(LocalStore.first('HeadImg', { url: withoutQuery(url) })?.localurl ?? '');
}

/** Fetches the signed-in person's head image anew: its address stays when the picture changes. */
export async function downPersonHeadImage(): Promise<void> {
  const address = session.loginResponseData?.userInfo?.HeadImgUrl;
  if (!address) return;
  const url = withoutQuery(address);
  try {
    const localurl = await downloadImage(address, LocalStore.first('HeadImg', { url })?.localurl);
    writeCopy((tx) => tx.upsert('HeadImg', { url }, { localurl }));
  } catch {
    // The copy before stays.
  }
}

/** The same, unless there is a copy. */
export async function downLoadHeadImage(): Promise<void> {
  const address = session.loginResponseData?.userInfo?.HeadImgUrl;
  if (address && !getHeadImageByUrl(address)) await downPersonHeadImage();
}

export async function downLoadStartImage(image_url: string, companyCode: string): Promise<void> {
  if (!image_url) return;
  try {
    const image_path = await downloadImage(
      image_url,
      LocalStore.first('LaunchImage', { companyCode })?.image_path,
    );
    writeCopy((tx) => tx.upsert('LaunchImage', { companyCode }, { image_url, image_path }));
  } catch {
    // The copy before stays.
  }
}

/** The tenant's launch image: the copy when there is one, so that it shows without a network. */
export function getStartImageByUrl(url: string, companyCode: string): string {
  if (!companyCode) return '';
  return cachedImage(LocalStore.first('LaunchImage', { companyCode })?.image_path ?? '') || url || '';
}

export async function downLoadImageByCompany(
  url: string,
  companyCode: string,
  imageType: string,
): Promise<void> {
  if (!url || !companyCode) return;
  try {
    const localPath = await downloadImage(url, LocalStore.first('ImageSchema', { companyCode })?.localPath);
    writeCopy((tx) => tx.upsert('ImageSchema', { companyCode }, { url, localPath, imageType }));
  } catch {
    // The copy before stays.
  }
}

// --- The tenant's configuration ---

const platformSwitch = (configuration: CompanyResponse | undefined) =>
  configuration?.standardConfig?.useMobilePlatform?.configEnable;

/** Whether the kept configuration is still this one. Without a version there is nothing to compare. */
export function checkShowNewConfigSame(
  companyCode: string,
  configuration: CompanyResponse | undefined,
): boolean {
  const version = configuration?.verNine?.showNewConfigVersion;
  if (!companyCode || !version) return true;
  const row = LocalStore.first('ShowNewConfig', { companyCode });
  if (row?.timeStamp !== String(version)) return false;
  const before = platformSwitch(parse(row.data));
  const now = platformSwitch(configuration);
  return before === undefined || now === undefined || before === now;
}

/** `text` is the configuration as JSON. */
export function writeToShowNewConfig(
  companyCode: string,
  configuration: CompanyResponse | undefined,
  text: string,
): void {
  if (!companyCode || !configuration || !text) return;
  const version = configuration.verNine?.showNewConfigVersion;
  const stamp = version ? { timeStamp: String(version) } : {};
  writeCopy((tx) => tx.upsert('ShowNewConfig', { companyCode }, { data: text, ...stamp }));
}

/** The modules that a person may use are theirs alone, also while the back end can't be asked. */
const ownModules = (companyCode: string) => ({
  companyCode,
  user_id: session.loginResponseData?.UserID ?? '',
});

/** `moduleData` is the list of home modules as JSON. */
export function saveShowNewConfig(
  companyCode: string,
  version: string | undefined,
  moduleData: string,
): void {
  writeCopy((tx) => tx.upsert('HomeModules', ownModules(companyCode), { version, moduleData }));
}

export function getShowNewConfig(companyCode: string): Row<'HomeModules'> | undefined {
  return LocalStore.first('HomeModules', ownModules(companyCode));
}

// --- Beacons ---

export function saveCompanyBeaconUUID(record: { sysParamUUID?: string; thirdSysParamUUID?: string }): void {
  const uuid = record.sysParamUUID?.toUpperCase() ?? '';
  const thirduuid = record.thirdSysParamUUID?.toUpperCase() ?? '';
  const companycode = companyHelper.getCompanyCode();
  writeCopy((tx) => tx.upsert('CompanyUUID', { companycode }, { uuid, thirduuid }));
}

export function getCompanyBeaconUUID(): Row<'CompanyUUID'> | undefined {
  return LocalStore.first('CompanyUUID', { companycode: companyHelper.getCompanyCode() });
}

// --- Language packs ---

/** The tenant's wordings by translation table, and the index that tells their versions. */
export function setALPLocalData(packs: object, index: object): void {
  const companyCode = companyHelper.getCompanyCode();
  const values = { data: JSON.stringify(packs), timeStamp: JSON.stringify(index) };
  writeCopy((tx) => tx.upsert('ALPLanguageData', { companyCode }, values));
}

export function getALPLocalData(): { data?: object; timeStamp?: object } | undefined {
  const row = LocalStore.first('ALPLanguageData', { companyCode: companyHelper.getCompanyCode() });
  return row && { data: parse(row.data), timeStamp: parse(row.timeStamp) };
}

// --- Answers kept per person ---

export function saveLatestPrivacyVersion(companyCode: string, loginName: string, answer: unknown): void {
  const data = JSON.stringify(answer);
  writeCopy((tx) => tx.upsert('LatestPrivacyVersion', { companyCode, loginName }, { data }));
}

export function readLatestPrivacyVersion<T>(companyCode: string, loginName: string): T | undefined {
  return parse(LocalStore.first('LatestPrivacyVersion', { companyCode, loginName })?.data);
}

export function saveUserInfoDESLogin(companyCode: string, userName: string, record: unknown): void {
  const data = JSON.stringify(record);
  writeCopy((tx) => tx.upsert('UserInfoDESLogin', { companyCode, userName }, { data }));
}

export function saveCommonAndStoreConfigNew(
  companyCode: string,
  userId: string,
  configuration: unknown,
): void {
  const data = JSON.stringify(configuration);
  writeCopy((tx) => tx.upsert('CommonAndStoreConfigNew', { companyCode, userId }, { data }));
}

// --- Agreements ---

/** What that person had left to accept when the back end last told. */
export function readCommonAndStoreConfigNew(
  companyCode: string,
  userId: string,
): typeof session.companyProtocolConfig {
  return parse(LocalStore.first('CommonAndStoreConfigNew', { companyCode, userId })?.data);
}

/** Agreements are still to be accepted. */
export function checkProtocolEnabled(): boolean {
  const { appZarnList = [], appStoredList = [] } = session.companyProtocolConfig ?? {};
  return appZarnList.length > 0 || appStoredList.length > 0;
}

/** The tenant's agreements alone are due, and it shows its own privacy text in place of their page. */
export function checkIsShowPrivacyEnabled(): boolean {
  const { appZarnList, appStoredList = [] } = session.companyProtocolConfig ?? {};
  const ownText = session.companyResponseData?.verNine?.isShowPrivacy === false;
  return ownText && appStoredList.length > 0 && appZarnList?.length === 0;
}

/** Whether red dots mark changed agreements. */
export function isEnablePrivacyProtocolRemind(): boolean {
  return session.companyResponseData?.originConfig?.privacyProtocolRemind?.configEnable ?? true;
}

/** The digest of the privacy text that was read last. */
export function savePrivacyRedViewVersion(companyCode: string, digest: string): void {
  writeCopy(() => setConfig(`privacyRedView_${companyCode}`, { value: digest }));
}

export function readPrivacyRedViewVersion(companyCode: string): string | undefined {
  return getConfig(`privacyRedView_${companyCode}`)?.value;
}

/** The digests of the service agreement by language code, as JSON. */
export function saveServerVersion(companyCode: string, digests: string): void {
  writeCopy(() => setConfig(`serverVersion_${companyCode}`, { value: digests }));
}

export function readServerVersion(companyCode: string): Record<string, string> | undefined {
  return parse(getConfig(`serverVersion_${companyCode}`)?.value);
}

const faceNotice = () => `faceSettingPrivacy_${session.loginResponseData?.UserID ?? ''}`;

export function setFaceSettingPrivacy(accepted: boolean): void {
  writeCopy(() => setConfig(faceNotice(), { enable: accepted }));
}

/** The signed-in person knows what the company does with pictures of his face, and agrees. */
export const hasAcceptedFaceNotice = (): boolean => getConfig(faceNotice())?.enable ?? false;
