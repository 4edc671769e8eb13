const STEPS = [1, 2, 4, 5, 10];

/** Round values from 0 up to or above the highest one, for the lines of an axis. */
export function ticksUpTo(highest: number, lines = 3): number[] {
  const rough = highest / lines;
  const power = 10 ** Math.floor(Math.log10(rough));
  const step = power * STEPS.find((one) => one * power > rough * 0.999)!;
  const count = Math.ceil(highest / step - 0.001);
  return Array.from({ length: count + 1 }, (_, line) => Number((line * step).toFixed(6)));
}

/** Moves places that are in order apart until each has its room, within 0 and `end`. */
export function spread(places: readonly number[], room: number, end: number): number[] {
  const moved = places.map((place) => Math.min(place, end - room / 2));
  for (let i = moved.length - 2; i >= 0; i--) moved[i] = Math.min(moved[i]!, moved[i + 1]! - room);
  let free = room / 2;
  return moved.map((place) => {
    const found = Math.max(place, free);
    free = found + room;
    return found;
  });
}
