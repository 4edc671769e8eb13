/**
 * Prints icons of Lucide (lucide.dev) as lines for the app's icon tables:
 *   npx tsx scripts/icon.mts calendar-days map-pin
 * A part of a name lists what there is.
 */
import { execSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';

type Shape = [tag: string, attributes: Record<string, string>];

const home = join(tmpdir(), 'zarn-icons');
const icons = join(home, 'node_modules/lucide/dist/esm/icons');
// The package is fetched once into the temporary folder; later runs find it there and need no
// network.
if (!existsSync(icons)) {
  mkdirSync(home, { recursive: true });
  execSync('npm install --no-audit --no-fund --prefix . lucide', { cwd: home, stdio: 'ignore' });
}

/**
 * Three decimals at most, without trailing zeros: 0.1 + 0.2 gives "0.3".
 */
const short = (value: number) => String(Number(value.toFixed(3)));

/**
 * Two half turns from the leftmost point, since an arc that ends where it starts draws nothing. A
 * circle at 12, 12 with radius 10 gives M2 12a10 10 0 1 0 20 0a10 10 0 1 0-20 0.
 */
function ellipse(x: number, y: number, rx: number, ry: number): string {
  return `M${short(x - rx)} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0-${2 * rx} 0`;
}

/**
 * Runs clockwise from where the top side begins, just after the top left corner. With x 3, y 4,
 * width and height 18 and r 2 it starts at M5 4, and the straight sides are 14 long. With r 0 the
 * corners are left out.
 */
function box(x: number, y: number, w: number, h: number, r: number): string {
  const corner = (dx: number, dy: number) => (r ? `a${r} ${r} 0 0 1 ${dx} ${dy}` : '');
  const [across, down] = [short(w - 2 * r), short(h - 2 * r)];
  const sides = [
    `h${across}`,
    corner(r, r),
    `v${down}`,
    corner(-r, r),
    `h-${across}`,
    corner(-r, -r),
    `v-${down}`,
  ];
  return `M${short(x + r)} ${short(y)}${sides.join('')}${corner(r, -r)}z`;
}

/** Joined into one path, each piece has to start from a point of its own. */
const fromOwnPoint = (d: string) =>
  d.replace(
    /^m\s*(-?\d*\.?\d+)[ ,]?(-?\d*\.?\d+)\s*(?=([-\d.])?)/,
    (_, x, y, more) => `M${x} ${y}${more ? 'l' : ''}`,
  );

function pathOf([tag, a]: Shape): string {
  const n = (name: string) => Number(a[name] ?? 0);
  if (tag === 'path') return fromOwnPoint(a.d!);
  if (tag === 'line') return `M${a.x1} ${a.y1}L${a.x2} ${a.y2}`;
  if (tag === 'circle') return ellipse(n('cx'), n('cy'), n('r'), n('r'));
  if (tag === 'ellipse') return ellipse(n('cx'), n('cy'), n('rx'), n('ry'));
  if (tag === 'rect') return box(n('x'), n('y'), n('width'), n('height'), n('rx'));
  return `M${a.points!.trim().split(/\s+/).join('L')}${tag === 'polygon' ? 'z' : ''}`;
}

const names = readdirSync(icons).flatMap((file) => (file.endsWith('.mjs') ? [file.slice(0, -4)] : []));
for (const wanted of process.argv.slice(2)) {
  if (names.includes(wanted)) {
    // On Windows import() would take the drive letter of a path for a URL scheme, so the path is
    // turned into a file URL.
    const { default: shapes } = await import(pathToFileURL(join(icons, `${wanted}.mjs`)).href);
    console.log(`  '${wanted}': { d: '${(shapes as Shape[]).map(pathOf).join('')}' },`);
  } else {
    console.log(
      `  // ${wanted}: ${names.filter((name) => name.includes(wanted)).join(' ') || 'nothing like it'}`,
    );
  }
}
