/** Collects what a screen must undo when it closes: listeners, timers, request tags. */
export class Disposer {
  private undo: (() => void)[] = [];

  add(...undo: (() => void)[]): void {
    this.undo.push(...undo);
  }

  timeout(run: () => void, ms: number): () => void {
    const timer = setTimeout(run, ms);
    const stop = () => clearTimeout(timer);
    this.undo.push(stop);
    return stop;
  }

  interval(run: () => void, ms: number): () => void {
    const timer = setInterval(run, ms);
    const stop = () => clearInterval(timer);
    this.undo.push(stop);
    return stop;
  }

  dispose(): void {
    for (const undo of this.undo.splice(0)) undo();
  }
}
