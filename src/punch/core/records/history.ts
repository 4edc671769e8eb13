import { LocalStore, type Row } from '@/core/db';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Fields, readRecord, readRows } from '@/core/read';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { HOUR, phoneClock, phoneOffset, readWallTime, SECOND } from '../time/clock';
import { isUnderWay, ownCompany, Upload } from './recorder';

/** One punch of the history, known to the back end or only to this phone. */
export interface PunchEntry {
  carddate: string;
  cardtime: string;
  servertime: string;
  address: string;
  devicename: string;
  cardtype: string;
  /** A web address, or the name of a stored photo. */
  clockpicture: string;
  /** "1": the photo has been uploaded. */
  upload: string;
  /** 8: waits for approval. 7: refused. 99: only on this phone so far. 98: it may have been made or not. */
  punchStatus: number;
  deviceTypeDesc: string;
}

/** Punches by code have had three names. */
export const getPunchType = (type: string | undefined) =>
  type === 'APP_QR' || type === '二维码' ? 'SCAN' : type === 'APP_Wifi' ? 'APP_WIFI' : (type ?? '');

function fromServer(punch: Fields): PunchEntry | undefined {
  const [carddate, cardtime] = [punch.day('punchDate'), punch.text('punchTime')];
  if (!punch.time('punchTime')) return undefined;
  return {
    carddate,
    cardtime,
    servertime: `${carddate} ${cardtime}`,
    address: punch.text('punchAddress'),
    devicename: punch.text('machineCode'),
    cardtype: getPunchType(punch.text('fPunchtype')),
    clockpicture: punch.record('imageFile').text('url'),
    upload: '1',
    punchStatus: punch.number('punchStatus') ?? 0,
    deviceTypeDesc: punch.text('deviceTypeDesc'),
  };
}

const statuses: Record<string, number> = { [Upload.refused]: 7, [Upload.unclear]: 98 };

const fromPhone = (row: Row<'CardRecord'>): PunchEntry => ({
  carddate: row.carddate,
  cardtime: row.cardtime,
  servertime: `${row.carddate} ${row.cardtime}`,
  address: row.address,
  devicename: row.devicename,
  cardtype: getPunchType(row.cardtype),
  clockpicture: row.clockpicture,
  upload: row.upload,
  punchStatus: statuses[row.offlineresult] ?? 99,
  deviceTypeDesc: '',
});

/** A punch whose answer was lost has the phone's time here and its arrival at the back end there. */
const LOST_ANSWER = 120 * SECOND;
const isSame = (own: PunchEntry, other: PunchEntry) =>
  own.punchStatus !== 7 &&
  own.cardtype === other.cardtype &&
  Math.abs(readWallTime(own.servertime) - readWallTime(other.servertime)) <= LOST_ANSWER;

/** By now the list would have it, had it been made. */
const isMissed = ({ punchStatus, servertime }: PunchEntry) =>
  punchStatus === 98 && phoneClock.now() + phoneOffset() * HOUR - readWallTime(servertime) > LOST_ANSWER;

const byTime = (a: PunchEntry, b: PunchEntry) => a.servertime.localeCompare(b.servertime);

/** The back end's punches and those that it doesn't know yet, by time. Each stands there once. */
export function getPunchRecordResult(rows: readonly Row<'CardRecord'>[] = [], reply?: unknown): PunchEntry[] {
  const { data } = readRecord(reply);
  const [known = []] = readRows(data, (person) => person.rows('punchRecordList', fromServer));
  // Both in the order of time, so that no punch takes the place of the next.
  const free = new Set([...known].sort(byTime));
  const takes = (fits: (other: PunchEntry) => boolean) => {
    const same = [...free].find(fits);
    return same !== undefined && free.delete(same);
  };
  const left = rows
    .map(fromPhone)
    .sort(byTime)
    .filter((own) => !takes((other) => other.servertime === own.servertime))
    .filter((own) => !takes((other) => isSame(own, other)))
    // What was uploaded is in the list, though perhaps with the time of an earlier try.
    .filter((own) => !(Array.isArray(data) && (own.upload === '1' || isMissed(own))));
  return [...known, ...left].sort(byTime);
}

/** The signed-in person's punches of a day ("YYYY-MM-DD"), as this phone knows them. */
export function getPhonePunches(carddate: string): readonly Row<'CardRecord'>[] {
  return LocalStore.where('CardRecord', {
    carddate,
    user_id: session.loginResponseData?.UserID ?? '',
    companyCode: ['', ownCompany()],
  }).filter((row) => !isUnderWay(row));
}

/** Those of them that count, as far as anybody knows. */
export const getValidPunches = (date: string) =>
  getPhonePunches(date).filter(({ offlineresult }) => !(offlineresult in statuses));

/** Those of which nobody knows whether they were made. */
export const getUnclearPunches = (date: string) =>
  getPhonePunches(date).filter(({ offlineresult }) => offlineresult === Upload.unclear);

export const isUnclear = ({ punchStatus }: PunchEntry): boolean => punchStatus === 98;

/** The phone's punches with the back end's. Rejects when that doesn't answer. */
export async function loadPunches(date: string, onPhone = getPhonePunches): Promise<PunchEntry[]> {
  const personId = session.loginResponseData?.PersonID ?? '';
  const query = { personId, punchDateStart: date, pageSize: 1000, pageNum: 0 };
  const reply = await get(
    UrlCatalog.getOriginCard(query, new CompanyHelper().getCompanyCode()),
    'getOriginCard',
  );
  return getPunchRecordResult(onPhone(date), reply);
}
