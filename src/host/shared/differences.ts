const ASK_MS = 2000;

/** For what nobody tells by itself: asks again and again, and tells each answer that isn't the last one's equal. */
export function onDifference<T>(ask: () => Promise<T>, listener: (now: T) => void): () => void {
  let before: string | undefined;
  let isOver = false;
  const look = async () => {
    const now = await ask();
    if (isOver) return;
    const text = JSON.stringify(now) ?? '';
    if (before !== undefined && text !== before) listener(now);
    before = text;
  };
  void look();
  const timer = setInterval(look, ASK_MS);
  return () => {
    isOver = true;
    clearInterval(timer);
  };
}
