import type { Wire } from '@/core/read';
import type { FormDetail } from './detail/readFormDetail';

/** A form as lists, messages and the detail reply carry it. */
export interface FormItem {
  formType: string;
  /** Tells the kinds of "Others" apart. */
  flag?: string;
  formDetail: Wire;
  subFormCount?: number;
  /** Made from a notice: `formDetail` holds `ProcessId` and `WorkItemId` only. */
  fromPush?: boolean;
}

export interface FormDetailParams {
  data: FormItem;
  /** Opened from the forms that wait for the person. */
  bottomMenuVisible?: boolean;
  /** Opened from the person's own forms. */
  iscacelVisible?: boolean;
  fromVerify?: boolean;
  isCanUploadAttachInDetail?: boolean;
  /** One of `FormConsts.RequestSource`. */
  entranceOfFormDetail?: number;
  /** A form that was opened from a notice has been signed. */
  listCallBack?: () => void;
}

export type SignAction = 'agree' | 'reject' | 'refuse';

export interface SignParams {
  /** The whole detail reply; `readFormDetail` reads it. */
  data: FormItem;
  /** To be called after a sign-off. Closes the detail and every screen above it. */
  callback: () => void;
  /** Loads the form anew, also in the detail. Null: it is gone; undefined: it can't be had now. */
  reload: () => Promise<FormDetail | null | undefined>;
  /** The child forms to sign, on the new workflow. */
  WorkItemIdList?: string[];
}

export interface SelectChildParams extends Omit<SignParams, 'WorkItemIdList'> {
  type: SignAction;
}

/** Which of the cached lists of types a filter offers: own forms, all, to apply for, to approve. */
export type TypeEntry = '1' | '2' | '3' | '4';

type FilterCallback = (types: string, isRecent: boolean, startDate: string, endDate: string) => void;

export interface FilterMenuParams {
  /** "All", or codes joined by "|". */
  currentFormType: string;
  isSelectedRecentTwoMonth: boolean;
  startDate: string;
  endDate: string;
  selectEntry: TypeEntry;
  doneCallback?: FilterCallback;
  resetCallback?: FilterCallback;
}

type RightMenuCallback = (
  types: string,
  typeList: string[],
  status: string,
  monthIndex: string,
  startDate: string,
  endDate: string,
  isRecent: boolean,
) => void;

export interface RightMenuParams {
  formTypeIdArray: readonly string[];
  isSelectedRecentTwoMonth: boolean;
  startDate: string;
  endDate: string;
  doneCallback?: RightMenuCallback;
  resetCallback?: RightMenuCallback;
}

export interface FormSearchParams {
  formType: string;
  formStatus: string;
  monthIndex: number | string;
  startDate: string;
  endDate: string;
  formFlag?: '0' | '1';
}

export type MyFormsParams = { shouldBackHome?: boolean } | undefined;
