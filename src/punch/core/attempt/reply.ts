import { asFlag, asRecord, texts } from '@/core/read/shapes';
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

/** Codes 1 and 3 are punches taken with an exception. */
const takenCodes = ['0', '1', '2', '3'];

/** No punch by code counts in these states before its reason is there, whatever its `successCode`. */
const reasonFirst = ['3', '4'];

export function readReply(reply: PunchReply | null | undefined, isFirstOfCode = false): Verdict {
  if (!reply || typeof reply !== 'object') return { is: 'unclear' };
  if (reply.deviceCheck === false) return { is: 'otherPhone', model: reply.origPhoneModel ?? '' };
  const [code, state] = [reply.successCode ?? '', reply.state ?? ''].map(String) as [string, string];
  if (isFirstOfCode && reasonFirst.includes(state)) return { is: 'reasonNeeded', state };
  if (takenCodes.includes(code)) return { is: 'taken', reply };
  if (code === '4') return { is: 'reasonNeeded', state };
  // Only the older back ends judge by `state`: there 1 to 3 ask for the reason first.
  if (code === '' && state !== '')
    return state === '0' ? { is: 'taken', reply } : { is: 'reasonNeeded', state };
  return code || reply.warnMsg ? { is: 'refused', text: reply.warnMsg, mayCount: !code } : { is: 'unclear' };
}
