/** How long people wait for what the phone knows from last time. */
export const patience = { ms: 5000 };

/** The fresh answer, or, when the back end is slow, the one of before. */
export function soonOr<T>(fresh: Promise<T>, kept: T): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, patience.ms, kept);
    fresh.finally(() => clearTimeout(timer)).then(resolve, reject);
  });
}
