import type { TabsHost } from './types';

/** Browsers stop tabs in the background: nobody waits for those any longer. */
const MOST_MS = 60_000;

/** Missing on pages that didn't come over a secure connection. */
const locks = navigator.locks as LockManager | undefined;
const own = new Set<string>();

export const startWork: TabsHost['startWork'] = (name) => {
  const lock = `${Date.now()} ${name}`;
  own.add(lock);
  let end = () => {};
  const isOver = new Promise<void>((over) => {
    end = over;
  });
  locks?.request(lock, () => isOver).catch(() => {});
  return end;
};

export const workElsewhere: TabsHost['workElsewhere'] = async () => {
  const { held = [] } = (await locks?.query().catch(() => undefined)) ?? {};
  const oldest = Date.now() - MOST_MS;
  const names = held.flatMap(({ name = '' }) => {
    const isRecent = !own.has(name) && Number.parseInt(name, 10) > oldest;
    return isRecent ? [name.slice(name.indexOf(' ') + 1)] : [];
  });
  return new Set(names);
};
