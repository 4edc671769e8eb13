/** The script packages of all three platforms, as a release would carry them. */
import { spawn } from 'node:child_process';
import { join } from 'node:path';

const expo = require.resolve('expo/bin/cli');
const platforms = ['--platform', 'web', '--platform', 'android', '--platform', 'ios'];
const build = spawn(process.execPath, [expo, 'export', ...platforms, ...process.argv.slice(2)], {
  cwd: join(__dirname, '..'),
  stdio: 'inherit',
  env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
});
build.on('exit', (code) => {
  process.exitCode = code ?? 1;
});
