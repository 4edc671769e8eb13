import type { PunchFlow, PunchState, PunchType } from '..';
import { readPunchCode } from '../attempt/payload';
import { atRandom, type Trouble } from './network';
import type { Phone } from './phone';
import type { Random } from './random';
import type { VirtualTime } from './virtualTime';
import { atWork, elsewhere, otherBox, otherWifi, punchCode, punchPages, staffBox, staffWifi } from './world';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const REFUSED = 'Refused: ';

/** A punch that somebody made. */
export interface Press {
  id: string;
  /** When it really was. */
  at: number;
  /** When it was last tried again, without knowing what had become of it. */
  lastAt: number;
  /** The phone keeps it, or has told that it is made. */
  isSure: boolean;
  /** The phone could not know the time: neither its clock nor any answer told. */
  isClockWrong: boolean;
  hasPhoto: boolean;
  /** Where the phone was; only asked of punches by position. */
  isAtWork: boolean | undefined;
}

const isAtRest = ({ step }: PunchState) => !['checking', 'sending'].includes(step.is);

/** Somebody who goes on punching through whatever befalls the phone. */
export class PunchingPerson {
  readonly presses: Press[] = [];
  /** The punch at hand. */
  private now: ({ page: PunchFlow } & Pick<Press, 'at' | 'hasPhoto' | 'isAtWork'>) | undefined;
  private isAtWork = true;
  /** A punch that only the back end can keep. */
  private open: Press | undefined;

  private readonly code = readPunchCode(punchCode('D100'))!;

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
  private readonly note = (): void => {
    if (!this.now) return;
    const { page, at, isAtWork } = this.now;
    const { db, clock, punchId } = this.phone.app;
    // The app may have ended between the punch and its photo, and the phone have no room for that.
    const hasPhoto = this.now.hasPhoto && this.phone.isRunning && !this.phone.isFull;
    const isClockWrong =
      page.state.match?.isMatchOffline === true && Math.abs(clock.phoneClock.now() - Date.now()) > SECOND;
    const noteOne = (id: string, isSure: boolean): Press => {
      const known = this.presses.find((press) => press.id === id);
      if (known?.isSure) return known;
      const press = known ?? { id, at, lastAt: at, isSure, isClockWrong, hasPhoto, isAtWork };
      if (!known) this.presses.push(press);
      // Whoever tried again somewhere else may have made it here or there.
      const place = press.isAtWork === isAtWork ? isAtWork : undefined;
      const wasClockWrong = press.isClockWrong || isClockWrong;
      const news = { lastAt: at, isSure, hasPhoto, isAtWork: place, isClockWrong: wasClockWrong };
      return Object.assign(press, news);
    };
    for (const { offlinedata } of db.LocalStore.where('CardRecord', { offlineresult: '0' })) {
      const [id] = Object.values<string>(JSON.parse(offlinedata));
      noteOne(id!, true);
    }
    const open = punchId.punchIdAgain();
    if (open) this.open = noteOne(open, false);
    if (page.state.step.is === 'done' && this.open?.lastAt === at) {
      Object.assign(this.open, { isSure: true, hasPhoto: this.open.hasPhoto && !this.phone.isFull });
      this.open = undefined;
    }
  };

  /** A punch that was refused to the person's face is none, unless an earlier try got through. */
  private readonly hear = (_: string, text: string): void => {
    const press = this.presses.find(({ id }) => text === `${REFUSED}${id}`);
    if (press) press.isSure = false;
  };

  /** The back end says no to a punch or an upload, or has ended the session. */
  private refusal(url: string, body = ''): Trouble | undefined {
    if (!/submit/i.test(url) || !this.random.chance(12)) return undefined;
    const [, id] = /"clockFlag":"(\w+)"/.exec(body) ?? [];
    return { instead: { result: false, errorMsg: this.random.one(['Session expired', `${REFUSED}${id}`]) } };
  }

  private move(): void {
    this.isAtWork = this.random.chance(70);
    const [lng, lat] = this.isAtWork ? atWork : elsewhere;
    this.phone.app.location.phone.place(lng, lat);
  }

