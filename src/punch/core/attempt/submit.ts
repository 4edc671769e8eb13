import { device } from '@/core/device';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import { post, RequestError } from '@/core/net';
import { ClockConsts } from '@/core/punch';
import { session } from '@/core/session';
import { getZarnUId } from '@/core/session/records';
import { CompanyHelper } from '@/core/tenant';
import { sendPhoto, submitOffline } from '../records/queue';
import { recordPunch } from '../records/recorder';
import { SECOND } from '../time/clock';
import type { PunchTypeConfig } from '../types';
import type { Attempt } from './attempt';
import type { PunchMethod } from './method';
import { pause } from './place';
import { beginPunch, endPunch } from './punchId';
import { type PunchReply, readReply, type Verdict } from './reply';
import { signedBody } from './signedBody';

export type Outcome =
  | Exclude<Verdict, { is: 'unclear' | 'refused' }>
  | { is: 'refused'; text: string }
  /** Nobody knows, and the phone can't keep it. A new press sends the same punch again. */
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
  /** The back end isn't asked. */
  isOffline: boolean;
}

/** What every punch tells about the phone. */
async function phoneFields(suspectReason: string) {
  const mustBeBound = session.companyResponseData?.verNine?.cardChanging;
  return {
    macsn: await getZarnUId(),
    phoneModel: device.mobileName,
    suspect: suspectReason === '0' ? '0' : '1',
    suspectReason,
    mobileSource: 1,
    osVersion: device.mobileOS,
    deviceCheck:
      mustBeBound === true && String(session.loginResponseData?.SysParaInfo?.dcpAndNewPerson) === 'true',
  };
}

async function send(
  { method, attempt, suspectReason }: Submission,
  fields: Record<string, unknown>,
): Promise<Verdict> {
  try {
    const clockFlag = new CompanyHelper().isCompanyKelDor() ? {} : { clockFlag: attempt.id };
    const all = { ...fields, ...(await phoneFields(suspectReason)) };
    const body = method.isByCode
      ? { ...all, ...clockFlag }
      : await signedBody(all, { ...clockFlag, ...method.unsigned?.(attempt) });
    // Somebody else has signed in: it would go out in their name.
    if (fields.personId !== session.loginResponseData?.PersonID) return { is: 'unclear' };
    const reply = await post<PunchReply | null>(method.url(), body);
    const verdict = readReply(reply, method.isByCode && !attempt.reason);
    localActionLog(`${method.logName}-提交打卡流程-打卡接口返回:${verdict.is}`);
    return verdict;
  } catch (error) {
    if (error instanceof RequestError && error.refused) return { is: 'refused', text: error.text };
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
  const { method, attempt, address, config, isOffline } = submission;
  const { match, picture, isField } = attempt;
  const fields = method.fields(attempt, address, config);
  const user_id = session.loginResponseData?.UserID ?? '';
  const record = recordPunch({
    type: method.type,
    cardtype: method.cardtype,
    user_id,
    // A beacon box tells where a field punch is made as well.
    address: ((!isField || match.Major) && match.Address) || address,
    devicename: match.MachineName ?? '',
    at: attempt.at,
    offlineData: method.offlineData?.(attempt, fields),
  });

  // What is uploaded later needs no second press.
  if (!record.isKept) beginPunch(attempt.id);
  if (picture) await record.addPhoto(picture);
  let verdict: Verdict = isOffline ? { is: 'unclear' } : await send(submission, fields);
  if (verdict.is === 'unclear' && !record.isKept && !isOffline) {
    // Nobody else will send it again.
    await pause(SECOND);
    verdict = await send(submission, fields);
  }
  if (verdict.is === 'taken') endPunch(attempt.id);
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
        record.drop();
        return { is: isOffline ? 'noRoom' : 'unclear' };
      }
      record.wait();
      void submitOffline();
      return { is: 'stored', time: attempt.at.time };
    case 'reasonNeeded':
      record.drop();
      return isFieldState(verdict.state) && !config?.isAllowOutWork
        ? { is: 'refused', text: t('mobile.module.clock.new.outrange') }
        : verdict;
    case 'refused':
      record.drop();
      return { is: 'refused', text: verdict.text || t('mobile.module.clock.punch.refused') };
    default:
      record.drop();
      return verdict;
  }
}
