import { LocalStore, Photos, type Row } from '@/core/db';
import { device } from '@/core/device';
import { t } from '@/core/i18n';
import { appRecordLog, localActionLog } from '@/core/log';
import { post, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { appLog, ClockConsts, saveClockImage } from '@/core/punch';
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { getZarnUId, isSessionOver } from '@/core/session/records';
import { CompanyHelper, getHomeCompanyCode } from '@/core/tenant';
import { workElsewhere } from '@/host/tabs';
import { showMessage } from '@/ui/overlays/message';
import { punchMoment } from '../time/punchMoment';
import { isHighLevel, type UploadItem, uploadItem, uploadLists } from './offlineData';
import { noteRefusal, noteUploads, ownCompany, Upload, waitingPunches } from './recorder';
import '../../texts';

type PunchRow = Row<'CardRecord'>;

const MOST_ITEMS = 20;
/** Characters of photos; a larger one travels alone. */
const MOST_PHOTOS = 1_500_000;

interface Batch {
  isHighLevel: boolean;
  items: Map<PunchRow, UploadItem>;
}

/** The signed-in person for as long as the upload may go on in their name. */
function uploader() {
  const { PersonID, UserID, SessionId } = session.loginResponseData ?? {};
  if (!PersonID || !UserID || !SessionId) return undefined;
  const companyCode = getHomeCompanyCode();
  // Once the person has gone on to another company, requests go there.
  const isCurrent = () =>
    session.loginResponseData?.SessionId === SessionId &&
    new CompanyHelper().getCompanyCode() === companyCode;
  return { PersonID, UserID, SessionId, companyCode, isCurrent };
}

type Person = NonNullable<ReturnType<typeof uploader>>;

/** How often each upload has failed in this run, by the punch's data or its photo's key. */
const failures = new Map<string, number>();
const failuresOf = (key: string) => failures.get(key) ?? 0;
const noteFailure = (key: string) => failures.set(key, failuresOf(key) + 1);

/** Punches whose upload has failed go last: the back end may break down over one of them. */
const byFailures = <T>(rows: readonly T[], keyOf: (row: T) => string): T[] =>
  [...rows].sort((a, b) => failuresOf(keyOf(a)) - failuresOf(keyOf(b)));

/** The next punches that can go together. Those that have failed before go one by one. */
async function nextBatch(
  { PersonID: personId, UserID }: Person,
  macsn: string,
  isLeft: (row: PunchRow) => boolean,
): Promise<Batch | undefined> {
  const phone = { macsn, phoneModel: device.mobileName, personId };
  const elsewhere = await workElsewhere();
  let batch: Batch | undefined;
  let photos = 0;
  for (const row of byFailures(waitingPunches(UserID), ({ offlinedata }) => offlinedata)) {
    if (!isLeft(row) || elsewhere.has(row.offlinedata)) continue;
    const photo = (row.clockpicture && (await Photos.read(row.clockpicture).catch(() => ''))) || '';
    const item = uploadItem(row, photo, phone);
    if (!item) {
      appRecordLog('ClockOffline', '离线打卡-无法提交的数据');
      continue;
    }
    const high = isHighLevel(item);
    const isAlone = failuresOf(row.offlinedata) > 0;
    photos += photo.length;
    if (batch && (batch.isHighLevel !== high || photos > MOST_PHOTOS || isAlone)) break;
    batch ??= { isHighLevel: high, items: new Map() };
    batch.items.set(row, item);
    if (batch.items.size === MOST_ITEMS || isAlone) break;
  }
  return batch;
}

async function send(batch: Batch, { PersonID, SessionId, companyCode, isCurrent }: Person): Promise<void> {
  const items = [...batch.items.values()];
  const lists = uploadLists.map((list) => [
    list,
    items.filter((item) => item.list === list).map(({ fields }) => fields),
  ]);
  const reply = await post(
    UrlCatalog.SubmitOfflineAttendanceData(),
    {
      personId: PersonID,
      sessionId: SessionId,
      companyCode,
      source: 'ZarnApp',
      ...(batch.isHighLevel && { offLineType: 'highlevel' }),
      ...Object.fromEntries(lists),
    },
    'SubmitOfflineAttendanceData',
  );
  // A back end that names none has taken all.
  const refused = new Map(
    fieldsOf(reply).rows('refused', (row) => [row.text('id'), row.text('errorMsg')] as const),
  );
  const answers = [...batch.items].map(([row, { id }]) => [row, refused.get(id)] as const);
  // Once somebody else has signed in, refusals wait for the owner's next upload.
  const heard = answers.filter(([, reason]) => reason === undefined || isCurrent());
  noteUploads(new Map(heard));
  // Their owner has seen them succeed.
  for (const [{ servertime }, reason] of heard) {
    if (reason === undefined) continue;
    const time = punchMoment(servertime);
    showMessage('error', t('mobile.module.clock.punch.refusedlater', { 0: time, 1: reason }));
  }
}

/** Punches whose refusal their owner has heard of in this run. */
const told = new Set<string>();

/** It may be about the moment rather than the punch: that goes on trying, but not for ever, nor without a word. */
function refuse(row: PunchRow, reason: string, { isCurrent }: Person): void {
  // Once somebody else has signed in, it waits for the owner's next upload.
  if (!isCurrent()) return;
  const isFinal = noteRefusal(row, reason);
  if (!isFinal && told.has(row.offlinedata)) return;
  told.add(row.offlinedata);
  const time = punchMoment(row.servertime);
  const text = `mobile.module.clock.punch.refused${isFinal ? 'later' : 'sofar'}`;
  showMessage('error', t(text, { 0: time, 1: reason }));
}

const isRefusal = (error: unknown): error is RequestError =>
  error instanceof RequestError && error.refused === true;

/** One batch after another. A batch that is refused as a whole goes again one by one, so that one punch blocks no other. */
async function uploadPunches(person: Person): Promise<void> {
  const macsn = await getZarnUId();
  const given = new Set<string>();
  while (person.isCurrent()) {
    const batch = await nextBatch(person, macsn, ({ offlinedata }) => !given.has(offlinedata));
    if (!batch || !person.isCurrent()) return;
    localActionLog(`离线打卡-待提交离线数据:${batch.items.size}`);
    try {
      await send(batch, person);
      localActionLog('离线打卡-提交数据接口成功');
    } catch (error) {
      localActionLog(`离线打卡-提交数据接口失败:${error instanceof Error ? error.message : error}`);
      for (const { offlinedata } of batch.items.keys()) {
        noteFailure(offlinedata);
        if (batch.items.size === 1) given.add(offlinedata);
      }
      if (!isRefusal(error)) return;
      const [row, ...others] = batch.items.keys();
      if (row && others.length === 0) refuse(row, error.text ?? '', person);
    }
  }
}

/** Keys of photos that the back end doesn't want. They would cost everybody's data plan with each upload. */
const unwanted = new Set<string>();

export async function sendPhoto(imageFile: string, imageKey: string): Promise<void> {
  appLog(ClockConsts.CLOCK_LOG_SUBMIT_PIC);
  const personId = session.loginResponseData?.PersonID;
  await post(UrlCatalog.saveAttendanceImage(), { personId, imageFile, imageKey }, 'saveAttendanceImage');
  appLog(ClockConsts.CLOCK_LOG_SUBMIT_PIC_SUCCESS);
}

/** Photos of punches that the back end took without them. */
async function uploadPhotos(person: Person): Promise<void> {
  const own = { user_id: person.UserID, companyCode: ownCompany(), offlineresult: Upload.online };
  const rows = LocalStore.where('CardRecord', { ...own, upload: '0', imagekey: { not: '' } });
  for (const row of byFailures(rows, ({ imagekey }) => imagekey)) {
    if (unwanted.has(row.imagekey)) continue;
    const imageFile = await Photos.read(row.clockpicture).catch(() => '');
    if (!imageFile) continue;
    if (!person.isCurrent()) return;
    try {
      await sendPhoto(imageFile, row.imagekey);
    } catch (error) {
      if (!isRefusal(error)) {
        noteFailure(row.imagekey);
        throw error;
      }
      unwanted.add(row.imagekey);
      continue;
    }
    await saveClockImage(imageFile, row.imagekey, '1');
  }
}

async function upload(): Promise<void> {
  localActionLog('离线打卡-开始提交数据');
  const person = uploader();
  if (!person) {
    localActionLog('离线打卡-开始提交数据-无用户信息');
    return;
  }
  await uploadPunches(person);
  await uploadPhotos(person);
}

const SHORTEST_PAUSE = 60_000;
const LONGEST_PAUSE = 32 * SHORTEST_PAUSE;
let pause = SHORTEST_PAUSE;
let next: ReturnType<typeof setTimeout> | undefined;

/** The phone may stay in the person's hand: then nothing else would send what has failed. Large photos cost data. */
function tryLater(): void {
  clearTimeout(next);
  const { UserID } = uploader() ?? {};
  if (!UserID || waitingPunches(UserID).length === 0) {
    pause = SHORTEST_PAUSE;
    return;
  }
  next = setTimeout(submitOffline, pause);
  pause = Math.min(2 * pause, LONGEST_PAUSE);
}

let running: Promise<void> | undefined;
let again = false;

async function uploadAll(): Promise<void> {
  while (again) {
    again = false;
    await upload().catch(() => {});
  }
  running = undefined;
  tryLater();
}

/** Uploads what waits on this phone; one upload runs at a time. Never rejects: what fails waits for the next time. */
export function submitOffline(): Promise<void> {
  again = true;
  running ??= uploadAll();
  return running;
}

const LONGEST_FAREWELL_MS = 5000;

/**
 * Once more before the person leaves: nobody else can send these punches, and on a shared phone they would stay. Who
 * leaves doesn't wait long for it.
 */
export async function submitBeforeLeaving(): Promise<void> {
  // It couldn't send anything, and its refusal would sign the person in anew.
  if (isSessionOver(0)) return;
  // Without a network nobody has to wait to learn that there is none.
  if (session.netinfo?.isConnected === false) return;
  await new Promise<void>((leave) => {
    const timer = setTimeout(leave, LONGEST_FAREWELL_MS);
    void submitOffline().then(() => {
      clearTimeout(timer);
      leave();
    });
  });
}
