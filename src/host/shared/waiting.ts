/** Lets callers wait for something that arrives again and again, for a limited time. */
export function waiting() {
  let callers: (() => void)[] = [];
  return {
    tell(): void {
      const told = callers;
      callers = [];
      for (const go of told) go();
    },
    next: (ms: number) =>
      new Promise<void>((go) => {
        const timer = setTimeout(go, ms);
        callers.push(() => {
          clearTimeout(timer);
          go();
        });
      }),
  };
}
