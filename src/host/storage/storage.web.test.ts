/*
 * Runs the web storage on an imitated localStorage that counts changes, so that a tab can be
 * killed, or another tab can write, at a chosen point of a commit. Each openStorage call stands
 * for a tab, and all of them share the same items. The clock is set by hand, for a journal is
 * undone only once it is a second old.
 */
import { openStorage } from './index.web';
import type { Change } from './types';

/** A browser's storage that can be full, and that can die under the page. */
class Browser {
  items = new Map<string, string>();
  room = Number.POSITIVE_INFINITY;
  /** Changes that still come through before the tab is killed. */
  lives = Number.POSITIVE_INFINITY;
  /** Happens before the next change but that many. */
  soon: { changes: number; happens(): void } | undefined;

  get length() {
    return this.items.size;
  }
  key = (at: number) => [...this.items.keys()][at] ?? null;
  getItem = (key: string) => this.items.get(key) ?? null;
  removeItem(key: string) {
    this.live();
    this.items.delete(key);
  }
  setItem(key: string, text: string) {
    this.live();
    // The value being replaced doesn't count: with room for 20, 12 taken by others and a key of 3,
    // a text of 5 still fits.
    const others = [...this.items].reduce(
      (sum, [name, value]) => sum + (name === key ? 0 : name.length + value.length),
      0,
    );
    if (others + key.length + text.length > this.room) {
      // The storage tells 'full' from 'failed' by this name.
      throw Object.assign(new Error('no room'), { name: 'QuotaExceededError' });
    }
    this.items.set(key, text);
  }
  used = () => [...this.items].reduce((sum, [key, text]) => sum + key.length + text.length, 0);
  private live() {
    // With 2 lives two changes pass, and the third and all later ones throw, so the dying tab
    // can't clean up either.
    if (this.lives <= 0) throw new Error('killed');
    this.lives -= 1;
    // With changes at 2, two pass and happens runs before the third. Its own writes come through
    // here as well, with soon already cleared.
    if (this.soon && this.soon.changes-- === 0) {
      const { happens } = this.soon;
      this.soon = undefined;
      happens();
    }
  }
}

let browser: Browser;
let listeners: EventListener[];
const open = () => openStorage(() => {});
/**
 * Opens anew each time, so it reads as a reloaded page does, after recovery.
 */
const texts = () =>
  open()
    .load('A')
    .map(({ id, text }) => `${id} ${text}`);

/**
 * AB begins like A, so loading A must not take its rows along.
 */
const first: Change[] = [
  { type: 'A', id: 1, text: 'one' },
  { type: 'A', id: 2, text: 'two' },
  { type: 'AB', id: 3, text: 'another type' },
];
const second: Change[] = [
  { type: 'A', id: 1 },
  { type: 'A', id: 2, text: 'changed' },
  { type: 'A', id: 4, text: 'four' },
];

beforeEach(() => {
  browser = new Browser();
  globalThis.localStorage = browser as unknown as Storage;
  listeners = [];
  globalThis.addEventListener = jest.fn((_, listener) => listeners.push(listener as EventListener));
  jest.useFakeTimers({ now: 1_700_000_000_000 });
  open().commit(first);
});

test('a tab that is killed during a write leaves all of it or nothing', () => {
  const before = ['1 one', '2 two'];
  const after = ['2 changed', '4 four'];
  const seen = new Set<string>();
  // The second write makes six changes: journal, one removal, two texts, stamp, removal of the
  // journal. With 4 lives the stamp is missing and the old rows return; with 5 it is set and the
  // new ones stay.
  for (let lives = 0; lives < 12; lives++) {
    browser.items.clear();
    browser.lives = Number.POSITIVE_INFINITY;
    open().commit(first);
    browser.lives = lives;
    try {
      open().commit(second);
    } catch {}
    browser.lives = Number.POSITIVE_INFINITY;
    // Makes the journal older than a second; a younger one would pass for that of a tab still
    // writing.
    jest.advanceTimersByTime(2000);
    const found = texts();
    expect([before, after]).toContainEqual(found);
    seen.add(found.join());
    // A later write and another opening must not bring back the other state.
    open().commit([{ type: 'AB', id: 5, text: 'next' }]);
    expect(texts()).toEqual(found);
  }
  expect(seen.size).toBe(2);
});

test('tabs that write at the same time leave each other’s rows alone', () => {
  const [own, other] = [open(), open()];
  for (let changes = 0; changes < 5; changes++) {
    const stamp = own.stamp();
    const id = 10 + changes * 2;
    // The own commit makes five changes, and the loop puts the other tab's whole commit before
    // each in turn.
    browser.soon = { changes, happens: () => other.commit([{ type: 'A', id, text: 'theirs' }]) };
    own.commit([
      { type: 'A', id: id + 1, text: 'own' },
      { type: 'AB', id: id + 1, text: 'own' },
    ]);
    expect(texts().slice(-2)).toEqual([`${id} theirs`, `${id + 1} own`]);
    expect(own.stamp()).not.toBe(stamp);
  }
  const stamp = own.stamp();
  // Nothing is written here: the event alone raises the count that is part of the stamp.
  for (const hear of listeners) hear({ key: 'zarn.stamp' } as StorageEvent);
  expect(own.stamp()).not.toBe(stamp);
});

test('a full store says so, keeps what it has, and still lets go', () => {
  browser.room = browser.used() + 60;
  const large = [
    { type: 'A', id: 1, text: 'x' },
    { type: 'A', id: 9, text: 'y'.repeat(100) },
  ];
  // The journal needs more than the 60 characters left, and the rows would grow from 15 to 125, so
  // commit throws before it touches them.
  expect(() => open().commit(large)).toThrow(expect.objectContaining({ kind: 'full' }));
  expect(texts()).toEqual(['1 one', '2 two']);

  // Leaves no room for a journal, but the rows shrink from 30 characters to 24, so commit goes on
  // without one.
  browser.room = browser.used();
  open().commit([
    { type: 'A', id: 1, text: '' },
    { type: 'A', id: 2, text: '' },
  ]);
  expect(texts()).toEqual(['1 ', '2 ']);
});

test('another tab sees that something was written, and a damaged row is put aside', () => {
  const [own, other] = [open(), open()];
  const stamp = own.stamp();
  other.commit(second);
  expect(own.stamp()).not.toBe(stamp);
  own.setAside('A', [4]);
  expect(texts()).toEqual(['2 changed']);
  expect(browser.getItem('zarn.damaged.A.4')).toBe('four');
});
