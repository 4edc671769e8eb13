import { rememberedUser } from '@/core/accounts';
import { getCompanyCode } from '@/core/common';
import { LocalStore, type Row, writeCopy } from '@/core/db';
import { appRecordLog } from '@/core/log';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { isUnanswerable } from '@/core/outcome';
import { asFlag, asList, asRecord, texts } from '@/core/read/shapes';
import { session } from '@/core/session';
import { PunchConfig } from '../punchConfig';
import type { BeaconBox, PunchPoint, WifiDevice } from '../types';

interface Lists {
  gps_config: PunchPoint;
  wifi_config: WifiDevice;
  bth_config: BeaconBox;
}

export function parseList<T>(text: string | undefined): T[] {
  try {
    const list: unknown = JSON.parse(text || '[]');
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}

const owner = () => ({ companyCode: getCompanyCode(), realUserId: session.loginResponseData?.UserID ?? '' });
const keyOf = ({ companyCode, realUserId }: ReturnType<typeof owner>) => `${companyCode}/${realUserId}`;

/** What the signed-in person needs to punch while the back end fails, as kept on this phone. */
export const getSnapshot = (): Row<'OfflinePunchConfigNew'> | undefined =>
  LocalStore.first('OfflinePunchConfigNew', owner());

/** The devices where the person may punch; empty when none are kept. */
export const getPunchDevices = <K extends keyof Lists>(list: K): Lists[K][] =>
  parseList(getSnapshot()?.[list]);

const asReply = asRecord({
  gps_config: asList(
    asRecord(
      texts('machineID', 'machineName', 'longitude', 'latitude', 'gpsType', 'range', 'gpsPolygonVertex'),
    ),
  ),
  wifi_config: asList(asRecord(texts('macAddress', 'machineID', 'machineName', 'address'))),
  bth_config: asList(asRecord(texts('bthName', 'bthAddress', 'trueUuid'))),
  noNetworkAllowOffline: asFlag,
  systemFaultAllowOffline: asFlag,
});
type Reply = NonNullable<ReturnType<typeof asReply>>;

/** The settings that offline punches go by. The session's token isn't among them: it has a safer place. */
function settingsNow({ noNetworkAllowOffline, systemFaultAllowOffline }: Reply) {
  const { verSix, verSeven, verNine, originConfig, ...company } = session.companyResponseData ?? {};
  return {
    punchTypes: PunchConfig.getPunchTypes(),
    punchConfigs: PunchConfig.getPunchConfigs(),
    punchTime: company.punchTime,
    isEnableOfflinePunchException: verNine?.isEnableOfflinePunchException,
    quickAttendance: company.quickAttendance,
    newDefaultPunchType: verNine?.newDefaultPunchType,
    whetherUserCompanyDefaultPunchType: verNine?.whetherUserCompanyDefaultPunchType,
    attendanceTermOfValidity: verSix?.attendanceTermOfValidity,
    appPunchRecord: company.appPunchRecord,
    color: company.color,
    timeOnPunchButton: PunchConfig.timeOnPunchButton(),
    isEnablePunchWithoutNetwork: noNetworkAllowOffline,
    isEnablePunchWithoutsystemFault: systemFaultAllowOffline,
    showPunchLogEntry: verSeven?.showPunchLogEntry,
    showRecordNum: PunchConfig.showRecordNum(),
    enablePhoto: verNine?.enablePhoto,
    enableOuterFrontCamera: verNine?.enableOuterFrontCamera,
    enableFrontCamera: verNine?.enableFrontCamera,
    promptResidenceTime: originConfig?.promptResidenceTime,
    isDisplayTimeOnPunchRecord: originConfig?.isDisplayTimeOnPunchRecord,
    isDisplayTimeOnPunchTips: originConfig?.isDisplayTimeOnPunchTips,
    isDisplayTimeOnOutsidePunchPage: originConfig?.isDisplayTimeOnOutsidePunchPage,
    isDisplayActualAddress: originConfig?.isDisplayActualAddress,
    PersonID: session.loginResponseData?.PersonID,
    enableGPSAddress: verNine?.enableGPSAddress,
  };
}

export type OfflinePunchConfig = ReturnType<typeof settingsNow>;

function parseSettings(config: string | undefined): OfflinePunchConfig | undefined {
  try {
    return JSON.parse(config ?? '') ?? undefined;
  } catch {
    return undefined;
  }
}

/** Whether the company takes punches late: those made without a network, or while its back end fails. */
export function mayPunchOffline(isCutOff: boolean, row = getSnapshot()): boolean {
  const settings = parseSettings(row?.config);
  // As for a failed request: nobody loses a punch because the phone hasn't learned the rule yet.
  if (!settings) return true;
  return (
    (isCutOff ? settings.isEnablePunchWithoutNetwork : settings.isEnablePunchWithoutsystemFault) === true
  );
}

const loginNow = () => `${keyOf(owner())}/${session.loginResponseData?.SessionId}`;

/** The login whose snapshot is stored. */
let stored = '';
/** The login that has had an answer, be it a refusal or that there are no places. */
let answered = '';
let asking: { login: string; end: Promise<void> } | undefined;

export const isSnapshotMissing = () => answered !== loginNow();

/** Keeps the punch devices and settings of the signed-in person, once for each login: a run may last for weeks. */
export function saveSnapshot(loadUUIDs: () => Promise<void>): Promise<void> {
  const login = loginNow();
  if (stored === login) return Promise.resolve();
  if (asking?.login === login) return asking.end;
  const end = loadSnapshot(login, loadUUIDs).finally(() => {
    if (asking?.end === end) asking = undefined;
  });
  asking = { login, end };
  return end;
}

async function loadSnapshot(login: string, loadUUIDs: () => Promise<void>): Promise<void> {
  const own = owner();
  const key = keyOf(own);
  const { SessionId: sessionId, PersonID: personId } = session.loginResponseData ?? {};
  // People also punch where there are no beacons.
  const uuids = loadUUIDs().catch(() => {});
  const count = session.companyResponseData?.verNine?.deviceNum;
  const body = { companyCode: own.companyCode, sessionId, personId, count };
  const answer = post(UrlCatalog.GetOfflinePunchConfig(), body, 'GetOfflinePunchConfig');
  const reply = asReply(
    await answer.catch((error) => {
      if (!isUnanswerable(error)) throw error;
    }),
  );
  await uuids;
  // Somebody else may have signed in meanwhile.
  if (keyOf(owner()) !== key) return;
  answered = login;
  if (!reply) return;
  const { gps_config, wifi_config, bth_config, noNetworkAllowOffline, systemFaultAllowOffline } = reply;
  if (!gps_config && !wifi_config && !bth_config) {
    const isForbidden = noNetworkAllowOffline === false || systemFaultAllowOffline === false;
    const known = getSnapshot();
    // Without devices only a ban is worth keeping, for as long as it holds.
    if (!isForbidden && known && !known.gps_config && !known.wifi_config && !known.bth_config)
      writeCopy((tx) => tx.delete(known));
    if (!isForbidden) return;
  }

  const text = (list?: unknown[]) => (list ? JSON.stringify(list) : '');
  const remembered = rememberedUser()?.user_id;
  const settings = settingsNow(reply);
  try {
    LocalStore.write((tx) =>
      tx.upsert('OfflinePunchConfigNew', own, {
        userId: remembered || own.realUserId,
        uuid: JSON.stringify({
          sysParamUUID: PunchConfig.getUUID(),
          thirdSysParamUUID: PunchConfig.getThirdUUID(),
        }),
        gps_config: text(gps_config),
        wifi_config: text(wifi_config),
        bth_config: text(bth_config),
        config: JSON.stringify(settings),
      }),
    );
    stored = login;
    appRecordLog('ClockOffline', `离线打卡配置保存成功${JSON.stringify(settings)}`);
  } catch (error) {
    appRecordLog('ClockOffline', `离线打卡配置保存失败-e=${error}`);
  }
}
