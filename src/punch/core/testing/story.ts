import type { FlowOptions, PunchFlow } from '..';
import type { Phone } from './phone';
import { VirtualTime } from './virtualTime';
import { punchPages, World } from './world';

/** One phone beside the sandbox, with the punch page open. */
export interface Scene {
  time: VirtualTime;
  world: World;
  phone: Phone;
  page: PunchFlow;
  /** What the person was told, the newest last. */
  told: string[];
  /** The phone's rows that have not been sent. */
  waiting(): number;
}

interface Setting extends Partial<FlowOptions> {
  scenario?: string;
  /** How to punch; by position, unless told. */
  type?: keyof typeof punchPages;
  loginName?: string;
  company?: string;
  /** When the app starts. */
  at?: string;
  /** Before the page opens. */
  first?(phone: Phone): void;
}

/** Plays a story in virtual time. */
export async function play(setting: Setting, story: (scene: Scene) => Promise<void>): Promise<void> {
  const { scenario, company, at = '2026-05-04T08:59:00', loginName = 'employee', ...rest } = setting;
  const { type = 'APP_GPS', first, ...options } = rest;
  const time = new VirtualTime(Date.parse(at));
  const world = await World.open(time, scenario);
  try {
    const phone = await world.phone(loginName, 0, company);
    await time.run(
      (async () => {
        phone.start();
        const { punch, db } = phone.app;
        punch.PunchService.init();
        await punch.PunchService.getPunchConfig();
        await time.sleep(5000);
        first?.(phone);
        const told: string[] = [];
        const config = punch.PunchConfig.getPunchConfigs()?.[type];
        const page = punch[punchPages[type]]({ config, notify: (_, text) => told.push(text), ...options });
        phone.network.asked.length = 0;
        phone.page = page;
        page.open();
        const waiting = () => db.LocalStore.where('CardRecord', { offlineresult: '0' }).length;
        await story({ time, world, phone, page, told, waiting });
        phone.kill();
      })(),
    );
  } finally {
    time.end();
    await world.close();
  }
}
