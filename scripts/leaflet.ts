/** Copies Leaflet into a file that the bundler takes: the map is one HTML text, which loads no script from elsewhere. */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const read = (name: string) => readFileSync(require.resolve(`leaflet/dist/${name}`), 'utf8');
const script = read('leaflet.js').replace(/\/\/# sourceMappingURL=.*/, '');
const style = read('leaflet.css').replace(/\s+/g, ' ');

writeFileSync(
  join(__dirname, '../src/punch/devices/map/leaflet.json'),
  `${JSON.stringify({ script, style })}\n`,
);
