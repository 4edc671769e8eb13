/** More requests than this would only time out in the connection's queue. */
export const AT_ONCE = 6;

/** Works through all items, a few at a time. `work` must not reject. */
export async function inTurns<T>(items: readonly T[], work: (item: T) => Promise<void>): Promise<void> {
  const waiting = items.values();
  const lane = async () => {
    for (const item of waiting) await work(item);
  };
  await Promise.all(Array.from({ length: AT_ONCE }, lane));
}
