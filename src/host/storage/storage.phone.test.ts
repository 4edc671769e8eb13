/*
 * Runs the phone's storage on sql.js, which works in memory: a database is loaded from its file
 * when opened and exported back after each statement that ends outside a transaction. Tests make
 * damage by changing the file between openings, and a full disk by limiting the pages. The folder
 * is emptied before each test, but the key that ./index remembers lasts through all of them.
 */
import { readFileSync } from 'node:fs';
import { Directory, File, Paths } from 'expo-file-system';
import initSqlJs, { type Database, type SqlJsStatic } from 'sql.js';
import * as keychain from '@/host/keychain';
import { openStorage } from './index.ts';

/** SQLite itself, on the files of the test's phone. */
let mockSqlite: SqlJsStatic;
/** The statement that gave a database its key last. */
let mockKey = '';
/** Leaves this much room for the database. */
let mockPages = 0;
/**
 * Names of the databases that are open, by which a test sees that a failed rescue has closed its
 * own.
 */
const mockOpen = new Set<string>();

// Jest lifts this call above the imports and lets its factory use outer variables only if their
// names begin with mock. That is why the file system is required inside.
jest.mock('expo-sqlite', () => ({
  openDatabaseSync(name: string) {
    const { File, Paths } = require('expo-file-system') as typeof import('expo-file-system');
    const file = new File(Paths.document, 'SQLite', name);
    // A connection works on the bytes the file held at this moment; what a test writes to the file
    // later shows only in a new one.
    const database: Database = new mockSqlite.Database(file.exists ? file.bytesSync() : undefined);
    mockOpen.add(name);
    let isDamaged = false;
    /** SQLCipher answers nothing more over a connection that has met damage. */
    function answer<T>(work: () => T): T {
      // This message doesn't count as damage in ./index, so using the same connection again would
      // end as 'failed'. The rescue has to connect anew for each direction it reads in.
      if (isDamaged) throw new Error('out of memory');
      try {
        return work();
      } catch (error) {
        isDamaged = /malformed|not a database/.test(String(error));
        throw error;
      }
    }
    // SQLite doesn't nest transactions, so BEGIN fails inside one. Outside, the pair changes
    // nothing.
    const inTransaction = () => {
      try {
        database.run('BEGIN; ROLLBACK');
        return false;
      } catch {
        return true;
      }
    };
    const run = (sql: string, ...params: (string | number)[]) => {
      // Plain SQLite knows no key, and would read the file too early.
      if (sql.startsWith('PRAGMA key')) {
        mockKey = sql;
        return;
      }
      // The limit belongs to the connection, not to the file. SQLite doesn't set it below the
      // pages already in use, so a limit of 1 just stops the database from growing.
      if (mockPages) database.run(`PRAGMA max_page_count = ${mockPages}`);
      answer(() => database.run(sql, params.length > 0 ? params : undefined));
      // Until COMMIT the file keeps its former bytes, so a new connection never finds half a
      // write. An export would also end the transaction, as sql.js closes and reopens the database
      // for it.
      if (!inTransaction()) file.write(database.export());
    };
    // Yields row by row, so the caller already has the rows before the damage when the error
    // comes.
    function* each(sql: string, ...params: (string | number)[]) {
      const statement = answer(() => database.prepare(sql, params));
      try {
        while (answer(() => statement.step())) yield statement.getAsObject();
      } finally {
        statement.free();
      }
    }
    return {
      execSync: run,
      runSync: run,
      getEachSync: each,
      getAllSync: (...args: Parameters<typeof each>) => [...each(...args)],
      getFirstSync: (...args: Parameters<typeof each>) => [...each(...args)][0] ?? null,
      isInTransactionSync: inTransaction,
      closeSync() {
        mockOpen.delete(name);
        database.close();
      },
    };
  },
}));

const folder = () => new Directory(Paths.document, 'SQLite');
const file = () => new File(folder(), 'zarn.db');
const onDamage = jest.fn();

beforeAll(async () => {
  // The copy gives an ArrayBuffer of just the file's bytes; a Buffer's own may be larger.
  const wasmBinary = readFileSync(require.resolve('sql.js/dist/sql-wasm.wasm'));
  mockSqlite = await initSqlJs({ wasmBinary: new Uint8Array(wasmBinary).buffer });
});

beforeEach(() => {
  if (folder().exists) folder().delete();
  folder().create();
  mockPages = 0;
  onDamage.mockClear();
});

