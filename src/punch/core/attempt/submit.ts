import { AppConfig } from '@/core/config';
import { device } from '@/core/device';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import { postAnswer, RequestError } from '@/core/net';
import { appLog, ClockConsts } from '@/core/punch';
import { session } from '@/core/session';
import { getZarnUId } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import { watchNetwork } from '@/core/unsent';
import { isRecordKnown, knownParameters } from '@/login';
import { sendPhoto, submitOffline } from '../records/queue';
import { recordPunch } from '../records/recorder';
import { phoneClock, SECOND } from '../time/clock';
import type { PunchTypeConfig } from '../types';
import { isOlder } from './answer';
import type { Attempt } from './attempt';
import type { PunchMethod } from './method';
import { pause } from './place';
import { beginPunch, endPunch, punchIdAgain, punchWasTold, SOON } from './punchId';
import { asPunchReply, type PunchReply, readReply, type Verdict } from './reply';
import { signedBody } from './signedBody';
import '../../texts';

export type Outcome =
  | Exclude<Verdict, { is: 'unclear' | 'refused' }>
  | { is: 'refused'; text: string }
  /** Nobody knows, and the phone can't keep it. */
  | { is: 'unclear' }
  /** It was to be kept on the phone, which can't. */
  | { is: 'noRoom' }
  /** Kept on the phone, to be uploaded. */
  | { is: 'stored'; time: string };

export interface Submission {
  method: PunchMethod;
  attempt: Attempt;
  /** Where the phone is. */
  address: string;
  config: PunchTypeConfig | undefined;
  /** "0", or why the punch may be forged. */
  suspectReason: string;
  /** The company takes the punch later, should it not get through now. */
  mayWait: boolean;
  /** The back end isn't asked. */
  isOffline: boolean;
  /** When the person last had a hand in it, at the latest. In milliseconds since 1970. */
  lastTouched: number;
}

/** Only the phone on record may punch. The company's parameters tell whose. */
const mustBeBound = () => session.companyResponseData?.verNine?.cardChanging === true;

/** A login may have failed to get the parameters. No punch waits long for them, nor fails without them. */
async function askForPhoneRule(): Promise<void> {
  if (mustBeBound() && !isRecordKnown('parameters'))
    await Promise.race([knownParameters(), pause(2 * SECOND)]);
}

/** What every punch tells about the phone. */
async function phoneFields(suspectReason: string) {
  return {
    macsn: await getZarnUId(),
    phoneModel: device.mobileName,
    suspect: suspectReason === '0' ? '0' : '1',
    suspectReason,
    mobileSource: 1,
    osVersion: device.mobileOS,
    deviceCheck: mustBeBound() && String(session.loginResponseData?.SysParaInfo?.dcpAndNewPerson) === 'true',
  };
}

/** The older protocol has no room for the punch's id, so a repeat would be a second punch. */
const olderFieldsOf = (method: PunchMethod) => (isOlder() ? method.olderFields : undefined);

/** Nor does one customer's back end take it, whatever its generation. */
const takesId = () => !new CompanyHelper().isCompanyKelDor();

async function bodyOf(
  { method, attempt, config, suspectReason }: Submission,
  fields: Record<string, unknown>,
) {
  const unsigned = method.unsigned?.(attempt, config);
  const older = olderFieldsOf(method);
  if (older) {
    const SessionId = session.loginResponseData?.SessionId;
    // Those with a code aren't signed, and have no remark at first.
    if (method.isByCode)
      return { SessionId, ...Object.fromEntries(older.map((name) => [name, fields[name]])) };
    const own = Object.fromEntries(older.map((name) => [name, fields[name] ?? '']));
    return signedBody({ SessionId, ...own }, unsigned);
  }
  const clockFlag = takesId() ? { clockFlag: attempt.id } : {};
  const all = { ...fields, ...(await phoneFields(suspectReason)) };
  return method.isByCode ? { ...all, ...clockFlag } : signedBody(all, { ...clockFlag, ...unsigned });
}

/** Whose code was read, and where. */
const codeSteps: Record<string, string> = {
  [ClockConsts.CLOCK_STATE_NORMAL]: ClockConsts.CLOCK_LOG_QR_INDEPARTMENT_INRANGE,
  [ClockConsts.CLOCK_STATE_NORMAL_EXCEPTION]: ClockConsts.CLOCK_LOG_QR_INDEPARTMENT_OUTRANGE,
  [ClockConsts.CLOCK_STATE_OUTSIDE]: ClockConsts.CLOCK_LOG_QR_OUTDEPARTMENT_INRANGE,
  [ClockConsts.CLOCK_STATE_OUTSIDE_EXCEPTION]: ClockConsts.CLOCK_LOG_QR_OUTDEPARTMENT_OUTRANGE,
};

const whoAndWhere = () => [session.loginResponseData?.PersonID, new CompanyHelper().getCompanyCode()].join();

