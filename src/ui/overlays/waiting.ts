export interface Wait {
  text: string;
  /** Offers a way out. */
  leave?: () => void;
}

let waits: readonly Wait[] = [];
const listeners = new Set<() => void>();

function set(next: readonly Wait[]): void {
  waits = next;
  for (const listener of listeners) listener();
}

export const waiting = {
  latest: (): Wait | undefined => waits.at(-1),
  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

function begin(wait: Wait): () => void {
  set([...waits, wait]);
  return () => set(waits.filter((other) => other !== wait));
}

/** Keeps the user waiting for an answer. Returns what ends this one wait, whatever others there are. */
export const showLoading = (text = ''): (() => void) => begin({ text });

/** Ends every wait. */
export const hideLoading = (): void => set([]);

/** Keeps the user waiting until the work has ended, well or badly. */
export async function withLoading<T>(work: () => Promise<T>, text?: string): Promise<T> {
  const done = showLoading(text);
  try {
    return await work();
  } finally {
    done();
  }
}

/** The same for work outside the app, which may never end: whoever doesn't want to wait gives undefined. */
export function withWayOut<T>(work: Promise<T>, text: string): Promise<T | undefined> {
  return new Promise((resolve, reject) => {
    const done = begin({
      text,
      leave() {
        done();
        resolve(undefined);
      },
    });
    work.finally(done).then(resolve, reject);
  });
}
