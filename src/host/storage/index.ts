import { File, Paths } from 'expo-file-system';
import { openDatabaseSync, type SQLiteDatabase } from 'expo-sqlite';
import { secureGet, secureSet } from '@/host/keychain';
import { randomHex } from '@/host/random/randomHex';
import { type Change, StorageError, type StorageHost, type StoredRow } from './types';

const NAME = 'zarn.db';
const RESCUED = 'zarn-rescued.db';

const LOG = `
  PRAGMA journal_mode = WAL;
  PRAGMA synchronous = FULL;`;
const TABLE = `
  CREATE TABLE IF NOT EXISTS rows (id INTEGER PRIMARY KEY, type TEXT NOT NULL, text TEXT NOT NULL);
  CREATE INDEX IF NOT EXISTS rows_by_type ON rows (type);`;

const file = (name: string) => new File(Paths.document, 'SQLite', name);

/** Read once for each run: should the key store have started anew since, asking again would lose the key. */
let knownKey: string | undefined;

/** The whole database is enciphered under a key that only this phone's key store holds. */
function databaseKey(): string {
  let key = knownKey ?? secureGet('database');
  if (!key) {
    key = randomHex(32);
    secureSet('database', key);
  }
  knownKey = key;
  return key;
}

function connect(name: string): SQLiteDatabase {
  const key = databaseKey();
  // Not one that is still open: its file may have been moved.
  const database = openDatabaseSync(name, { useNewConnection: true });
  database.execSync(`PRAGMA key = "x'${key}'"`);
  return database;
}

function write(database: SQLiteDatabase, changes: readonly Change[]): void {
  database.execSync('BEGIN');
  try {
    for (const { id, type, text } of changes) {
      if (text === undefined) database.runSync('DELETE FROM rows WHERE id = ?', id);
      else database.runSync('INSERT OR REPLACE INTO rows (id, type, text) VALUES (?, ?, ?)', id, type, text);
    }
    database.execSync('COMMIT');
  } catch (error) {
    // On a full disk SQLite has already rolled back by itself.
    if (database.isInTransactionSync()) database.execSync('ROLLBACK');
    throw error;
  }
}

/** Reads from both ends up to the damage, for over a connection that has met it SQLCipher answers nothing more. */
function readable(): Change[] {
  const rows = new Map<number, Change>();
  for (const order of ['ASC', 'DESC']) {
    const damaged = connect(NAME);
    try {
      const all = damaged.getEachSync<Required<Change>>(
        `SELECT id, type, text FROM rows ORDER BY id ${order}`,
      );
      for (const row of all) rows.set(row.id, row);
    } catch {
      // The rest can't be read from this side.
    } finally {
      damaged.closeSync();
    }
  }
  return [...rows.values()];
}

/** The rescued database takes the damaged one's place. A log left of that would be played into it. */
function takeOver(): void {
  const aside = `damaged-${Date.now()}.db`;
  for (const part of ['', '-wal', '-shm']) {
    if (file(NAME + part).exists) file(NAME + part).moveSync(file(aside + part));
  }
  file(RESCUED).moveSync(file(NAME));
}

/** Puts what can still be read into a new database; the damaged one stays beside it. */
function rescue(): void {
  if (file(RESCUED).exists) file(RESCUED).delete();
  const rescued = connect(RESCUED);
  try {
    // Without a log, which a full disk would leave beside it.
    rescued.execSync(TABLE);
    write(rescued, readable());
  } finally {
    rescued.closeSync();
  }
  takeOver();
}

function open(): SQLiteDatabase {
  // The app was stopped while it rescued a damaged database.
  if (!file(NAME).exists && file(RESCUED).exists) takeOver();
  const database = connect(NAME);
  try {
    database.execSync(LOG + TABLE);
    return database;
  } catch (error) {
    database.closeSync();
    throw error;
  }
}

export const openStorage: StorageHost['openStorage'] = (onDamage) => {
  let opened: SQLiteDatabase | undefined;

  function run<T>(work: (database: SQLiteDatabase) => T): T {
    const attempt = () => {
      opened ??= open();
      return work(opened);
    };
    try {
      try {
        return attempt();
      } catch (error) {
        if (!/malformed|not a database/.test(String(error))) throw error;
        // Should the rescue fail, the next use begins with a new connection.
        opened?.closeSync();
        opened = undefined;
        rescue();
        onDamage();
        return attempt();
      }
    } catch (error) {
      throw new StorageError(/disk is full/.test(String(error)) ? 'full' : 'failed', error);
    }
  }

  let lastId = run(
    (database) => database.getFirstSync<{ id: number | null }>('SELECT max(id) AS id FROM rows')?.id ?? 0,
  );

  return {
    stamp: () => '',
    nextId(last) {
      lastId = Math.max(last, lastId) + 1;
      return lastId;
    },
    load: (type) =>
      run((database) =>
        database.getAllSync<StoredRow>('SELECT id, text FROM rows WHERE type = ? ORDER BY id', type),
      ),
    commit: (changes) => run((database) => write(database, changes)),
    setAside: (type, ids) =>
      run((database) => {
        for (const id of ids)
          database.runSync('UPDATE rows SET type = ? WHERE id = ?', `damaged ${type}`, id);
      }),
  };
};