test('a write is kept whole or not at all, also on a full disk', () => {
  const storage = openStorage(onDamage);
  storage.commit([1, 2, 3].map((id) => ({ type: 'A', id, text: `row ${id}` })));
  storage.commit([
    { type: 'A', id: 2, text: 'changed' },
    { type: 'A', id: 1 },
    { type: 'B', id: 4, text: 'other' },
  ]);
  // The delete of row 3 needs no room and goes through, but 50000 characters need more than a
  // dozen pages of 4096 bytes. The delete must then be undone too.
  mockPages = 1;
  const large = [
    { type: 'A', id: 3 },
    { type: 'A', id: 5, text: 'x'.repeat(50000) },
  ];
  expect(() => storage.commit(large)).toThrow(expect.objectContaining({ kind: 'full' }));
  mockPages = 0;

  // Checks the connection that met the error as well as a new one that reads the file.
  for (const again of [storage, openStorage(onDamage)]) {
    expect(again.load('A')).toEqual([
      { id: 2, text: 'changed' },
      { id: 3, text: 'row 3' },
    ]);
  }
  // The greatest id counts over all types: row 4 is of type B, and the failed row 5 was never
  // kept.
  expect(openStorage(onDamage).nextId(0)).toBe(5);
  // After a restart only the key store knows it.
  expect(mockKey).toBe(`PRAGMA key = "x'${keychain.secureGet('database')}'"`);
  expect(onDamage).not.toHaveBeenCalled();
});

test('what a damaged database still holds is saved, and the damaged file is kept', () => {
  const storage = openStorage(onDamage);
  storage.commit(
    Array.from({ length: 200 }, (_, at) => ({ type: 'A', id: at + 1, text: `${at + 1} `.repeat(100) })),
  );
  const bytes = file().bytesSync();
  // The start of a page near the middle: in a file of 45 pages, 22 * 4096 = 90112. Both ends of
  // the table stay readable.
  const page = 4096 * Math.floor(bytes.length / 2 / 4096);
  bytes.fill(255, page, page + 4096);
  file().write(bytes);

  // Opening asks only for the greatest id, at the far end of the table, so the damage isn't met
  // before load.
  const reopened = openStorage(onDamage);
  // The rescued database can't even create its table now. The rescue fails before takeOver, so the
  // damaged file keeps its name and onDamage isn't called.
  mockPages = 1;
  expect(() => reopened.load('A')).toThrow(expect.objectContaining({ kind: 'full' }));
  expect([...mockOpen]).not.toContain('zarn-rescued.db');
  mockPages = 0;
  // Begins again with a new connection and a new rescue, which now has room.
  const rows = reopened.load('A');
  expect(onDamage).toHaveBeenCalledTimes(1);
  expect(rows.length).toBeGreaterThan(150);
  expect(rows[0]?.id).toBe(1);
  expect(rows.at(-1)?.id).toBe(200);
  expect(
    folder()
      .list()
      .map((one) => one.name),
  ).toEqual([expect.stringMatching(/^damaged-\d+\.db$/), 'zarn.db']);

  reopened.commit([{ type: 'A', id: 201, text: 'new' }]);
  expect(openStorage(onDamage).load('A')).toHaveLength(rows.length + 1);
  expect(onDamage).toHaveBeenCalledTimes(1);
});

test('a rescue that was cut short is finished, without the log of the damaged database', () => {
  openStorage(onDamage).commit([{ type: 'A', id: 1, text: 'rescued' }]);
  // What is left when takeOver stops after its first move: no zarn.db, its log still in place, and
  // the rescued database ready.
  file().moveSync(new File(folder(), 'zarn-rescued.db'));
  new File(folder(), 'zarn.db-wal').write('the damaged one');
  expect(openStorage(onDamage).load('A')).toEqual([{ id: 1, text: 'rescued' }]);
  expect(
    folder()
      .list()
      .map((one) => one.name),
  ).toEqual([expect.stringMatching(/^damaged-\d+\.db-wal$/), 'zarn.db']);
});

test('a database whose key is gone is kept, and a new one begun', () => {
  // Without SQLite's header the first statement fails with 'not a database'. Nothing can be read
  // from either end, so the new database starts empty.
  file().write('enciphered under another key'.repeat(1000));
  const storage = openStorage(onDamage);
  expect(onDamage).toHaveBeenCalledTimes(1);
  storage.commit([{ type: 'A', id: 1, text: 'new' }]);
  expect(openStorage(onDamage).load('A')).toEqual([{ id: 1, text: 'new' }]);
  expect(folder().list()).toHaveLength(2);
});

test('a running app opens its database again also when the key store no longer knows the key', () => {
  openStorage(onDamage).commit([{ type: 'A', id: 1, text: 'kept' }]);
  // With nothing to get and a set that throws, only the key remembered from the opening above can
  // still open the file.
  jest.spyOn(keychain, 'secureGet').mockReturnValue(undefined);
  jest.spyOn(keychain, 'secureSet').mockImplementation(() => {
    throw new Error('Could not retrieve the newly generated secret key entry');
  });
  expect(openStorage(onDamage).load('A')).toEqual([{ id: 1, text: 'kept' }]);
  jest.restoreAllMocks();
});
