/*
 * Runs the language pack update against a local HTTP server that answers from `files`. `publish`
 * replaces what the server holds; `update` runs one update and returns two displayed texts with
 * the number of requests it took. Packs kept by one update carry over to the next, also from the
 * first test to the second, so a change is only noticed when `publish` gets a hash that differs
 * from the last one.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { EnvConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { CompanyHelper } from '@/core/tenant';
import { updateLanguagePacks } from './languagePacks';

const folders = 'ZH-CN ZH-TW EN-US JA-JP DE-DE FR-FR KO-KR TH-TH VI-VN ZH-HK ARABIC'.split(' ');
const greeting = 'mobile.test.greeting';
const farewell = 'mobile.test.farewell';

let files: Record<string, object>;
let asked: string[];
let server: Server;
/** Further requests break. */
let atOnce = Number.POSITIVE_INFINITY;
let open = 0;

beforeAll(async () => {
  server = createServer(({ url = '' }, response) => {
    const name = url.slice(1).split('?')[0]!;
    asked.push(name);
    open += 1;
    response.on('close', () => {
      open -= 1;
    });
    // The index is one request and each language asks for two files together, so a limit of 2
    // holds only while languages are loaded one after another. The 5 ms before an answer keep
    // requests open long enough to overlap.
    if (open > atOnce) return response.destroy();
    response.statusCode = files[name] ? 200 : 404;
    setTimeout(() => response.end(JSON.stringify(files[name])), 5);
  });
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  EnvConfig.ALPAddress = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
  new CompanyHelper().setCompanyCode('demo');
});
afterAll(() => server.close());

/** What the pack server holds: the same common pack in every language, and a few words of the tenant's own. */
function publish(hash: string, own: string): void {
  files = { 'config.json': { static: { hash: 'common' }, dynamic: [{ tenant: 'DEMO', hash }] } };
  for (const folder of folders) files[`${folder}/static.json`] = { [greeting]: 'Hello', [farewell]: 'Bye' };
  files['EN-US/DEMO.json'] = { [greeting]: own };
}

async function update() {
  asked = [];
  await updateLanguagePacks();
  return { texts: [t(greeting), t(farewell)], files: asked.length };
}

test("a tenant's wording comes over the app's; a language that fails is asked for again, the others are kept", async () => {
  publish('1', 'Howdy');
  expect((await update()).texts).toEqual(['Howdy', 'Bye']);
  expect(await update()).toEqual({ texts: ['Howdy', 'Bye'], files: 1 });

  publish('lost', 'Hi');
  // A bare string is valid JSON but not a language file, and its error has no code 404, so English
  // fails as a whole and keeps 'Howdy'.
  Object.assign(files, { 'EN-US/DEMO.json': 'Busy' });
  expect((await update()).texts).toEqual(['Howdy', 'Bye']);

  publish('2', 'Ahoy');
  const korean = files['KO-KR/static.json'];
  delete files['KO-KR/static.json'];
  const texts = ['Ahoy', 'Bye'];
  // One index and 11 languages with 2 files each make 23, a 404 included. Then only Korean is
  // missing: 1 + 2 = 3. After that the index alone is asked for.
  expect(await update()).toEqual({ texts, files: 23 });
  files['KO-KR/static.json'] = korean!;
  expect(await update()).toEqual({ texts, files: 3 });
  expect(await update()).toEqual({ texts, files: 1 });
});

test('a line that carries only one language at a time is enough', async () => {
  publish('3', 'Hey');
  atOnce = 2;
  expect((await update()).texts).toEqual(['Hey', 'Bye']);
  expect(await update()).toMatchObject({ files: 1 });
});
