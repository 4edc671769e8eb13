import { spread } from './scale';

type Point = readonly [x: number, y: number];

interface RingSlice {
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
  /** At least; more labels need more. */
  height: number;
  inner: number;
  outer: number;
  /** The width of the labels at both sides, and the height of each. */
  side: number;
  label: number;
}

/** A slice is never too small to be seen and pressed. */
const LEAST = 0.05;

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
export function slicesOf(wanted: Ring, values: readonly number[]): { height: number; slices: RingSlice[] } {
  const total = values.reduce((sum, value) => sum + value, 0);
  const shares = values.map((value) => Math.max(LEAST, value / total));
  const whole = shares.reduce((sum, share) => sum + share, 0);
  const isSingle = values.length === 1;
  const gap = isSingle ? 0 : 0.004;

  let turn = 0;
  const turns = shares.map((share) => {
    const from = turn;
    turn += share / whole;
    // A label below a whole ring would have no room.
    const middle = isSingle ? 0.25 : (from + turn) / 2;
    return { from, to: turn, middle, isAtEnd: middle < 0.5 };
  });
  const atEnd = turns.filter(({ isAtEnd }) => isAtEnd).length;
  const height = Math.max(wanted.height, wanted.label * Math.max(atEnd, turns.length - atEnd));
  const ring = { ...wanted, height };

  // Labels stand in the order of their slices: down at the one side, up at the other.
  const heightsOf = (side: typeof turns) => {
    const places = side.map(({ middle }) => at(ring, ring.outer + 14, middle)[1]);
    return spread(places, ring.label, height);
  };
  const heights = [...heightsOf(turns.slice(0, atEnd)), ...heightsOf(turns.slice(atEnd).reverse()).reverse()];
  const slices = turns.map(({ from, to, middle, isAtEnd }, i) => {
    const y = heights[i]!;
    const label = isAtEnd ? ring.width - ring.side - 5 : ring.side + 5;
    const way: Point[] = [at(ring, ring.outer + 2, middle), [label + (isAtEnd ? -8 : 8), y], [label, y]];
    return {
      arc: arc(ring, from + gap, to - gap),
      leader: `M${way.map(text).join('L')}`,
      isAtEnd,
      y,
    };
  });
  return { height, slices };
}
