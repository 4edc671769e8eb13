import { useLayoutEffect, useReducer, useState } from 'react';
import { type Call, keyOf } from '@/core/latest';
import { ABORT, RequestError } from '@/core/net';

interface PageCall<Row> extends Call {
  /** From 1. */
  page: number;
  /** The rows so far, for back ends that go on from an offset or from the last row. */
  before: readonly Row[];
}

/** More pages follow by `hasMore`, else by `total`, else by the source's `pageSize`; else this is the only one. */
export interface Page<Row> {
  rows: readonly Row[];
  total?: number;
  hasMore?: boolean;
}

export interface PageSource<In, Row> {
  load(inputs: In, call: PageCall<Row>): Promise<Page<Row>>;
  idOf(row: Row): string;
  pageSize?: number;
}

interface PagedState<Row> {
  rows: readonly Row[];
  total?: number;
  hasMore: boolean;
  /** The first page has come. */
  isLoaded: boolean;
  /** `first`: nothing is shown yet; `refresh`: the person has asked for it; `reload`: the app has. */
  loading?: 'first' | 'refresh' | 'reload' | 'more';
  /** Why the first page failed. Rows from before stay. */
  error?: unknown;
  /** Why a later page failed. */
  moreError?: unknown;
}

export interface Paged<Row> extends PagedState<Row> {
  /** Differs for other inputs. */
  key: string;
  idOf(row: Row): string;
  /** Starts again at the first page; pages under way are dropped. */
  refresh(): Promise<void>;
  /** The same without a spinner, for changes made elsewhere. */
  reload(): Promise<void>;
  loadMore(): Promise<void>;
  /** Changes the rows shown: one was read, or deleted. */
  update(change: (rows: readonly Row[]) => readonly Row[]): void;
}

const nothing: PagedState<never> = { rows: [], hasMore: false, isLoaded: false };

let calls = 0;

class Pages<In, Row> {
  key = '';
  state: PagedState<Row> = nothing;
  private tag = '';
  private page = 0;
  private received = 0;
  /** How many pages in a row have brought nothing new. */
  private idle = 0;

  constructor(
    public source: PageSource<In, Row>,
    private readonly onChange: () => void,
  ) {}

  start(inputs: In): void {
    this.key = keyOf(inputs);
    this.state = nothing;
    void this.load(inputs, 'first');
  }

  stop(): void {
    ABORT(this.tag);
    this.tag = '';
  }

  set(change: Partial<PagedState<Row>>): void {
    this.state = { ...this.state, ...change };
    this.onChange();
  }

  async load(inputs: In, loading: NonNullable<PagedState<Row>['loading']>): Promise<void> {
    const isMore = loading === 'more';
    if (keyOf(inputs) !== this.key || (isMore && (this.tag || !this.state.hasMore))) return;
    this.stop();
    const tag = `page ${++calls}`;
    this.tag = tag;
    const page = isMore ? this.page + 1 : 1;
    const before = isMore ? this.state.rows : [];
    this.set({ loading: this.state.isLoaded ? loading : 'first', error: undefined, moreError: undefined });
    try {
      const answer = await this.source.load(inputs, { page, before, tag, isFresh: loading === 'refresh' });
      if (tag !== this.tag) return;
      this.tag = '';
      this.take(answer, page);
    } catch (failure) {
      if (this.tag !== tag) return;
      this.tag = '';
      const error = failure ?? new RequestError();
      this.set({ loading: undefined, ...(isMore ? { moreError: error } : { error }) });
    }
  }

  private take({ rows, total, hasMore }: Page<Row>, page: number): void {
    const { idOf, pageSize } = this.source;
    const before = page === 1 ? [] : this.state.rows;
    // A row that was added since the last page pushes that page's last row into this one.
    const byId = new Map([...before, ...rows].map((row) => [idOf(row), row]));
    this.page = page;
    this.received = (page === 1 ? 0 : this.received) + rows.length;
    const isFull = pageSize !== undefined && rows.length >= pageSize;
    this.idle = byId.size > before.length ? 0 : this.idle + 1;
    // So many new rows may have come that they push a whole page into the next, but not two while somebody scrolls: a
    // back end that ignores the page number would be asked for ever.
    const goesOn = rows.length > 0 && this.idle < 2 && (total === undefined ? isFull : this.received < total);
    this.set({
      rows: [...byId.values()],
      total,
      hasMore: hasMore ?? goesOn,
      isLoaded: true,
      loading: undefined,
    });
  }
}

/** A list that comes page by page and belongs to exactly these inputs. Without inputs there is nothing to ask. */
export function usePaged<In, Row>(inputs: In | undefined, source: PageSource<In, Row>): Paged<Row> {
  const [, render] = useReducer((count: number) => count + 1, 0);
  const [pages] = useState(() => new Pages(source, render));
  pages.source = source;
  const key = inputs === undefined ? '' : keyOf(inputs);

  // biome-ignore lint/correctness/useExhaustiveDependencies: equal inputs are the same question
  useLayoutEffect(() => {
    if (inputs === undefined) return;
    pages.start(inputs);
    return () => pages.stop();
  }, [pages, key]);

  const load = (kind: 'refresh' | 'reload' | 'more') => async () =>
    inputs === undefined ? undefined : pages.load(inputs, kind);
  const asked: PagedState<Row> = key === pages.key ? pages.state : { ...nothing, loading: 'first' };
  return {
    ...(inputs === undefined ? nothing : asked),
    key,
    idOf: source.idOf,
    refresh: load('refresh'),
    reload: load('reload'),
    loadMore: load('more'),
    update: (change) => pages.set({ rows: change(pages.state.rows) }),
  };
}

/** Rows that are all at hand, for a `PagedList`. */
export function allRows<Row>(
  rows: readonly Row[],
  idOf: (row: Row) => string,
  refresh: () => unknown = () => {},
): Paged<Row> {
  const again = async () => void (await refresh());
  const still = async () => {};
  return {
    key: '',
    rows,
    idOf,
    hasMore: false,
    isLoaded: true,
    refresh: again,
    reload: again,
    loadMore: still,
    update: still,
  };
}
