/** The pad's nine points are numbered 0 to 8 in reading order. */
export const POINTS = [0, 1, 2, 3, 4, 5, 6, 7, 8];

export const centreOf = (point: number, size: number) => ({
  x: ((point % 3) + 0.5) * (size / 3),
  y: (Math.floor(point / 3) + 0.5) * (size / 3),
});

export const pointAt = (x: number, y: number, size: number): number | undefined =>
  POINTS.find((point) => {
    const centre = centreOf(point, size);
    return Math.hypot(centre.x - x, centre.y - y) <= size / 9;
  });

/** A point that lies on the way is joined too: a quick stroke must give the same drawing as a slow one. */
export function joined(path: readonly number[], point: number | undefined): readonly number[] {
  if (point === undefined || path.includes(point)) return path;
  const last = path.at(-1) ?? point;
  const between = (last + point) / 2;
  const isOnTheWay = last !== point && ((last % 3) + (point % 3)) % 2 === 0 && Number.isInteger(between);
  return isOnTheWay && !path.includes(between) ? [...path, between, point] : [...path, point];
}
