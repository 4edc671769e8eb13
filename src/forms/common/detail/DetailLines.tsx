import { DetailRow } from '@/ui/lists/DetailRow';
import type { Line } from '../kinds/types';

const LONG = 40;

/** Rows as data, inside a `Card`. */
export function DetailLines({ lines }: { lines: readonly (Line | false)[] }) {
  return lines
    .filter((line) => line !== false)
    .map(({ label, value }, nth) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: labels may repeat, and the rows never move
      <DetailRow key={nth} label={label} stacked={value.length > LONG} value={value} />
    ));
}