/** `isFirst`: no earlier try can have got through, and the phone keeps nothing to upload. */
async function send(
  submission: Submission,
  fields: Record<string, unknown>,
  mayLeave: () => boolean,
  isFirst = false,
): Promise<Verdict> {
  const { method, attempt } = submission;
  try {
    const body = await bodyOf(submission, fields);
    if (!mayLeave()) return { is: 'unclear' };
    const { data, warnMsg } = await postAnswer(method.url(), body);
    const reply = warnMsg ? { ...asPunchReply(data), warnMsg } : asPunchReply(data);
    const isFirstOfCode = method.isByCode && !attempt.reason;
    const verdict = readReply(reply, {
      type: method.type,
      isOlder: isOlder(),
      hasReason: attempt.reason !== '',
    });
    const step = isFirstOfCode && codeSteps[String(reply?.state ?? reply?.successCode)];
    if (step) appLog(step);
    localActionLog(`${method.logName}-提交打卡流程-打卡接口返回:${verdict.is}`);
    return verdict;
  } catch (error) {
    appLog(`${method.logName}-提交打卡流程-打卡失败:${error instanceof Error ? error.message : error}`);
    if (error instanceof RequestError && error.refused) return { is: 'refused', text: error.text };
    if (error instanceof RequestError && error.expired && isFirst) {
      // Without a session a new start is under way, which signs in by itself.
      const reason = `mobile.module.${AppConfig.sessionId ? 'login.sessionexpired' : 'clock.punch.failed'}`;
      return { is: 'refused', text: error.text || t(reason) };
    }
    return { is: 'unclear' };
  }
}

/** The code is another department's. */
const isFieldState = (state: string) =>
  state === ClockConsts.CLOCK_STATE_OUTSIDE || state === ClockConsts.CLOCK_STATE_OUTSIDE_EXCEPTION;

/** Of a punch by code only the answer tells where it was made. Outside the range that is where the phone is. */
function placeOf({ successCode, code = '', address }: PunchReply) {
  const isOutside = ['1', '3'].includes(String(successCode));
  return { devicename: code, ...(!isOutside && address && { address }) };
}

/**
 * Brings a punch to its outcome. It is on the phone before it leaves, so that it reaches the back end whatever happens
 * on the way; its id keeps it from being counted twice.
 */
export async function submitPunch(submission: Submission): Promise<Outcome> {
  const { method, attempt, address, config, mayWait, isOffline, lastTouched } = submission;
  const countsOnce = !olderFieldsOf(method) && takesId();
  const { match, picture, isField } = attempt;
  const fields = method.fields(attempt, address, config);
  const user_id = session.loginResponseData?.UserID ?? '';
  const puncher = whoAndWhere();
  // It would go out in the name of who has signed in since, or to the company where the person has gone on. And it
  // counts as it arrives, while the phone may have stopped the app for hours.
  const mayLeave = () => puncher === whoAndWhere() && phoneClock.now() - lastTouched < SOON;
  const record = recordPunch({
    type: method.type,
    cardtype: method.cardtype,
    user_id,
    // A beacon box tells where a field punch is made as well.
    address: ((!isField || match.Major) && match.Address) || address,
    devicename: match.MachineName ?? '',
    at: attempt.at,
    offlineData: mayWait && (countsOnce || isOffline) ? method.offlineData?.(attempt, fields) : undefined,
  });

  const isRepeat = countsOnce && punchIdAgain() === attempt.id;
  // What is uploaded later needs no second press.
  if (!record.isKept) beginPunch(attempt.id, attempt.at, countsOnce);
  if (picture) await record.addPhoto(picture);
  if (!isOffline) await askForPhoneRule();
  const wasCutOff = watchNetwork();
  let verdict: Verdict = isOffline
    ? { is: 'unclear' }
    : await send(submission, fields, mayLeave, !record.isKept && !isRepeat);
  if (verdict.is === 'unclear' && !record.isKept && !isOffline && countsOnce) {
    // Nobody else will send it again.
    await pause(SECOND);
    verdict = await send(submission, fields, mayLeave);
  }
  const hasLeft = !wasCutOff();
  if (verdict.is === 'unclear' && !isOffline && !countsOnce && !hasLeft)
    verdict = { is: 'refused', text: t('mobile.module.clock.punch.notsent') };
  if (verdict.is === 'taken') endPunch(attempt.id);
  // After an expired session the login page shows, and the person hears of it when signed in again.
  else if (user_id === session.loginResponseData?.UserID) {
    if (verdict.is === 'refused' && verdict.mayCount) beginPunch(attempt.id, attempt.at, countsOnce);
    punchWasTold(attempt.id, verdict.is === 'unclear' && !isOffline);
  }
  switch (verdict.is) {
    case 'taken': {
      const { reply } = verdict;
      const hasPhoto = record.taken(reply, method.isByCode && placeOf(reply));
      method.taken?.(attempt);
      if (hasPhoto) void submitOffline();
      // Nothing else would send it.
      else if (picture && reply.imageKey) sendPhoto(picture, reply.imageKey).catch(() => {});
      return verdict;
    }
    case 'unclear':
      if (!record.isKept) {
        if (isOffline || countsOnce) record.drop();
        else record.leaveOpen();
        if (isOffline) return { is: 'noRoom' };
        // Today's times may show it.
        emit('refreshCount');
        return { is: 'unclear' };
      }
      record.wait();
      void submitOffline();
      return { is: 'stored', time: attempt.at.time };
    case 'reasonNeeded':
      record.drop();
      if (!isFieldState(verdict.state) || config?.isAllowOutWork) return verdict;
      appLog(ClockConsts.CLOCK_LOG_QR_OUT_RANGE);
      return { is: 'refused', text: t('mobile.module.clock.new.outrange') };
    case 'refused':
      record.drop();
      return { is: 'refused', text: verdict.text || t('mobile.module.clock.punch.refused') };
    default:
      record.drop();
      return verdict;
  }
}
