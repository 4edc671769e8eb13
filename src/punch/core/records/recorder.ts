import dayjs from 'dayjs';
import { DATE } from '@/core/dates';
import { LocalStore, Photos, type Row, type Transaction, writeCopy } from '@/core/db';
import { emit } from '@/core/events';
import { saveClockType } from '@/core/punch';
import { session } from '@/core/session';
import { getHomeCompanyCode } from '@/core/tenant';
import { startWork } from '@/host/tabs';
import { HOUR, joined, phoneClock, phoneOffset, readWallTime, type WallTime, wallTime } from '../time/clock';
import { PunchTimerService } from '../time/timers';
import type { PunchType } from '../types';
import type { OfflineData } from './offlineData';

type PunchRow = Row<'CardRecord'>;

/** How far a punch has come, in `offlineresult`. */
export const Upload = {
  /** The back end took it at once. */
  online: '',
  waiting: '0',
  done: '1',
  /** The back end doesn't take it; `offlineresultMsg` tells why, also while it is still tried. */
  refused: '2',
  /** It may have been made or not, and can't be uploaded: the back end would count it again. */
  unclear: '3',
} as const;

/** What a press has fixed. */
export interface PressedPunch {
  type: PunchType;
  user_id: string;
  cardtype: string;
  address: string;
  devicename: string;
  at: WallTime;
  /** Missing for punches that can't be made without the back end. */
  offlineData?: OfflineData;
}

export interface PunchRecord {
  /** Survives whatever happens to the app. */
  isKept: boolean;
  /** Takes Base64. A punch goes on without a photo that the phone can't keep. */
  addPhoto(picture: string): Promise<void>;
  /** The back end has it, and may know better where it was made. True when its photo waits here to be sent. */
  taken(
    reply: { punchTime?: string; imageKey?: string },
    place?: { devicename?: string; address?: string } | false,
  ): boolean;
  /** Nobody knows whether the back end has it: it is uploaded, under the same id. */
  wait(): void;
  /** Nobody knows whether the back end has it, nor could it be uploaded: the person is to look for it. */
  leaveOpen(): void;
  /** The back end doesn't take it. */
  drop(): void;
}

/** The company as stored punches name it: the back end and people write it in letters of their own. */
export const ownCompany = () => getHomeCompanyCode().toLowerCase();

/** Punches that are being sent. When the app ends meanwhile they are uploaded like any that wait. */
const underWay = new Set<string>();

/** Nobody knows yet what becomes of it. */
export const isUnderWay = ({ offlineresult, offlinedata }: PunchRow): boolean =>
  offlineresult === Upload.waiting && underWay.has(offlinedata);

/** This person's unsent punches for this company, without those that are being sent right now. */
export function waitingPunches(user_id: string): PunchRow[] {
  const own = { offlineresult: Upload.waiting, user_id, companyCode: ['', ownCompany()] };
  return LocalStore.where('CardRecord', own).filter((row) => !isUnderWay(row));
}

