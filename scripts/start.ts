/**
 * One command for a newcomer: the stand-in back end and the app, side by side.
 *   npm start             the browser on this machine
 *   npm start -- --lan    also phones in the same network
 */
import { spawn } from 'node:child_process';
import { connect } from 'node:net';
import { networkInterfaces } from 'node:os';
import { createInterface } from 'node:readline';
import type { Readable } from 'node:stream';
import { stripVTControlCharacters } from 'node:util';
import { startSandbox } from '../sandbox/server';
import { password, port as sandboxPort } from '../sandbox/wire/settings';

const lan = process.argv.includes('--lan');
const appPort = Number(process.env.ZARN_APP_PORT ?? 8081);

function lanAddress(): string {
  const address = Object.values(networkInterfaces())
    .flat()
    .find((entry) => entry?.family === 'IPv4' && !entry.internal)?.address;
  if (!address) throw new Error('No network to share: start without --lan, or join one.');
  return address;
}

/** Another program at the app's port would be opened in its place. */
async function checkPort(port: number, setting: string): Promise<void> {
  const isTaken = await new Promise<boolean>((resolve) => {
    const probe = connect(port, 'localhost');
    probe.once('error', () => resolve(false));
    probe.once('connect', () => {
      probe.destroy();
      resolve(true);
    });
  });
  if (isTaken) throw new Error(`Port ${port} is taken. Choose another one: ${setting}=${port + 1} npm start`);
}

/** Of all that Expo tells, why the app can't be built: the library, or the file and line. */
function passOnFailures(output: Readable): void {
  let isFailure = false;
  createInterface({ input: output }).on('line', (line) => {
    const text = stripVTControlCharacters(line);
    // The app's own lines name the browser, but no phone.
    const [topic] = /^(\w+ (Bundling failed|Bundled| [A-Z]+)| (LOG|INFO|WARN|DEBUG)) /.exec(text) ?? [];
    if (topic) isFailure = topic.endsWith('failed ');
    const isStack = /^\s+at /.test(text);
    if (isFailure && !isStack) console.error(line);
  });
}

/** The first request builds the script, so make it before telling the address. False if that failed. */
async function warmUp(isRunning: () => boolean): Promise<boolean> {
  const page = `http://localhost:${appPort}/`;
  for (;;) {
    try {
      const html = await (await fetch(page)).text();
      const script = /<script src="([^"]+)"/.exec(html)?.[1];
      if (!script) return true;
      const build = await fetch(new URL(script, page));
      await build.arrayBuffer();
      return build.ok;
    } catch {
      if (!isRunning()) return false;
      await new Promise((again) => setTimeout(again, 300));
    }
  }
}

async function main(): Promise<void> {
  await checkPort(appPort, 'ZARN_APP_PORT');
  await checkPort(sandboxPort, 'ZARN_SANDBOX_PORT');
  const gateway = `http://${lan ? lanAddress() : 'localhost'}:${sandboxPort}`;
  const sandbox = await startSandbox({ port: sandboxPort, host: lan ? '0.0.0.0' : '127.0.0.1' });

  // Not through npx, which would leave it running when this ends.
  const expo = require.resolve('expo/bin/cli');
  const reach = lan ? '--lan' : '--localhost';
  const app = spawn(process.execPath, [expo, 'start', '--port', String(appPort), reach], {
    // Expo only draws its QR code on a terminal of its own.
    stdio: ['inherit', lan ? 'inherit' : 'pipe', 'inherit'],
    env: {
      ...process.env,
      EXPO_PUBLIC_ZARN_GATEWAY: gateway,
      // `.env.local` may name a real back end, where a punch that is only tried would count.
      EXPO_NO_DOTENV: '1',
      EXPO_NO_TELEMETRY: '1',
      // Expo Go on an iPhone only opens what a signed-in person serves, whom Expo doesn't look up offline.
      ...(lan ? { EXPO_NO_DEPENDENCY_VALIDATION: '1' } : { EXPO_OFFLINE: '1' }),
      BROWSER: 'none',
    },
  });

  if (app.stdout) passOnFailures(app.stdout);

  const stop = () => {
    app.kill();
    void sandbox.close();
  };
  process.on('SIGINT', stop);
  process.on('SIGTERM', stop);
  app.on('exit', (code) => {
    void sandbox.close();
    process.exitCode = code ?? 0;
  });

  console.log('Building the app; this takes up to a minute the first time ...');
  const isBuilt = await warmUp(() => app.exitCode === null);
  if (app.exitCode === null) {
    console.log(
      [
        '',
        `  ${isBuilt ? 'Zarn is ready:' : 'Once mended:  '}    http://localhost:${appPort}/phone.html`,
        '  Company code:     sandbox',
        `  Accounts:         employee, manager  (password: ${password})`,
        `  Stand-in server:  ${gateway}`,
        lan
          ? '  On a phone:       npx expo run:android --no-bundler, or run:ios --no-bundler --device (see the README)'
          : '',
        '',
        '  Ctrl+C stops both.',
      ].join('\n'),
    );
  }
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
