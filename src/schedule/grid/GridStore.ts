import { ABORT } from '@/core/net';
import { ownPersonId } from '@/core/session/requestFields';
import { type Cell, type CellRule, type Person, ruleOf } from './cells';
import { type GridFrame, getCells } from './gridReads';
import type { Group } from './gridWrites';
import { AT_ONCE } from './inTurns';

export interface RowState {
  /** `stale`: not asked yet, or written since. Cells from before stay on show, but take no presses. */
  status: 'stale' | 'loaded' | 'failed';
  cells: ReadonlyMap<string, Cell>;
  selected: ReadonlySet<string>;
}

const unasked: RowState = { status: 'stale', cells: new Map(), selected: new Set() };
const keyOf = ({ personId, shiftDate }: Cell) => `${personId} ${shiftDate}`;
let calls = 0;

/**
 * The cells and the selection of one unit and period. Rows are loaded while they are watched, and a row's state only
 * changes its identity when that row changes.
 */
export class GridStore {
  private readonly rows = new Map<string, RowState>();
  private readonly chosen = new Map<string, Cell>();
  private readonly watched = new Set<string>();
  /** Request tags, by person. */
  private readonly running = new Map<string, string>();
  private readonly listeners = new Set<() => void>();
  private isSelectingAll = false;
  private isStopped = false;

  /** A tap selects. It counts at once, while the cells may take a moment to look like it. */
  isEditing = false;

  /** In the order of the taps. */
  selection: readonly Cell[] = [];

  constructor(readonly frame: GridFrame) {}

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  rowOf = (personId: string): RowState => this.rows.get(personId) ?? unasked;

  ruleOf = (person: Person, cell: Cell): CellRule =>
    ruleOf(person, cell, { ownPersonId: ownPersonId(), closesOnLeaving: this.frame.closesOnLeaving });

  /** While "select all" waits for people out of view: the share of them that has come. */
  progress = (): number | undefined => {
    const { persons } = this.frame;
    if (!this.isSelectingAll) return undefined;
    return persons.filter(({ personId }) => !this.isStale(personId)).length / persons.length;
  };

  watch(personId: string): () => void {
    this.watched.add(personId);
    this.loadNext();
    return () => this.watched.delete(personId);
  }

  /** After a write, or a failed load. An answer under way may be from before the write. */
  reload(personId: string): void {
    this.abort(personId);
    this.change(personId, { status: 'stale' });
    this.loadNext();
    this.tell();
  }

  toggle(cell: Cell): void {
    const selected = new Set(this.rowOf(cell.personId).selected);
    if (selected.delete(cell.shiftDate)) {
      this.chosen.delete(keyOf(cell));
    } else {
      selected.add(cell.shiftDate);
      this.chosen.set(keyOf(cell), cell);
    }
    this.change(cell.personId, { selected });
    this.selection = [...this.chosen.values()];
    this.tell();
  }

  /** What may be selected is only known of loaded rows, so this loads the others first. */
  selectAll(): void {
    this.isSelectingAll = true;
    for (const [personId, { status }] of this.rows) {
      if (status === 'failed') this.change(personId, { status: 'stale' });
    }
    this.loadNext();
    this.finishSelectingAll();
    this.tell();
  }

  clearSelection(): void {
    this.isSelectingAll = false;
    for (const [personId, { selected }] of this.rows) {
      if (selected.size > 0) this.change(personId, { selected: unasked.selected });
    }
    this.chosen.clear();
    this.selection = [];
    this.tell();
  }

  /** The selection, by employee. */
  groups(): Group[] {
    return this.frame.persons.flatMap((person, at) => {
      const { cells, selected } = this.rowOf(person.personId);
      const own = [...selected].sort().flatMap((date) => cells.get(date) ?? []);
      return own.length > 0 ? [{ person, sessionKey: String(at), cells: own }] : [];
    });
  }

  /** Those whom "select all" had to leave out. */
  unloaded = (): Person[] =>
    this.frame.persons.filter(({ personId }) => this.rowOf(personId).status === 'failed');

  /** For good: nobody looks at the grid any more, or the session has ended. */
  stop(): void {
    this.isStopped = true;
    this.isSelectingAll = false;
    for (const personId of [...this.running.keys()]) this.abort(personId);
  }

  private isStale = (personId: string) => this.rowOf(personId).status === 'stale';

  private abort(personId: string): void {
    const tag = this.running.get(personId);
    this.running.delete(personId);
    if (tag) ABORT(tag);
  }

  private loadNext(): void {
    if (this.isStopped) return;
    const others = this.isSelectingAll ? this.frame.persons.map(({ personId }) => personId) : [];
    for (const personId of [...this.watched, ...others]) {
      if (this.running.size >= AT_ONCE) return;
      if (this.isStale(personId) && !this.running.has(personId)) void this.load(personId);
    }
  }

  private async load(personId: string): Promise<void> {
    const tag = `grid row ${++calls}`;
    this.running.set(personId, tag);
    const cells = await getCells(personId, this.frame.dates, tag).catch(() => undefined);
    if (this.running.get(personId) !== tag) return;
    this.running.delete(personId);
    this.change(personId, {
      status: cells ? 'loaded' : 'failed',
      cells: new Map(cells?.map((cell) => [cell.shiftDate, cell])),
    });
    this.loadNext();
    this.finishSelectingAll();
    this.tell();
  }

  private finishSelectingAll(): void {
    if (this.progress() !== 1) return;
    this.isSelectingAll = false;
    for (const person of this.frame.persons) {
      const { cells } = this.rowOf(person.personId);
      const open = this.frame.dates
        .flatMap((date) => cells.get(date) ?? [])
        .filter((cell) => this.ruleOf(person, cell).isOpen);
      for (const cell of open) this.chosen.set(keyOf(cell), cell);
      this.change(person.personId, { selected: new Set(open.map(({ shiftDate }) => shiftDate)) });
    }
    this.selection = [...this.chosen.values()];
  }

  private change(personId: string, change: Partial<RowState>): void {
    this.rows.set(personId, { ...this.rowOf(personId), ...change });
  }

  private tell(): void {
    for (const listener of this.listeners) listener();
  }
}
