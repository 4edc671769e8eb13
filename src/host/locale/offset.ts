const MINUTE = 60_000;

/** On phones they are slow to make. */
let latest: { timeZone: string; format: Intl.DateTimeFormat } | undefined;

function formatOf(timeZone: string): Intl.DateTimeFormat {
  if (latest?.timeZone !== timeZone) {
    const format = new Intl.DateTimeFormat('en-US', {
      timeZone,
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
      hourCycle: 'h23',
    });
    latest = { timeZone, format };
  }
  return latest.format;
}

/** Reads "12/27/2026, 13:59". Some phones write "1:59 PM" all the same, or 24:00 for midnight. */
function readClock(text: string): number {
  const [month = 0, day, year = 0, hour = 0, minute] = (text.match(/\d+/g) ?? []).map(Number);
  const half = /[AP]M/.exec(text)?.[0];
  const hours = half ? (hour % 12) + (half === 'PM' ? 12 : 0) : hour % 24;
  return Date.UTC(year, month - 1, day, hours, minute);
}

/** How many hours that zone is ahead of UTC at that moment; undefined where `Intl` doesn't know the zone. */
export function offsetIn(timeZone: string, at: number): number | undefined {
  try {
    const offset =
      (readClock(formatOf(timeZone).format(at)) - Math.floor(at / MINUTE) * MINUTE) / MINUTE / 60;
    return Number.isFinite(offset) ? offset : undefined;
  } catch {
    return undefined;
  }
}
