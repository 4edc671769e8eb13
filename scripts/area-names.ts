/** Writes the names of countries and regions in the other languages. Hermes has no `Intl.DisplayNames`; Node has. */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { table } from '../src/mine/services/areaCodeTable';
import { root, tableKeys } from './texts';

const letters = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];
const regions = letters.flatMap((first) => letters.map((second) => first + second));
const tags: Record<string, string> = { hk: 'zh-HK', tw: 'zh-TW' };

function nameIn(language: string, region: string): string {
  // Their long names are the official ones, which nobody looks for.
  const style = ['HK', 'MO', 'PS'].includes(region) ? 'short' : 'long';
  return new Intl.DisplayNames(tags[language] ?? language, { type: 'region', style }).of(region)!;
}

const regionOf = new Map(
  regions.flatMap((region) => ['en', 'zh'].map((language) => [nameIn(language, region), region] as const)),
);

const names = tableKeys.map((language) => [
  language,
  Object.fromEntries(
    table.map(([, , chinese, english]) => {
      const region = regionOf.get(english) ?? regionOf.get(chinese);
      if (!region) throw new Error(`No region is called ${english}`);
      return [english, nameIn(language, region)];
    }),
  ),
]);
writeFileSync(
  join(root, 'src/mine/services/areaNames.json'),
  `${JSON.stringify(Object.fromEntries(names), null, 2)}\n`,
);
