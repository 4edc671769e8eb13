import { asFlag, asRecord, texts } from '@/core/read/shapes';
import type { PunchType } from '../types';

/** What the back ends answer to a punch, over all its types. */
export interface PunchReply {
  successCode?: string | number;
  state?: string | number;
  /** False: the phone isn't the one on record. */
  deviceCheck?: boolean;
  origPhoneModel?: string;
  /** When the punch counts, "YYYY-MM-DD HH:mm:ss". */
  punchTime?: string;
  /** The time to show. */
  timestamp?: string;
  /** The punch waits for approval. */
  needApprove?: boolean;
  /** The photo is to be uploaded under it. */
  imageKey?: string;
  /** The place of a punch by code. */
  address?: string;
  code?: string;
  /** Comes beside the reply, also beside that of a punch that was taken. */
  warnMsg?: string;
}

export const asPunchReply = asRecord({
  ...texts(
    'successCode',
    'state',
    'origPhoneModel',
    'punchTime',
    'timestamp',
    'imageKey',
    'address',
    'code',
    'warnMsg',
  ),
  deviceCheck: asFlag,
  needApprove: asFlag,
});

export type Verdict =
  | { is: 'taken'; reply: PunchReply }
  /** `state` says why, if the back end does; see `ClockConsts`. */
  | { is: 'reasonNeeded'; state: string }
  | { is: 'otherPhone'; model: string }
  /** `mayCount`: a warning without a code leaves open whether it was taken all the same. */
  | { is: 'refused'; text?: string; mayCount?: boolean }
  /** Says nothing about the punch. */
  | { is: 'unclear' };

/** What was asked, which decides how the codes are to be read. */
export interface Question {
  type: PunchType;
  isOlder: boolean;
  hasReason: boolean;
}

/** `successCode`s of a punch that was taken: in the range, and as a field punch. */
const plain = ['0', '2'];
/** The same with an exception; only some of the back end's ways take punches so. */
const withException = ['1', '3'];

function takenCodes({ type, isOlder, hasReason }: Question): string[] {
  // Without a reason an older back end only takes a code that has nothing against it.
  if (type === 'APP_QR' && isOlder && !hasReason) return ['0'];
  return type === 'APP_QR' || (type === 'APP_BHT' && isOlder) ? [...plain, ...withException] : plain;
}

/** In these states no punch counts before its reason is there, whatever its `successCode`. */
const reasonFirst = ['3', '4'];

export function readReply(reply: PunchReply | null | undefined, question: Question): Verdict {
  if (!reply || typeof reply !== 'object') return { is: 'unclear' };
  if (reply.deviceCheck === false) return { is: 'otherPhone', model: reply.origPhoneModel ?? '' };
  const [code, state] = [reply.successCode ?? '', reply.state ?? ''].map(String) as [string, string];
  const isFirstOfCode = question.type === 'APP_QR' && !question.hasReason;
  if (isFirstOfCode && !question.isOlder && reasonFirst.includes(state)) return { is: 'reasonNeeded', state };
  if (takenCodes(question).includes(code)) return { is: 'taken', reply };
  if (question.type === 'APP_BHT' && state === '0') return { is: 'taken', reply };
  if (code === '4') return { is: 'reasonNeeded', state };
  // Only the older back ends judge by `state`: there 1 to 3 ask for the reason first.
  if (state !== '' && (code === '' || (isFirstOfCode && question.isOlder)))
    return state === '0' ? { is: 'taken', reply } : { is: 'reasonNeeded', state };
  const mayCount = code === '' || withException.includes(code);
  return code || reply.warnMsg ? { is: 'refused', text: reply.warnMsg, mayCount } : { is: 'unclear' };
}
