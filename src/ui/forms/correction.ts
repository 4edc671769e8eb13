/** Long enough to see the new value; longer than any press, and than a field waits to say that its text is too long. */
const UNSEEN_MS = 3500;

let last: { reason: string; at: number } | undefined;

/** A row changed its value when it was left, which in a browser may be by the very click on a submit button. */
export function noteCorrection(reason: string): void {
  last = { reason, at: Date.now() };
}

/** The person is told of it only now. False: a submission has done that. */
export function renewCorrection(): boolean {
  if (last) last.at = Date.now();
  return last !== undefined;
}

/** The reason for a correction that the person may not have seen yet. It is given once. */
export function takeCorrection(): string | undefined {
  const reason = last && Date.now() - last.at < UNSEEN_MS ? last.reason : undefined;
  last = undefined;
  return reason;
}
