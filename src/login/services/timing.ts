import { localActionLog } from '@/core/log';

/** Times the steps of a start or a login. Browser flows read them as performance entries named "flow: step". */
export class Stopwatch {
  private readonly started = performance.now();
  private readonly steps: string[] = [];
  private isAbandoned = false;

  constructor(private readonly flow: string) {}

  async time<T>(step: string, work: Promise<T>): Promise<T> {
    const start = performance.now();
    try {
      return await work;
    } finally {
      this.note(step, start);
      if (this.isAbandoned) await new Promise(() => {});
    }
  }

  /** The person has been led elsewhere: no step ends any more, so that none follows. */
  abandon(): void {
    this.isAbandoned = true;
  }

  /** Writes all steps into the action log. */
  stop(): void {
    this.note('total', this.started);
    localActionLog(`${this.flow}: ${this.steps.join(', ')}`);
  }

  private note(step: string, start: number): void {
    const end = performance.now();
    this.steps.push(`${step} ${Math.round(end - start)} ms`);
    performance.measure?.(`${this.flow}: ${step}`, { start, end });
  }
}
