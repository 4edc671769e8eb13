/**
 * Measures distances on a round earth and tells whether a position lies in a polygon. Coordinates
 * may be texts or numbers and are converted before any sum.
 */
export interface Point {
  lng: number | string;
  lat: number | string;
}

type Corner = Point | { longitude: number | string; latitude: number | string };

const radians = Math.PI / 180;
const EARTH_RADIUS = 6_371_000;

/** Metres between two points. */
export function getDistanceNew(a: Point, b: Point): number {
  const [from, to] = [Number(a.lat) * radians, Number(b.lat) * radians];
  const north = Math.sin((to - from) / 2) ** 2;
  const east = Math.sin(((Number(b.lng) - Number(a.lng)) * radians) / 2) ** 2;
  return 2 * EARTH_RADIUS * Math.asin(Math.sqrt(north + Math.cos(from) * Math.cos(to) * east));
}

const coordinates = (corner: Corner) =>
  ('lng' in corner ? [corner.lng, corner.lat] : [corner.longitude, corner.latitude]).map(Number) as [
    number,
    number,
  ];

/** Counts the sides that a line from the point to the east crosses. */
export function isPointInPolygon(
  longitude: number | string,
  latitude: number | string,
  vertices: readonly Corner[],
): boolean {
  const [x, y] = [Number(longitude), Number(latitude)];
  const corners = vertices.map(coordinates);
  let isInside = false;
  corners.forEach(([x1, y1], at) => {
    // For the first corner `at(-1)` gives the last one, which closes the polygon. Without corners
    // nothing is inside.
    const [x2, y2] = corners.at(at - 1)!;
    // An odd number of crossings means inside. In a square from 0,0 to 4,4 the point 2,1 crosses
    // just the side at x = 4. Level sides fail the first test, so nothing is divided by zero.
    if (y1 > y !== y2 > y && x < x1 + ((y - y1) / (y2 - y1)) * (x2 - x1)) isInside = !isInside;
  });
  return isInside;
}