/** Keeps a punch on this phone before it leaves. It then belongs to the caller until one of the record's ends. */
export function recordPunch({ type, at, offlineData, ...punch }: PressedPunch): PunchRecord {
  const offlinedata = offlineData ? JSON.stringify(offlineData) : '';
  const own = {
    ...punch,
    companyCode: ownCompany(),
    carddate: at.date,
    cardtime: at.time,
    servertime: joined(at),
  };
  let photo = '';
  const waiting = { ...own, offlinedata, offlineresult: Upload.waiting };
  underWay.add(offlinedata);
  const endWork = startWork(offlinedata);
  const settle = () => {
    underWay.delete(offlinedata);
    endWork();
  };
  const startWait = () => {
    // Somebody else may have signed in since.
    if (session.loginResponseData?.UserID === punch.user_id)
      PunchTimerService.lastClockTime = phoneClock.now();
  };
  let row: PunchRow | undefined;
  const isKept =
    offlinedata !== '' &&
    writeCopy((tx) => {
      row = tx.create('CardRecord', waiting);
    });

  return {
    isKept,
    async addPhoto(picture) {
      photo = await Photos.save(picture).catch(() => '');
      if (isKept) writeCopy((tx) => tx.update(row!, { clockpicture: photo }));
    },
    taken({ punchTime = '', imageKey = '' }, place) {
      const time = readWallTime(punchTime);
      const { date: carddate, time: cardtime } = Number.isNaN(time) ? at : wallTime(time);
      const hasPhoto = photo !== '' && imageKey !== '';
      const values = {
        ...own,
        ...place,
        carddate,
        cardtime,
        servertime: `${carddate} ${cardtime}`,
        imagekey: imageKey,
        clockpicture: hasPhoto ? photo : '',
        upload: hasPhoto ? '0' : '',
        offlinedata: '',
        offlineresult: Upload.online,
      };
      // Should this fail the punch goes to the back end again, which knows its id.
      const isNoted = writeCopy((tx) => {
        if (isKept) tx.update(row!, values);
        else tx.create('CardRecord', values);
        noteTime(tx, punch.user_id);
      });
      settle();
      if (photo && !hasPhoto) void Photos.remove(photo).catch(() => {});
      startWait();
      writeCopy(() => saveClockType(type));
      emit('refreshCount');
      return hasPhoto && isNoted;
    },
    wait() {
      settle();
      if (session.isOfflineMode) {
        writeCopy((tx) => noteTime(tx, punch.user_id));
        writeCopy(() => saveClockType(type));
      }
      startWait();
      emit('refreshCount');
    },
    leaveOpen() {
      settle();
      writeCopy((tx) => tx.create('CardRecord', { ...own, offlinedata: '', offlineresult: Upload.unclear }));
      if (photo) void Photos.remove(photo).catch(() => {});
    },
    drop() {
      // A row that can't be deleted must not be uploaded either.
      if (!isKept || writeCopy((tx) => tx.delete(row!))) settle();
      if (photo) void Photos.remove(photo).catch(() => {});
    },
  };
}

function noteTime(tx: Transaction, user_id: string): void {
  const { date: clockDate, time: clockTime } = wallTime(phoneClock.now() + phoneOffset() * HOUR);
  tx.create('ClockLocalInfo', { user_id, clockDate, clockTime });
}

/** What the back end said about uploaded punches: the text of a refusal, or undefined for one that it took. */
export function noteUploads(answers: Map<PunchRow, string | undefined>): void {
  LocalStore.write((tx) => {
    for (const [row, offlineresultMsg] of answers) {
      if (offlineresultMsg === undefined)
        tx.update(row, { offlineresult: Upload.done, upload: '1', offlineresultMsg: '' });
      else tx.update(row, { offlineresult: Upload.refused, offlineresultMsg });
    }
  });
  emit('refreshCount');
}

/** After so many days a punch that is refused again won't be taken any more. */
const TRIED_DAYS = 7;

/** The back end has refused an upload that held this punch alone. True when it isn't tried again. */
export function noteRefusal(row: PunchRow, offlineresultMsg: string): boolean {
  const oldest = dayjs(phoneClock.now()).subtract(TRIED_DAYS, 'day').format(DATE);
  const isFinal = row.offlineresultMsg !== '' && row.carddate < oldest;
  const offlineresult = isFinal ? Upload.refused : row.offlineresult;
  writeCopy((tx) => tx.update(row, { offlineresult, offlineresultMsg }));
  emit('refreshCount');
  return isFinal;
}

const KEPT_DAYS = 60;

/** The back end keeps the history. Here older punches only go once it has them. */
export function clearRecordCache(): void {
  const oldest = dayjs(phoneClock.now()).subtract(KEPT_DAYS, 'day').format(DATE);
  const old = LocalStore.all('CardRecord').filter(
    ({ carddate, offlineresult }) => carddate < oldest && offlineresult !== Upload.waiting,
  );
  const times = LocalStore.all('ClockLocalInfo').filter(({ clockDate }) => clockDate < oldest);
  if (old.length + times.length === 0) return;
  writeCopy((tx) => tx.delete([...old, ...times]));
  for (const { clockpicture } of old) if (clockpicture) void Photos.remove(clockpicture).catch(() => {});
}
