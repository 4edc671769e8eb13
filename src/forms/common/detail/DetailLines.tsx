import { DetailRow } from '@/ui/lists/DetailRow';
import type { Line } from '../kinds/types';

const LONG = 40;

/** Rows as data, inside a `Card`. */
export function DetailLines({ lines }: { lines: readonly (Line | false)[] }) {
  return lines.map(
    (line, nth) =>
      // biome-ignore lint/suspicious/noArrayIndexKey: labels may repeat, and the rows never move
      line && (
        <DetailRow key={nth} label={line.label} stacked={line.value.length > LONG} value={line.value} />
      ),
  );
}
