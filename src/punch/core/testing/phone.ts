import { createTransport } from '@/host/http/transport';
import type { Change } from '@/host/storage/types';
import type { PunchFlow } from '..';
import type { Network } from './network';

/** One start of the app. Its modules hold their state apart from those of every other phone. */
function loadApp() {
  return {
    punch: require('@/punch/core') as typeof import('..'),
    clock: require('../time/clock') as typeof import('../time/clock'),
    punchId: require('../attempt/punchId') as typeof import('../attempt/punchId'),
    login: require('@/login') as typeof import('@/login'),
    db: require('@/core/db') as typeof import('@/core/db'),
    config: require('@/core/config') as typeof import('@/core/config'),
    session: require('@/core/session') as typeof import('@/core/session'),
    tenant: require('@/core/tenant') as typeof import('@/core/tenant'),
    host: require('@/host/app') as typeof import('@/host/app/index.testing'),
    location: require('@/host/location') as typeof import('@/host/location/index.testing'),
    wifi: require('@/host/wifi') as typeof import('@/host/wifi/index.testing'),
    beacons: require('@/host/beacons') as typeof import('@/host/beacons/index.testing'),
    boxes: require('@/host/boxes') as typeof import('@/host/boxes/index.testing'),
    safety: require('@/host/safety') as typeof import('@/host/safety/index.testing'),
    events: require('@/core/events') as typeof import('@/core/events'),
    message: require('@/ui/overlays/message') as typeof import('@/ui/overlays/message'),
  };
}

export type App = ReturnType<typeof loadApp>;

function isolated<T>(load: () => T): T {
  let loaded!: T;
  jest.isolateModules(() => {
    loaded = load();
  });
  return loaded;
}

const never = () => new Promise<never>(() => {});

/** A phone that keeps what the app has written when the app ends, and nothing else. */
export class Phone {
  private readonly memory = isolated(() => ({
    storage: (
      jest.requireActual('@/host/storage') as typeof import('@/host/storage/index.testing')
    ).openStorage(() => {}),
    files: jest.requireActual('@/host/files') as typeof import('@/host/files/index.testing'),
  }));
  private stop = () => {};
  isRunning = false;
  /** There is no room left on its disk. */
  isFull = false;
  app!: App;
  page: PunchFlow | undefined;

  constructor(
    readonly network: Network,
    /** Milliseconds that its clock is ahead. */
    public clockError: number,
    private readonly signIn: (app: App) => void,
  ) {}

  /** `writes`: the app ends right after it has written to its punches so many times. */
  start(writes = Number.POSITIVE_INFINITY): void {
    let isRunning = true;
    let left = writes;
    this.network.forget();
    this.isRunning = true;
    this.stop = () => {
      isRunning = false;
      this.isRunning = false;
    };
    const whileRunning =
      <A extends unknown[], R>(work: (...args: A) => Promise<R>) =>
      (...args: A) =>
        isRunning ? work(...args) : never();
    const { storage, files } = this.memory;
    const commit = (changes: readonly Change[]) => {
      if (this.isFull) throw new this.app.db.StorageError('full');
      if (!isRunning) return;
      storage.commit(changes);
      if (!changes.some(({ type }) => type === 'CardRecord')) return;
      left -= 1;
      if (left > 0) return;
      this.stop();
      setTimeout(() => this.kill());
    };
    jest.doMock('@/host/http', () => createTransport(whileRunning(this.network.exchange)));
    jest.doMock('@/host/storage', () => ({ openStorage: () => ({ ...storage, commit }) }));
    const savePhoto = async (picture: string) => {
      if (this.isFull) throw new this.app.db.StorageError('full');
      return files.savePhoto(picture);
    };
    jest.doMock('@/host/files', () => ({ ...files, savePhoto: whileRunning(savePhoto) }));
    // What an app loads later comes from the common registry, whose copies would win over these.
    jest.resetModules();
    this.app = isolated(loadApp);
    this.app.clock.phoneClock.now = () => Date.now() + this.clockError;
    this.app.clock.phoneClock.ticks = () => Date.now();
    this.signIn(this.app);
    this.connect(this.network.isConnected);
  }

  connect(isConnected: boolean): void {
    this.network.isConnected = isConnected;
    if (!this.isRunning) return;
    this.app.session.session.netinfo = { isConnected };
    this.app.host.phone.connect(isConnected);
  }

  /** The app is gone at once, whatever it was doing. */
  kill(): void {
    this.stop();
    this.page?.close();
    this.page = undefined;
  }
}
