interface Wait {
  text: string;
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

/** Keeps the user waiting for an answer. Returns what ends this one wait, whatever others there are. */
export function showLoading(text = ''): () => void {
  const wait = { text };
  set([...waits, wait]);
  return () => set(waits.filter((other) => other !== wait));
}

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
