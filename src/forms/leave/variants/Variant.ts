import type { UrlBuilder } from '@/core/net';
import type { AttachmentsOptions } from '@/forms/common/attachments';
import type { LeaveParams } from '../params';
import type { LeaveCheck, PhotoRule } from '../services/checks';
import type { Draft, Duration, Edit, Filled } from '../services/draft';
import type { LeaveType, Mode } from '../services/records';

/** Which rows a form has at the moment. */
export interface Layout {
  hasLevels?: boolean;
  birthdays?: boolean;
  description?: 'text' | 'page';
  /** On offer; none hides the row. */
  modes: Mode[];
  defaultShift?: boolean;
  dates: 'date' | 'dateTime';
  endDate: boolean;
  startTime?: 'shown' | 'picked';
  endTime?: 'shown' | 'picked';
  isInDays: boolean;
  picksHours?: boolean;
  /** The unit in the title of the second duration. */
  converted?: 'days' | 'hours';
  splitsHours?: boolean;
  flexible?: boolean;
  repeat?: 'count' | 'countOrDate';
  custom?: boolean;
  reason: boolean;
  /** `hint` is a text key. */
  remark?: { hint: string; isRequired: boolean };
}

/** All that one form does differently from the others. */
export interface Variant {
  title?(): string;
  loadTypes(tag: string): Promise<LeaveType[]>;
  open(first: LeaveType, params: LeaveParams | undefined): Draft;
  /** A text refuses the edit, and says why. */
  edit(draft: Draft, edit: Edit, shown: Duration | undefined): Draft | string;
  /** Whether the repeat count is part of the duration request. */
  asksWithCount?: boolean;
  /** What is wrong with the span. Nothing is asked while there is something. */
  spanProblem(draft: Draft): string | undefined;
  /** Whether the back end has to be asked; by default always. */
  asks?(draft: Draft): boolean;
  measure(draft: Draft, tag: string): Promise<Duration>;
  /** Where the person says how long the leave is. */
  ownDuration?(draft: Draft): Duration | undefined;
  /** Text keys. */
  modeNames: Partial<Record<Mode, string>>;
  layout(filled: Filled): Layout;
  /** A new type starts with an empty remark. */
  clearsRemark?: boolean;
  /** With `upload` the body lists the photos' ids, without it the photos themselves. */
  photos(type: LeaveType): AttachmentsOptions & { limit: number };
  photoRule: PhotoRule;
  checks: LeaveCheck[];
  /** Something that the person should know before the form goes out. It is said once. */
  caution?(filled: Filled): Promise<string | undefined>;
  request(filled: Filled, AttachmentList: unknown[]): { url: UrlBuilder; body: object };
  balance(): 'screen' | 'credits' | 'vornel';
}
