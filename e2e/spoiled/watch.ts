import type { Entry } from '../../sandbox/wire/log';
import { drive, type Flow } from '../harness';
import { flawsOfScreen } from '../routes/flaws';
import { settle } from '../routes/reach';
import type { Visit } from '../routes/visit';

/** `ZARN_SEEDS=20` runs the seeds 1 to 20, `ZARN_SEEDS=7-7` that one alone. */
export function seeds(usual: number): number[] {
  const [first, last] = (process.env.ZARN_SEEDS ?? String(usual)).split('-').map(Number);
  const [from, to] = last ? [first!, last] : [1, first!];
  return Array.from({ length: to - from + 1 }, (_, at) => from + at);
}

/** The debugger also sees what a `catch` or an error boundary swallows. */
async function slipsOf({ page }: Flow): Promise<string[]> {
  const slips: string[] = [];
  const debug = await page.context().newCDPSession(page);
  const scripts = new Map<string, Promise<string[]>>();
  debug.on('Debugger.paused', async ({ data, callFrames }) => {
    const { className = '', description = '' } = (data ?? {}) as Record<string, string>;
    try {
      const isSlip =
        /^(Type|Range|Reference)Error$/.test(className) &&
        !/fetch|network/i.test(description.split('\n')[0]!);
      if (!isSlip || !callFrames[0]) return;
      const { scriptId, lineNumber, columnNumber = 0 } = callFrames[0].location;
      if (!scripts.has(scriptId)) {
        const source = debug.send('Debugger.getScriptSource', { scriptId });
        scripts.set(
          scriptId,
          source.then(({ scriptSource }) => scriptSource.split('\n')),
        );
      }
      const line = (await scripts.get(scriptId))![lineNumber]!;
      const code = line.slice(Math.max(0, columnNumber - 110), columnNumber + 50);
      // That is how Day.js finds out that a text doesn't fit a format.
      if (!/\.regex,\w+=\w+\.parser/.test(code)) slips.push(`${description.split('\n')[0]} at «${code}»`);
    } catch {
      // The page was closed meanwhile.
    } finally {
      await debug.send('Debugger.resume').catch(() => {});
    }
  });
  await debug.send('Debugger.enable');
  await debug.send('Debugger.setPauseOnExceptions', { state: 'all' });
  return slips;
}

export function failWith(found: string[]): void {
  if (found.length > 0) throw new Error(`\n${found.join('\n')}`);
}

export interface Watch {
  /** From now on replies are spoiled. */
  spoil(seed: string): Promise<unknown>;
  /** Waits for the screen, ends the spoiling, and notes what is wrong. Gives the number of requests since `spoil`. */
  judge(where: string, visit?: Visit, more?: string[]): Promise<number>;
  /** Fails with all that was noted. */
  end(): void;
}

export async function watch(phone: Flow, found: string[] = []): Promise<Watch> {
  const slips = await slipsOf(phone);
  // To say that something could not be loaded is the right thing here.
  const excuses = await Promise.all(
    ['mobile.ui.screen.loadfailed', 'mobile.module.flexi.nocigured'].map((key) =>
      drive(phone.page, 'text', key),
    ),
  );
  let since = '';
  let count = 0;
  return {
    spoil(seed) {
      since = new Date().toISOString();
      return phone.sandbox('fault', { match: '', kind: 'spoil', seed });
    },
    async judge(where, visit, more = []) {
      let isCalm = await settle(phone, visit);
      if (!isCalm) {
        // A frame whose page came while the debugger had stopped at an exception waits until it has done so again.
        await phone.page.evaluate('try { throw 0 } catch {}');
        isCalm = await settle(phone, visit);
      }
      const shown = await flawsOfScreen(phone, { isBare: true });
      await phone.sandbox('fault', { match: '', times: 0 });
      const asked = await phone.sandbox<Entry[]>('requests', { since });
      const changes = asked
        .filter(({ spoiled }) => spoiled?.length)
        .map(({ url, spoiled }) => `    ${url.split('?')[0]}  ${spoiled!.join(', ')}`);
      count += changes.length;
      const flaws = new Set([
        ...more,
        ...(isCalm ? [] : ['a loading sign stays']),
        ...shown.filter((flaw) => !excuses.some((text) => flaw === `says "${text}"`)),
        // After a crash React provokes more of them, to find the components' names.
        ...slips.splice(0).slice(0, 1),
        ...phone.takeErrors().map((error) => error.split('\n')[0]!),
      ]);
      if (flaws.size > 0) found.push(...[...flaws].map((flaw) => `${where}: ${flaw}`), ...new Set(changes));
      return asked.length;
    },
    end() {
      console.log(`${count} replies spoiled`);
      failWith(found);
    },
  };
}
