/** Lets hours pass in moments: the clock only moves on while nobody is at work. */
export class VirtualTime {
  private readonly work = new Set<Promise<unknown>>();

  constructor(start: number) {
    jest.useFakeTimers({
      now: start,
      doNotFake: ['nextTick', 'setImmediate', 'clearImmediate', 'queueMicrotask', 'performance', 'hrtime'],
    });
  }

  /** Time stands still until it is done. */
  async during<T>(work: Promise<T>): Promise<T> {
    this.work.add(work);
    try {
      return await work;
    } finally {
      this.work.delete(work);
    }
  }

  readonly sleep = (ms: number) => new Promise<void>((wake) => setTimeout(wake, ms));

  private async settle(): Promise<void> {
    do {
      await Promise.allSettled(this.work);
      // Whatever follows from it runs now.
      await new Promise((next) => setImmediate(next));
    } while (this.work.size > 0);
  }

  /** Passes time until the story has ended. */
  async run<T>(story: Promise<T>): Promise<T> {
    let hasEnded = false;
    const end = () => {
      hasEnded = true;
    };
    story.then(end, end);
    for (await this.settle(); !hasEnded; await this.settle()) {
      if (jest.getTimerCount() === 0) throw new Error('Everybody waits for somebody else');
      jest.advanceTimersToNextTimer();
    }
    return story;
  }

  end(): void {
    jest.useRealTimers();
  }
}
