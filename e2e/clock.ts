/**
 * Puts `Date` so many milliseconds ahead of the machine's clock; it keeps running, and timers are left alone.
 * Runs in pages as well as here, so it may use nothing from outside itself.
 */
export function shiftClock(offset: number): void {
  const scope = globalThis as { machineDate?: DateConstructor };
  scope.machineDate ??= Date;
  const machine = scope.machineDate;
  const now = () => machine.now() + offset;
  globalThis.Date =
    offset === 0
      ? machine
      : new Proxy(machine, {
          construct: (target, args, kind) =>
            Reflect.construct(target, args.length > 0 ? args : [now()], kind),
          get: (target, key) => (key === 'now' ? now : Reflect.get(target, key)),
        });
}

/** From the machine's clock to a local time, "YYYY-MM-DD HH:mm". */
export const offsetTo = (moment: string) =>
  Math.round(Date.parse(moment.replace(' ', 'T')) - performance.timeOrigin - performance.now());
