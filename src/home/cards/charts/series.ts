import { vars } from '@/ui/theme';

export interface Series {
  name: string;
  /** A line marks a value on its own, such as the hours planned. */
  type: 'bar' | 'line';
  /** Bars of the same stack stand on each other, others side by side. */
  stack?: string;
  values: number[];
}

export interface Bar {
  color: string;
  /** Its column, and its place among the bars that stand there side by side. */
  column: number;
  place: number;
  from: number;
  to: number;
}

const LINE = '#5B6472';
const barColors = [
  vars.$G_chart_regularHours,
  vars.$G_chart_overtime,
  vars.$G_chart_leave,
  vars.$G_chart_onBusiness,
];

/** A colour for each series. */
export function colorsOf(series: readonly Series[]): string[] {
  let bars = 0;
  return series.map(({ type }) => (type === 'line' ? LINE : barColors[bars++ % barColors.length]!));
}

export function barsOf(series: readonly Series[]): { bars: Bar[]; places: number } {
  const colors = colorsOf(series);
  const stacks = new Map<string | number, number[]>();
  const bars: Bar[] = [];
  for (const [i, { type, stack = i, values }] of series.entries()) {
    if (type === 'line') continue;
    const heights = stacks.get(stack) ?? [];
    stacks.set(stack, heights);
    const place = [...stacks.keys()].indexOf(stack);
    for (const [column, value] of values.entries()) {
      const from = heights[column] ?? 0;
      const to = from + value;
      heights[column] = to;
      if (value > 0) bars.push({ color: colors[i]!, column, place, from, to });
    }
  }
  return { bars, places: Math.max(1, stacks.size) };
}
