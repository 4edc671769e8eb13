import { Bare, type Call } from '../wire/endpoint';

/** A block of houses is as wide as a tile of this zoom level. */
const BLOCK_ZOOM = 18;

function block(x: number, y: number): string {
  const kind = Math.abs(Math.imul(x, 73_856_093) ^ Math.imul(y, 19_349_663)) % 11;
  if (y % 9 === 0) return '<rect y=".1" width="1" height=".8" fill="#b9dcf2"/>';
  if (kind === 0) return '<rect x=".07" y=".07" width=".86" height=".86" rx=".08" fill="#cfe8c8"/>';
  const split = 0.3 + kind * 0.03;
  return `<rect x=".07" y=".07" width=".86" height=".86" rx=".05" fill="#eceae4"/>
<rect x=".15" y=".15" width="${split}" height=".3" fill="#dcd9d0"/><rect x=".15" y=".55" width=".7" height="${0.62 - split}" fill="#dcd9d0"/>`;
}

/** A town that doesn't exist, the same at every zoom level. */
export function tile({ path }: Call): Bare {
  const size = 2 ** (BLOCK_ZOOM - Number(path.z));
  const [left, top] = [Number(path.x) * size, Number(path.y) * size];
  // From far away, blocks are too small to see.
  const across = size > 16 ? 0 : Math.ceil(size);
  const blocks = Array.from({ length: across ** 2 }, (_, index) => {
    const [x, y] = [Math.floor(left) + (index % across), Math.floor(top) + Math.floor(index / across)];
    return `<g transform="translate(${x - left} ${y - top})">${block(x, y)}</g>`;
  });
  return new Bare(
    `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256" viewBox="0 0 ${size} ${size}"><rect width="100%" height="100%" fill="${across ? '#fff' : '#eceae4'}"/>${blocks.join('')}</svg>`,
    'image/svg+xml',
  );
}
