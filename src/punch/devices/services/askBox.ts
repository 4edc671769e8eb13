export const BOX_PATIENCE_MS = 20_000;

/** A box that is out of reach may never answer. Undefined for one that fails or takes too long. */
export async function askBox<T>(call: (isWaiting: () => boolean) => Promise<T>): Promise<T | undefined> {
  let isWaiting = true;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<undefined>((giveUp) => {
    timer = setTimeout(() => giveUp(undefined), BOX_PATIENCE_MS);
  });
  try {
    return await Promise.race([call(() => isWaiting), timeout]);
  } catch {
    return undefined;
  } finally {
    isWaiting = false;
    clearTimeout(timer);
  }
}
