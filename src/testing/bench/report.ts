/** Prints a count, and fails the bench when it is above its limit. */
export function report(what: string, count: number, atMost: number): void {
  process.stdout.write(`${String(count).padStart(7)}  ${what} (at most ${atMost})\n`);
  if (count > atMost) throw new Error(`${what}: ${count}, but at most ${atMost} are allowed`);
}
