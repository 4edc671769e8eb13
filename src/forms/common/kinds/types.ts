import type { ComponentType } from 'react';
import type { Fields } from '@/core/read';
import type { FormDetail } from '../detail/readFormDetail';
import type { FormItem } from '../params';

/** The applicant's own forms, those that wait for an approver, or those that he has decided. */
export type FormList = 'mine' | 'pending' | 'decided';

export interface Line {
  label: string;
  value: string;
}

export interface CardContent {
  /** The kind's name, unless given. */
  title?: string;
  /** The form's own status code, unless given; '' shows none. */
  status?: string;
  /** In place of the status code's word. */
  statusWord?: string;
  lines: (Line | false)[];
}

export interface CardContext {
  list: FormList;
  isApprover: boolean;
  /** How many child forms it holds. */
  count: number;
}

export interface FormKind {
  /** The text key of its name, on cards and in filters. */
  name: string;
  /** The text key of its name in search results, where that differs. */
  searchName?: string;
  /** The text key of its detail screen's title, if it has one of its own. */
  title?: string;
  card(form: Fields, context: CardContext): CardContent;
}

export interface DetailProps {
  detail: FormDetail;
  /** The row or notice that the screen was opened with. */
  item: FormItem;
  /** One of `FormConsts.RequestSource`. */
  entrance: number;
  reload(): unknown;
}

/** The body of the detail screen by kind key: the form type, or "Others:6" for a flag. */
export type DetailViews = Record<
  string,
  (() => Promise<{ default: ComponentType<DetailProps> }>) | undefined
>;
