/** Names every import that goes against the layers, or past another feature's door. */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join, posix } from 'node:path';

const source = join(__dirname, '..', 'src');
/** An area may use those before it. All others are features, which stand side by side. */
const layers = ['host', 'core', 'ui'];
const layerOf = (area: string) => (layers.includes(area) ? layers.indexOf(area) : layers.length);

/** Types cost nothing. What is loaded later may be named where it stands: an index would bring all the rest along. */
const imports = /^(?:import|export) (?!type )(?:[^'";]* from )?'([^']+)'/gm;

/** The index of a feature or of one of its folders, or a file that lies beside the feature's own. */
const isDoor = (target: string) =>
  existsSync(join(source, target, 'index.ts')) || /^\w+\/[^/]+$/.test(target);

const isAllowed = (area: string, other: string, target: string) =>
  other === area ||
  target.startsWith('..') ||
  layerOf(other) < layerOf(area) ||
  (layerOf(area) === layers.length && isDoor(target));

let problems = 0;
for (const path of readdirSync(source, { recursive: true, encoding: 'utf8' })) {
  const file = path.replaceAll('\\', '/');
  const area = file.split('/')[0]!;
  if (!/\.tsx?$/.test(file) || area === 'app' || area === 'testing') continue;
  for (const [, name = ''] of readFileSync(join(source, file), 'utf8').matchAll(imports)) {
    if (!/^(@\/|\.)/.test(name)) continue;
    const target = name.startsWith('@/') ? name.slice(2) : posix.join(posix.dirname(file), name);
    const other = target.split('/')[0]!;
    if (other === 'testing' || (other !== 'app' && isAllowed(area, other, target))) continue;
    problems += 1;
    console.log(`src/${file} imports ${target}`);
  }
}
process.exitCode = problems > 0 ? 1 : 0;
