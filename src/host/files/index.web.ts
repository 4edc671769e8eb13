/*
 * Keeps photos as blobs in IndexedDB under random names. Saving, reading and removing each hand
 * one request to `run`, which opens the database on first use, shares the connection with later
 * calls and turns failures into a `StorageError`. Images are left to the browser.
 */
import { randomHex } from '@/host/random/randomHex';
import { StorageError } from '@/host/storage/types';
import type { FilesHost } from './types';

const STORE = 'photos';
/**
 * Holds the promise, not the connection, so that calls which overlap while it opens share one.
 */
let database: Promise<IDBDatabase> | undefined;

function answer<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

async function open(): Promise<IDBDatabase> {
  const request = indexedDB.open('zarn', 1);
  // Runs only when the browser has no database of this version yet. The store has no key path, so
  // each name is passed as the key.
  request.onupgradeneeded = () => request.result.createObjectStore(STORE);
  const opened = await answer(request);
  // Browsers close it by themselves, above all while the page is in the background.
  opened.onclose = () => {
    database = undefined;
  };
  return opened;
}

/** Runs one request and waits until its outcome is on the disk. */
async function run<T>(mode: IDBTransactionMode, work: (store: IDBObjectStore) => IDBRequest<T>): Promise<T> {
  try {
    database ??= open();
    const transaction = (await database).transaction(STORE, mode, { durability: 'strict' });
    // The request must follow without an `await` in between, as an idle transaction commits by
    // itself.
    const request = work(transaction.objectStore(STORE));
    return await new Promise<T>((resolve, reject) => {
      transaction.oncomplete = () => resolve(request.result);
      // A request may succeed and its transaction still abort, for instance for want of room, so
      // `oncomplete` decides and not the request.
      transaction.onabort = () => reject(transaction.error);
    });
  } catch (error) {
    // The next call opens it anew.
    database = undefined;
    throw new StorageError((error as DOMException)?.name === 'QuotaExceededError' ? 'full' : 'failed', error);
  }
}

function toBase64(blob: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    // The result reads like `data:image/jpeg;base64,AAAA`, and only the part after the comma is
    // wanted.
    reader.onload = () => resolve((reader.result as string).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });
}

export const savePhoto: FilesHost['savePhoto'] = async (base64) => {
  const bytes = Uint8Array.from(atob(base64), (char) => char.charCodeAt(0));
  const name = `${randomHex(16)}.jpg`;
  // `add` fails on a name that is taken, where `put` would overwrite the photo.
  await run('readwrite', (store) => store.add(new Blob([bytes], { type: 'image/jpeg' }), name));
  return name;
};

export const readPhoto: FilesHost['readPhoto'] = async (name) => {
  const blob = await run<Blob | undefined>('readonly', (store) => store.get(name));
  return blob && toBase64(blob);
};

export const removePhoto: FilesHost['removePhoto'] = async (name) => {
  await run('readwrite', (store) => store.delete(name));
};

/** The browser has a cache of its own, so an image's address is its name. */
export const downloadImage: FilesHost['downloadImage'] = async (url) => url;
export const cachedImage: FilesHost['cachedImage'] = (name) => name;
