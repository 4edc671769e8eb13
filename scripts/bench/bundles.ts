/** The size of what a phone loads at every start, and downloads with every update. */
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseEnv } from 'node:util';
import { report } from '../../src/testing/bench/report';

const LIMIT_KB = 12_000;

const root = join(__dirname, '../..');
const output = join(root, 'dist/phones');
const expo = require.resolve('expo/bin/cli');
execFileSync(process.execPath, [expo, 'export', '-p', 'android', '-p', 'ios', '--output-dir', output], {
  cwd: root,
  env: {
    // Not `.env.local`: the figures are to be the same for everybody.
    ...parseEnv(readFileSync(join(root, '.env'), 'utf8')),
    ...process.env,
    EXPO_NO_DOTENV: '1',
    CI: '1',
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
  },
  stdio: ['ignore', 'ignore', 'inherit'],
});

for (const platform of ['android', 'ios']) {
  const folder = join(output, '_expo/static/js', platform);
  const bundle = Buffer.concat(readdirSync(folder).map((name) => readFileSync(join(folder, name))));
  report(`Bundle for ${platform}: kB of bytecode`, Math.round(bundle.length / 1000), LIMIT_KB);
  assert.ok(!bundle.includes('zarnDriver'), 'the short cuts of the browser flows are in a release');
}
