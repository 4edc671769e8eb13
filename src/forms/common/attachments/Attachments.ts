import { t } from '@/core/i18n';
import { RequestError } from '@/core/net';
import type { PickedImage } from '@/host/images/types';
import { attachmentNumber } from './limits';
import type { AttachmentId, Upload } from './uploads';
import './texts';

export interface Attachment<Id = AttachmentId> {
  key: number;
  image: PickedImage;
  id?: Id;
  state: 'held' | 'uploading' | 'uploaded' | 'failed';
  /** Why it failed. */
  reason?: string;
}

export interface AttachmentsOptions<Id = AttachmentId> {
  /** 5 unless given. */
  limit?: number;
  /** Left out by the forms that send the images themselves. */
  upload?: Upload<Id>;
  /** When the images go up; as they are added, unless it says otherwise. */
  uploadAt?: 'add' | 'submit';
}

/** Nothing else can be done while a press of Submit waits. The uploads themselves take as long as they need. */
const LONGEST_WAIT_MS = 60_000;

let keys = 0;

/** Several at once share a weak line until all have run out of time, and a form may have more than one list. */
let lastTurn = Promise.resolve();

/** The images of a form that is being filled in. An id stays with its image, in whatever order the uploads answer. */
export class Attachments<Id = AttachmentId> {
  items: readonly Attachment<Id>[] = [];
  private readonly running = new Map<number, Promise<void>>();
  private retries?: Promise<void>;
  private readonly listeners = new Set<() => void>();

  constructor(public options: AttachmentsOptions<Id> = {}) {}

  get limit(): number {
    return this.options.limit ?? attachmentNumber;
  }

  /** How many more it takes. */
  get room(): number {
    return Math.max(0, this.limit - this.items.length);
  }

  get images(): PickedImage[] {
    return this.items.map(({ image }) => image);
  }

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  };

  /** Those beyond the limit are left out. */
  add(images: readonly PickedImage[]): void {
    const added = images.slice(0, this.room).map((image) => ({ key: ++keys, image, state: 'held' as const }));
    this.set([...this.items, ...added]);
    if (this.options.uploadAt !== 'submit') for (const { key } of added) void this.upload(key);
  }

  remove(key: number): void {
    this.set(this.items.filter((item) => item.key !== key));
  }

  clear(): void {
    this.set([]);
  }

  /** Settles when that image is up or has failed. One that is up or on its way isn't sent again. */
  upload(key: number): Promise<void> {
    const position = this.items.findIndex((item) => item.key === key);
    const item = this.items[position];
    const { upload, uploadAt } = this.options;
    if (!item || !upload || item.state === 'uploaded') return Promise.resolve();
    const running =
      this.running.get(key) ??
      upload(item.image, uploadAt === 'submit' ? position : String(position)).then(
        (id) => this.finish(key, { state: 'uploaded', id }),
        (error) =>
          this.finish(key, {
            state: 'failed',
            reason: error instanceof RequestError ? error.text : undefined,
          }),
      );
    this.running.set(key, running);
    this.change(key, { state: 'uploading', reason: undefined });
    return running;
  }

  /**
   * One id for each image, in their order. Waits for the uploads and gives failed ones another try. If one still
   * fails it rejects with a refusal, since the form itself has not gone out; also when they take too long, and the next
   * call then waits for the same uploads.
   */
  ids(): Promise<Id[]> {
    return new Promise((resolve, reject) => {
      const giveUp = () =>
        reject(new RequestError({ text: t('mobile.attachments.stilluploading'), refused: true }));
      const timer = setTimeout(giveUp, LONGEST_WAIT_MS);
      this.allIds()
        .finally(() => clearTimeout(timer))
        .then(resolve, reject);
    });
  }

  private async allIds(): Promise<Id[]> {
    const hadFailed = this.failed.length > 0;
    do await Promise.all(this.items.map(({ key, state }) => state !== 'failed' && this.upload(key)));
    while (this.hasUnsent());
    // One that failed alone had the line to itself.
    if (hadFailed || this.failed.length > 1) {
      this.retries ??= this.uploadFailed().finally(() => {
        this.retries = undefined;
      });
      await this.retries;
    }
    const failed = this.items.find(({ state }) => state !== 'uploaded');
    if (failed)
      throw new RequestError({ text: failed.reason || t('mobile.attachments.uploadfailed'), refused: true });
    return this.items.map(({ id }) => id as Id);
  }

  private get failed() {
    return this.items.filter(({ state }) => state === 'failed');
  }

  /** One after the other, as far as they get through. */
  private async uploadFailed(): Promise<void> {
    for (const { key } of this.failed) {
      const turn = lastTurn.then(() => this.upload(key));
      lastTurn = turn;
      await turn;
      if (this.failed.some((item) => item.key === key)) return;
    }
  }

  /** An image may have been added while the others were going up. */
  private hasUnsent(): boolean {
    const isUnsent = ({ state }: Attachment<Id>) => state !== 'uploaded' && state !== 'failed';
    return this.options.upload !== undefined && this.items.some(isUnsent);
  }

  private finish(key: number, change: Partial<Attachment<Id>>): void {
    this.running.delete(key);
    this.change(key, change);
  }

  private change(key: number, change: Partial<Attachment<Id>>): void {
    this.set(this.items.map((item) => (item.key === key ? { ...item, ...change } : item)));
  }

  private set(items: readonly Attachment<Id>[]): void {
    this.items = items;
    for (const listener of this.listeners) listener();
  }
}