  private async punch(page: PunchFlow, type: PunchType): Promise<void> {
    const { random, phone } = this;
    const { PunchTimerService } = phone.app.punch;
    if (!(await this.until(page, ({ offer, step }) => offer !== 'none' && step.is === 'idle', MINUTE)))
      return;
    if (!PunchTimerService.canClockNow()) return;
    const before = this.presses.length;
    const at = Date.now();
    const isAtWork = type === 'APP_GPS' ? this.isAtWork : undefined;
    const now = { page, at, hasPhoto: false, isAtWork };
    this.now = now;
    page.press();
    this.note();
    if (page.state.step.is === 'sending' && !this.presses.some((press) => press.lastAt === at))
      throw new Error('A press left no punch on the phone');
    for (let steps = 0; steps < 4; steps++) {
      if (random.chance(30)) page.press();
      if (random.chance(20)) page.resumeFromBack();
      this.note();
      if (!(await this.until(page, isAtRest, 3 * MINUTE))) break;
      const { is } = page.state.step;
      this.note();
      if (is !== 'camera' && is !== 'code' && is !== 'reason') break;
      await this.time.sleep(random.between(1, 8) * SECOND);
      if (phone.page !== page) break;
      if (random.chance(10)) page.cancel();
      else if (is === 'code') {
        // The back end goes by its own clock: what came before doesn't count.
        now.at = Date.now();
        void page.scanned(this.code);
      } else if (is === 'camera') {
        now.hasPhoto = true;
        page.captured({ picture: 'cGljdHVyZQ==' });
      } else page.reasonDataDone({ temp: 'At a customer' });
      this.note();
    }
    if (this.presses.length > before + 1) throw new Error('One press made more than one punch');
  }

  private async visitPage(): Promise<void> {
    const { random, phone, time } = this;
    const { punch, wifi, beacons } = phone.app;
    this.move();
    phone.isFull = random.chance(10);
    wifi.phone.connect(random.chance(80) ? staffWifi : otherWifi);
    beacons.phone.near(...(random.chance(80) ? [staffBox] : random.one([[], [otherBox]])));
    const type = random.one(['APP_GPS', 'APP_GPS', 'APP_Wifi', 'APP_QR', 'APP_BHT'] as const);
    const config = punch.PunchConfig.getPunchConfigs()?.[type];
    const page = punch[punchPages[type]]({ config, notify: this.hear });
    phone.page = page;
    page.open();
    for (let punches = random.between(1, 4); punches > 0 && phone.page === page; punches--) {
      if (random.chance(60)) {
        await time.sleep(random.between(0, 1500));
        if (phone.page !== page) return;
        this.move();
        page.resumeFromBack();
      }
      await this.punch(page, type);
      await time.sleep(random.between(0, 5) * SECOND);
    }
    if (phone.page !== page) return;
    page.close();
    phone.page = undefined;
  }

  /** One start of the app, which may end at any moment. */
  private async openApp(): Promise<void> {
    const { random, phone, time } = this;
    phone.start(random.chance(30) ? random.between(1, 5) : undefined);
    const { app } = phone;
    const end = Date.now() + random.between(0, random.chance(30) ? 40 : 1800) * SECOND;
    const killer = setTimeout(() => phone.kill(), end - Date.now());
    // The next start signs in again.
    app.events.on('SESSION_REFUSED', () => setTimeout(() => phone.app === app && phone.kill()));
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
      await time.sleep(Math.min(random.between(5, 900) * SECOND, until - Date.now()));
      phone.connect(false);
      await time.sleep(random.between(1, 90) * SECOND);
    }
    phone.connect(true);
  }

  async live(until: number): Promise<void> {
    const { random, phone, time } = this;
    void this.travel(until);
    while (Date.now() < until) {
      const trouble = atRandom(random, random.one([0, 10, 50]));
      phone.network.meet = (url, body) => {
        this.note();
        return this.refusal(url, body) ?? trouble();
      };
      await this.openApp();
      await time.sleep(random.between(1, 300) * SECOND);
    }
  }
}
