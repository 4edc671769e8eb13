import { useEffect, useRef } from 'react';
import { on } from '@/core/events';
import { type Page, type Paged, usePaged } from '@/core/paged';
import { type Fields, fieldsOf } from '@/core/read';
import { kindKeyOf } from '../kinds';
import { numberOf, processIdOf, readFormItem } from '../kinds/formFields';
import { loadTypeNames } from '../kinds/typeNames';
import type { FormItem } from '../params';

const PAGE_SIZE = 10;

/** Where a run of pages stands. The back end lists workflow forms (`count`) first, then HR forms (`hrCount`). */
export interface Cursor {
  page: number;
  size: number;
  latestDateTime: string;
  totalCount: number;
  hrCount: number;
  count: number;
}

export interface FormRow {
  id: string;
  item: FormItem;
  /** What the page after this row's is asked for with. */
  next: Cursor;
}

export const firstCursor: Cursor = {
  page: 1,
  size: PAGE_SIZE,
  latestDateTime: '',
  totalCount: -1,
  hrCount: -1,
  count: -1,
};

/** Keeps later pages from shifting when a form is filed meanwhile. Each of the two parts has its own. */
function anchorAfter({ page, latestDateTime }: Cursor, reply: Fields, anchorsFirstPage: boolean): string {
  const [first] = reply.rows('detail', (row) => row.record('formDetail').wire);
  if (reply.flag('isBeginHrForm') && first) return String(first.applyDate ?? '');
  const pastWorkflowForms = page * PAGE_SIZE - (reply.number('count') ?? Number.NaN);
  if (reply.has('hrCount') && pastWorkflowForms >= 0 && pastWorkflowForms <= PAGE_SIZE) return '';
  return page === 1 && anchorsFirstPage ? String(first?.ApplyDTM ?? '') : latestDateTime;
}

export function readFormPage(reply: Fields, cursor: Cursor, anchorsFirstPage = true): Page<FormRow> {
  const [count, hrCount = 0] = [reply.number('count'), reply.number('hrCount')];
  const totalCount = reply.number('totalCount') ?? count ?? 0;
  const latestDateTime = anchorAfter(cursor, reply, anchorsFirstPage);
  const next = { ...cursor, latestDateTime, totalCount, hrCount, count: count ?? totalCount - hrCount };
  const rows = reply.rows('detail', (row, index) => {
    const item = readFormItem(row);
    const form = fieldsOf(item.formDetail);
    const own = [processIdOf(item), form.text('WorkItemId'), numberOf(form)].join(' ').trim();
    return { id: `${kindKeyOf(item)} ${own || `${cursor.page}.${index}`}`, item, next };
  });
  // A page may end short where the two parts meet, so rows are counted, not pages.
  return { rows, total: next.count + hrCount };
}

export interface FormSource<In> {
  /** Gives the reply as it comes. */
  request(inputs: In, cursor: Cursor, tag: string): Promise<unknown>;
  /** The inputs as they are by now; those of the first page also count for the later ones. */
  renewed?(inputs: In): In;
  /** For the counts of a status menu. `afterChange`: a form was filed, withdrawn or signed. */
  onFirstPage?(reply: Fields, inputs: In, afterChange: boolean): void;
  anchorsFirstPage?: boolean;
  /** False while a change elsewhere must not reload the list. */
  followsChanges?: boolean;
}

/** The pages of any list of forms. It starts again whenever a form has changed. */
export function useFormPages<In>(inputs: In | undefined, source: FormSource<In>): Paged<FormRow> {
  const hasChanged = useRef(false);
  const firstAsked = useRef<In>(undefined);
  const paged = usePaged<In, FormRow>(inputs, {
    idOf: ({ id }) => id,
    async load(given, { page, before, tag }) {
      const asked = (page === 1 ? source.renewed?.(given) : firstAsked.current) ?? given;
      const cursor = { ...(before.at(-1)?.next ?? firstCursor), page };
      const [answer] = await Promise.all([source.request(asked, cursor, tag), loadTypeNames()]);
      const reply = fieldsOf(answer);
      if (page === 1) {
        firstAsked.current = asked;
        source.onFirstPage?.(reply, asked, hasChanged.current);
        hasChanged.current = false;
      }
      return readFormPage(reply, cursor, source.anchorsFirstPage);
    },
  });
  useEffect(() =>
    on('REFRESH_CORNER_EVENT', (isNeeded) => {
      if (!isNeeded || source.followsChanges === false) return;
      hasChanged.current = true;
      void paged.reload();
    }),
  );
  return paged;
}
