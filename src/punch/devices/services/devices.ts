/*
 * Lists the punch devices of the machine group being set up and sends the changes made to them.
 * The group and token are read from TempAuthSession at the moment of each call, so setTokenInfo
 * has to come first. A Device from getDevices is handed back to bindWifi or movePoint, which pick
 * the id and the owner they need from it. Every write passes through send, which turns the answer
 * into an Outcome.
 */
import { getCompanyCode } from '@/core/common';
import { get, postAnswer, type UrlBuilder } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { outcomeOf } from '@/core/outcome';
import { type Fields, readRows } from '@/core/read';
import { session } from '@/core/session';
import type { BoxNumbers } from '@/host/boxes/types';
import type { WifiNetwork } from '@/host/wifi/types';
import { DeviceTypeConsts } from './DeviceTypeConsts';
import { TempAuthSession } from './TempAuthSession';

/** As the back end holds it, a number or a text: what nobody changes goes back as it came. */
type Stored = number | string;

export interface Point {
  address: string;
  latitude: Stored;
  longitude: Stored;
  /** Metres. */
  allowedDistance: Stored;
}

/** One punch device of a machine group. */
export interface Device extends Point {
  type: string;
  name: string;
  shop: string;
  macAddress: string;
  wifiName: string;
  /** The back end has two ids for a device: one to update a Wi-Fi, one to update a point. */
  wifiId: Stored;
  pointId: Stored;
  personId: Stored;
}

/**
 * Keeps the type that came over the wire, so 120.5 stays a number and "120.5" a text. Null, a
 * missing field or any other type becomes an empty text.
 */
function stored({ wire }: Fields, name: string): Stored {
  const value = wire[name];
  return typeof value === 'number' || typeof value === 'string' ? value : '';
}

export async function getDevices(tag: string): Promise<Device[]> {
  const { machineGroupId = '', token = '' } = TempAuthSession.getTokenInfo() ?? {};
  const reply = await get(
    UrlCatalog.getNeedChangeMachineByDevice(getCompanyCode(), machineGroupId, token),
    tag,
  );
  // MachineID and machineId are two different fields that differ only in case; swapping them would
  // send a change to the wrong id. An empty allowedDistance becomes the number 0, which choiceOf
  // reads as no range, while the text "0" is truthy and stays a range that somebody meant.
  return readRows(reply, (row) => ({
    type: row.text('type'),
    name: row.text('code'),
    shop: row.text('shop'),
    macAddress: row.text('macAddress'),
    wifiName: row.text('wifiName'),
    address: row.text('address'),
    latitude: stored(row, 'latitude'),
    longitude: stored(row, 'longitude'),
    allowedDistance: stored(row, 'allowedDistance') || 0,
    wifiId: stored(row, 'MachineID'),
    pointId: stored(row, 'machineId'),
    personId: stored(row, 'personId'),
  }));
}

const send = async (url: UrlBuilder, body: object) => outcomeOf(await postAnswer(url, body));

export const addBeacon = (deviceName: string, beacon: BoxNumbers & { macAddress: string }) =>
  send(UrlCatalog.addAppCompanyDevice(), {
    token: TempAuthSession.getToken(),
    deviceType: DeviceTypeConsts.APP_DEVICE_TYPE_BHT,
    deviceName,
    macAddress: beacon.macAddress,
    // The back end's own spelling.
    majar: beacon.major,
    minor: beacon.minor,
  });

/**
 * Updates by wifiId. The address sent is that of the network the phone is on, not the one the
 * device had; the fields of a point go out empty.
 */
export const bindWifi = (device: Device, network: WifiNetwork) =>
  send(UrlCatalog.changeMachineInfo(), {
    TokenID: TempAuthSession.getToken(),
    MachineID: device.wifiId,
    sessionId: session.loginResponseData?.SessionId,
    title: '',
    macAddress: network.BSSID,
    longitude: '',
    latitude: '',
    wifiName: network.name,
    major: '',
    minor: '',
    range: '',
  });

/**
 * Updates by pointId and fills only the fields of a point. The createUser sent is the person
 * stored with the device, not the one who is signed in.
 */
export const movePoint = (device: Device, point: Point) =>
  send(UrlCatalog.changeMachineInfoByDevice(getCompanyCode()), {
    tokenId: TempAuthSession.getToken(),
    id: device.pointId,
    address: point.address,
    macAddress: '',
    longitude: point.longitude,
    latitude: point.latitude,
    wifiName: '',
    allowedDistance: point.allowedDistance,
    createUser: device.personId,
  });
