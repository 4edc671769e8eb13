import type { PunchFlow, PunchState } from '..';
import { atRandom } from './network';
import type { Phone } from './phone';
import type { Random } from './random';
import type { VirtualTime } from './virtualTime';
import { atWork, elsewhere } from './world';

const SECOND = 1000;
const MINUTE = 60 * SECOND;

/** A punch that somebody made. */
export interface Press {
  id: string;
  /** When it really was. */
  at: number;
  /** The phone could not know the time: neither its clock nor any answer told. */
  isClockWrong: boolean;
  hasPhoto: boolean;
}

const isAtRest = ({ step }: PunchState) => !['checking', 'sending'].includes(step.is);

/** Somebody who goes on punching through whatever befalls the phone. */
export class PunchingPerson {
  readonly presses: Press[] = [];
  private known = new Set<string>();

  constructor(
    readonly loginName: string,
    readonly phone: Phone,
    private readonly random: Random,
    private readonly time: VirtualTime,
  ) {}

  /** Until it is so, the time is up or the app has been killed. */
  private async until(page: PunchFlow, isSo: (state: PunchState) => boolean, ms: number): Promise<boolean> {
    const limit = Date.now() + ms;
    while (Date.now() < limit && this.phone.page === page && !isSo(page.state)) {
      await new Promise<void>((next) => {
        page.subscribe(next);
        setTimeout(next, limit - Date.now());
      });
    }
    return this.phone.page === page && isSo(page.state);
  }

  /** Notes whatever has come onto the phone's disk: from then on the punch counts. */
  private note(page: PunchFlow, at: number, hasPhoto: boolean): void {
    const { db, clock } = this.phone.app;
    const { match } = page.state;
    for (const { offlinedata } of db.LocalStore.where('CardRecord', { offlineresult: '0' })) {
      const id: string = JSON.parse(offlinedata).OfflineAttendanceDataGPSID;
      if (this.known.has(id)) continue;
      this.known.add(id);
      const isClockWrong =
        match?.isMatchOffline === true && Math.abs(clock.phoneClock.now() - Date.now()) > SECOND;
      this.presses.push({ id, at, isClockWrong, hasPhoto });
    }
  }

  private async punch(page: PunchFlow): Promise<void> {
    const { random, phone } = this;
    const { PunchTimerService } = phone.app.punch;
    if (!(await this.until(page, ({ offer, step }) => offer !== 'none' && step.is === 'idle', MINUTE)))
      return;
    if (!PunchTimerService.canClockNow()) return;
    const before = this.presses.length;
    const at = Date.now();
    let hasPhoto = false;
    page.press();
    this.note(page, at, hasPhoto);
    if (page.state.step.is === 'sending' && this.presses.length === before)
      throw new Error('A press left no punch on the phone');
    for (let steps = 0; steps < 4; steps++) {
      if (random.chance(30)) page.press();
      if (random.chance(20)) page.resumeFromBack();
      this.note(page, at, hasPhoto);
      if (!(await this.until(page, isAtRest, 3 * MINUTE))) break;
      const { is } = page.state.step;
      if (is !== 'camera' && is !== 'reason') break;
      await this.time.sleep(random.between(1, 8) * SECOND);
      if (phone.page !== page) break;
      if (random.chance(10)) page.cancel();
      else if (is === 'camera') {
        hasPhoto = true;
        page.captured({ picture: 'cGljdHVyZQ==' });
      } else page.reasonDataDone({ temp: 'At a customer' });
      this.note(page, at, hasPhoto);
    }
    if (this.presses.length > before + 1) throw new Error('One press made more than one punch');
  }

  private async visitPage(): Promise<void> {
    const { random, phone, time } = this;
    const { punch, location } = phone.app;
    const [lng, lat] = random.chance(80) ? atWork : elsewhere;
    location.phone.place(lng, lat);
    const config = punch.PunchConfig.getPunchConfigs()?.APP_GPS;
    const page = punch.createGpsPunch({ config, notify: () => {} });
    phone.page = page;
    page.open();
    for (let punches = random.between(1, 4); punches > 0 && phone.page === page; punches--) {
      await this.punch(page);
      await time.sleep(random.between(0, 5) * SECOND);
    }
    if (phone.page !== page) return;
    page.close();
    phone.page = undefined;
  }

  /** One start of the app, which may end at any moment. */
  private async openApp(): Promise<void> {
    const { random, phone, time } = this;
    phone.start();
    const { app } = phone;
    const end = Date.now() + random.between(0, random.chance(30) ? 40 : 1800) * SECOND;
    const killer = setTimeout(() => phone.kill(), end - Date.now());
    app.punch.PunchService.init();
    await Promise.race([app.punch.PunchService.getPunchConfig().catch(() => {}), time.sleep(MINUTE)]);
    while (phone.isRunning) {
      await this.visitPage();
      await time.sleep(random.between(1, 60) * SECOND);
    }
    clearTimeout(killer);
  }

  /** The network comes and goes. */
  private async travel(until: number): Promise<void> {
    const { random, phone, time } = this;
    while (Date.now() < until) {
      phone.connect(true);
      await time.sleep(random.between(5, 900) * SECOND);
      phone.connect(false);
      await time.sleep(random.between(1, 90) * SECOND);
    }
    phone.connect(true);
  }

  async live(until: number): Promise<void> {
    const { random, phone, time } = this;
    void this.travel(until);
    while (Date.now() < until) {
      phone.network.meet = atRandom(random, random.one([0, 10, 50]));
      await this.openApp();
      await time.sleep(random.between(1, 300) * SECOND);
    }
  }
}
