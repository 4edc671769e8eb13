import { getCompanyCode } from '@/core/common';
import { LocalStore } from '@/core/db';
import { getCompanyBeaconUUID, saveCompanyBeaconUUID } from '@/core/db/localCaches';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { get, post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { isUnanswerable } from '@/core/outcome';
import { checkLocationValid, isStartBeaconScan } from '@/core/punch';
import { fieldsOf, readTexts } from '@/core/read';
import { asFlag, asList, asRecord, asText, texts } from '@/core/read/shapes';
import { session, whenUserLeaves } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { onForeground, onNetworkChange } from '@/host/app';
import { getLocationByAmapConvertBaidu } from '@/host/location';
import { showMessage } from '@/ui/overlays/message';
import { unclearPunch } from './attempt/punchId';
import { getSnapshot, isSnapshotMissing, type OfflinePunchConfig, saveSnapshot } from './matching/snapshot';
import { PunchConfig } from './punchConfig';
import { submitOffline } from './records/queue';
import { clearRecordCache } from './records/recorder';
import { unclaimedPunches } from './records/unclaimed';
import type { PunchType, PunchTypeConfig } from './types';
import '../texts';

interface PunchSettings {
  punchType?: PunchType[];
  punchConfigs?: Partial<Record<PunchType, PunchTypeConfig>>;
}

const asTypeConfig = asRecord({
  isAllowOutWork: asFlag,
  normalCheck: asList(asText),
  fieldCheck: asList(asText),
});
const asSettings = asRecord({
  punchType: asList((type) => asText(type) as PunchType | undefined),
  punchConfigs: asRecord({
    APP_BHT: asTypeConfig,
    APP_Wifi: asTypeConfig,
    APP_GPS: asTypeConfig,
    APP_QR: asTypeConfig,
  }),
});

/** The settings of the last time that the back end could tell them. */
function keptSettings(): PunchSettings | undefined {
  const config = getSnapshot()?.config;
  if (!config) return undefined;
  const { punchTypes, punchConfigs } = JSON.parse(config) as OfflinePunchConfig;
  return { punchType: punchTypes, punchConfigs };
}

/** Older back ends tell it with the company, for all ways to punch alike. */
function companySettings(): PunchSettings | undefined {
  const { attendance, showFieldwork: isAllowOutWork } = session.companyResponseData ?? {};
  if (!attendance || !new CompanyHelper().hasOlderPunchPage()) return undefined;
  const punchType = attendance as PunchType[];
  return { punchType, punchConfigs: Object.fromEntries(punchType.map((type) => [type, { isAllowOutWork }])) };
}

/** The ways that `PunchConfig` had from the last answer. */
let answered: readonly PunchType[] | undefined;

async function loadPunchConfig(): Promise<void> {
  const personId = session.loginResponseData?.PersonID ?? '';
  const ofCompany = companySettings();
  // Some back ends never tell them, and leave it to the company's settings, which may have changed.
  const isLeftToCompany = () => ofCompany && PunchConfig.getPunchTypes() !== answered;
  let settings: PunchSettings | undefined;
  let isAnswered = false;
  try {
    settings = asSettings(
      await get(UrlCatalog.getAttendancePunchConfig({ personId }), 'getAttendancePunchConfig'),
    );
    isAnswered = settings?.punchType !== undefined;
    // An empty answer is no ban.
    if (!isAnswered && PunchConfig.getPunchTypes() && !isLeftToCompany()) return;
  } catch (error) {
    // What else is at hand is older, and may lack the photo that a punch has to bring.
    if (PunchConfig.getPunchTypes() && !(isUnanswerable(error) && isLeftToCompany())) throw error;
    settings = error instanceof RequestError && error.useCache ? keptSettings() : undefined;
    if (!settings && !ofCompany) throw error;
  }
  // Somebody else may have signed in meanwhile.
  if (personId !== session.loginResponseData?.PersonID) return;
  const types = settings?.punchType ?? ofCompany?.punchType ?? [];
  const configOf = (type: PunchType) => ({
    ...ofCompany?.punchConfigs?.[type],
    ...settings?.punchConfigs?.[type],
  });
  PunchConfig.setPunchTypes(types, Object.fromEntries(types.map((type) => [type, configOf(type)])));
  if (isAnswered) answered = types;
}

let loading: Promise<void> | undefined;
// The next person doesn't wait for an answer about the last one.
whenUserLeaves(() => {
  loading = undefined;
});

/**
 * Resolves when `PunchConfig` holds the ways in which the signed-in person may punch now, and joins a running request.
 * When it rejects, those that were known are still there.
 */
export function getPunchConfig(): Promise<void> {
  if (!loading) {
    const own = loadPunchConfig().finally(() => {
      if (loading === own) loading = undefined;
    });
    loading = own;
  }
  return loading;
}

let ahead: { login: unknown; config: Promise<void> } | undefined;

/** Beside the rest of the login, so that the punch page has nothing to wait for but its place. */
export function askForConfigAhead(): void {
  ahead = { login: session.loginResponseData, config: getPunchConfig() };
  ahead.config.catch(() => {});
}

function configOfLogin(): Promise<void> {
  const asked = ahead?.login === session.loginResponseData ? ahead?.config : undefined;
  ahead = undefined;
  return asked?.catch(getPunchConfig) ?? getPunchConfig();
}

async function fetchUUID(): Promise<void> {
  const reply = asRecord(texts('sysParamUUID', 'thirdSysParamUUID'))(
    await get(UrlCatalog.getThirdSysParamUUID()),
  );
  if (reply) saveCompanyBeaconUUID(reply);
}

/** Puts the ids of the company's beacons that the phone knows into `PunchConfig`. */
export function setKnownUUID(): void {
  const { uuid, thirduuid = '' } = getCompanyBeaconUUID() ?? {};
  // Older back ends tell the id with the login only.
  PunchConfig.setUUID(uuid || (session.loginResponseData?.Uuid ?? ''));
  PunchConfig.setThirdUUID(thirduuid);
}

/** Resolves when `PunchConfig` holds the ids of the company's beacons; known ones are looked up again for next time. */
export async function getLatestUUID(): Promise<void> {
  const known = getCompanyBeaconUUID();
  const fetched = fetchUUID();
  if (known?.uuid || known?.thirduuid) fetched.catch(() => {});
  else {
    await fetched.catch((error) => {
      if (!session.loginResponseData?.Uuid) throw error;
    });
  }
  setKnownUUID();
}

// Every company has ids for beacons, also those whose people punch in other ways.
const punchesByBeacon = (types: readonly PunchType[] | undefined) =>
  types?.includes('APP_BHT') && isStartBeaconScan() && getCompanyCode().toLowerCase() !== 'tulvex';

const startScan = () => PunchConfig.startBeaconScan([PunchConfig.getUUID(), PunchConfig.getThirdUUID()]);

/** Whoever punched by beacon last time may be at the door already: what the phone knows is enough to listen. */
export function startBeaconScanAdvance(): void {
  if (!punchesByBeacon(keptSettings()?.punchType)) return;
  setKnownUUID();
  startScan();
}

const HISTORY = 'S01001001';

async function checkHistoryPermission(): Promise<void> {
  if (!session.companyResponseData?.verNine?.whetherUseNewPermissions) return;
  const granted = await post(UrlCatalog.checkAuth(), [HISTORY], 'checkAuth');
  PunchConfig.setClockHistoryPermission(readTexts(granted)[0] === HISTORY);
}

let isListening = false;

/** Punches also leave when the phone has a network again, or is taken out of the pocket. */
function listen(): void {
  if (isListening) return;
  isListening = true;
  const upload = () => void submitOffline();
  onNetworkChange((isConnected) => isConnected && upload());
  onForeground(upload);
}

/** After each login: sends what waits and learns how the person may punch. Returns at once. */
export function init(): void {
  listen();
  clearRecordCache();
  void submitOffline();
  if (unclaimedPunches().length > 0) emit('PUNCHES_UNCLAIMED');
  showMessage('error', unclearPunch()?.text);
  startBeaconScanAdvance();
  configOfLogin()
    .catch((error) => {
      if (!PunchConfig.getPunchTypes()) throw error;
    })
    .then(() => {
      const types = PunchConfig.getPunchTypes();
      let ids: Promise<void> | undefined;
      const loadIds = () => {
        ids ??= getLatestUUID();
        return ids;
      };
      if (punchesByBeacon(types)) loadIds().then(startScan, () => {});
      return types?.length ? saveSnapshot(loadIds) : undefined;
    })
    .catch(() => {});
  // Where nobody can tell, people may see their history.
  checkHistoryPermission().catch(() => {});
}

/** Without the places that `init` asks for nobody can punch in a dead spot, so a failed answer is asked for again. */
export async function askForMissingPlaces(): Promise<void> {
  if (!isSnapshotMissing()) return;
  await loading?.catch(() => {});
  if (PunchConfig.getPunchTypes()?.length) await saveSnapshot(getLatestUUID);
}

const titles: Record<PunchType, string> = {
  APP_BHT: 'mobile.module.home.functions.candushbht',
  APP_Wifi: 'mobile.module.clock.new.title.wifi',
  APP_GPS: 'mobile.module.clock.new.title.gps',
  APP_QR: 'mobile.module.clock.new.title.qr',
};

export const punchTypeTitle = (type: PunchType): string | undefined => titles[type] && t(titles[type]);

export interface PunchTypeChoice {
  type: PunchType;
  title: string;
}

/** The type that a punch page opens with: the company's default, the last one used, else the first. */
export function getDefaultPunchType(types: readonly PunchType[]): PunchTypeChoice | undefined {
  const companycode = getCompanyCode();
  const byCompany =
    session.companyResponseData?.verNine?.whetherUserCompanyDefaultPunchType &&
    LocalStore.where('DefaultClockType', { companycode }).at(-1)?.clockType;
  const lastUsed = LocalStore.where('LocalClockType', { companycode }).at(-1)?.clockType;
  const type = [byCompany, lastUsed].find((one) => types.includes(one as PunchType)) ?? types[0];
  return type && type in titles
    ? { type: type as PunchType, title: t(titles[type as PunchType]) }
    : undefined;
}

export interface Place {
  lng: number | '';
  lat: number | '';
  address: string;
}

/** Where the phone is, with the name of the place where that can be found. All empty when it can't be located. */
export async function getLocation(): Promise<Place> {
  const fix = await getLocationByAmapConvertBaidu();
  if (!checkLocationValid(fix)) return { lng: '', lat: '', address: '' };
  const { lng = '', lat = '', address } = fix;
  if (address && !address.includes('null')) return { lng, lat, address };
  const reply = await get(
    UrlCatalog.getLocalAddress({ longitude: lng, latitude: lat }),
    'getLocalAddress',
  ).catch(() => null);
  return { lng, lat, address: fieldsOf(reply).text('address') || address };
}
