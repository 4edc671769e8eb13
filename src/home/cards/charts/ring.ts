import { spread } from './scale';

type Point = readonly [x: number, y: number];

export interface RingSlice {
  /** The path of the slice, drawn as a thick line. */
  arc: string;
  /** The way from the slice to its label. */
  leader: string;
  /** On which side of the ring the label stands, and how high. */
  isAtEnd: boolean;
  y: number;
}

export interface Ring {
  width: number;
  height: number;
  inner: number;
  outer: number;
  /** The width of the labels at both sides, and the height of each. */
  side: number;
  label: number;
}

/** Angles are parts of the whole turn, from the top on. */
const at = ({ width, height }: Ring, radius: number, turn: number): Point => {
  const angle = turn * 2 * Math.PI;
  return [width / 2 + radius * Math.sin(angle), height / 2 - radius * Math.cos(angle)];
};

const text = ([x, y]: Point) => `${x.toFixed(1)} ${y.toFixed(1)}`;

function arc(ring: Ring, from: number, to: number): string {
  const radius = (ring.inner + ring.outer) / 2;
  const curve = `A${radius} ${radius} 0 0 1 `;
  const end = (turn: number) => text(at(ring, radius, turn));
  // In halves: a whole turn would end where it starts, and draw nothing.
  return `M${end(from)}${curve}${end((from + to) / 2)}${curve}${end(to)}`;
}

/** Places the slices round the ring, and their labels at its sides where none covers another. */
export function slicesOf(ring: Ring, values: readonly number[]): RingSlice[] {
  const total = values.reduce((sum, value) => sum + value, 0);
  const isWhole = values.length === 1;
  const gap = isWhole ? 0 : 0.004;
  let turn = 0;
  const slices = values.map((value) => {
    const from = turn;
    turn += value / total;
    // A label below a whole ring would have no room.
    const middle = isWhole ? 0.25 : (from + turn) / 2;
    return { from, to: turn, middle, isAtEnd: middle < 0.5, y: at(ring, ring.outer + 14, middle)[1] };
  });
  for (const isAtEnd of [true, false]) {
    const labels = slices.filter((slice) => slice.isAtEnd === isAtEnd).sort((a, b) => a.y - b.y);
    const places = spread(
      labels.map(({ y }) => y),
      ring.label,
      ring.height,
    );
    for (const [i, label] of labels.entries()) label.y = places[i]!;
  }
  return slices.map(({ from, to, middle, isAtEnd, y }) => {
    const label = isAtEnd ? ring.width - ring.side - 5 : ring.side + 5;
    const way: Point[] = [at(ring, ring.outer + 2, middle), [label + (isAtEnd ? -8 : 8), y], [label, y]];
    return {
      arc: arc(ring, from + gap, Math.max(from + gap, to - gap)),
      leader: `M${way.map(text).join('L')}`,
      isAtEnd,
      y,
    };
  });
}
