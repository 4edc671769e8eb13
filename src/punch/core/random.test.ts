/** @jest-environment ./scripts/jest.node.js */
import { readPunchCode } from './attempt/payload';
import type { Trouble } from './testing/network';
import { type Press, PunchingPerson } from './testing/person';
import type { Phone } from './testing/phone';
import { type Random, randomFrom } from './testing/random';
import { VirtualTime } from './testing/virtualTime';
import { atWork, punchCode, punchPages, type TakenPunch, World } from './testing/world';
import type { PunchType } from './types';

/**
 * Two randomized tests run the punch app on simulated phones against a simulated back end, in
 * virtual time. In the first, four people punch around midnight while networks fail and clocks are
 * wrong; the back end's punches are then compared with what each person saw and with the history
 * that the phone shows. In the second, presses at companies without punch ids lose their answers,
 * and no address may turn up twice. The seed drives the random choices. Each test opens its own
 * `time` and `world`, which are closed after it.
 */
const SECOND = 1000;
const HOUR = 3600 * SECOND;

const { ZARN_SEED, ZARN_SEEDS = '4' } = process.env;
/**
 * A set ZARN_SEED replays that seed alone; otherwise ZARN_SEEDS=4 gives the seeds 1, 2, 3 and 4.
 */
const seeds = ZARN_SEED ? [Number(ZARN_SEED)] : Array.from({ length: Number(ZARN_SEEDS) }, (_, at) => at + 1);

/** Milliseconds by which the punch's time is wrong, beyond what nobody could know. */
function lateness(press: Press, { date, time, offline }: TakenPunch, clockError: number): number {
  const at = Date.parse(`${date}T${time}`);
  // The distance to the span from press.at to press.lastAt: zero inside, negative before, positive
  // after.
  const by = (time: number) => time - Math.min(Math.max(time, press.at), press.lastAt);
  // The back end takes the time at which a punch arrives. A slow answer tells a wrong clock the time less exactly.
  const allowed = offline && clockError === 0 ? SECOND : 90 * SECOND;
  // Offline with a right clock, a press at 08:00:00.400 noted as 08:00:00 is 400 ms early and
  // passes, while 1 ms late fails.
  const isRight = (late: number) => late > -allowed && late <= (offline && clockError === 0 ? 0 : allowed);
  // A wrong clock may also show through: one an hour slow notes a press at 10:00 as 09:00, and
  // taking away its error of -1 hour gives 10:00 again.
  return isRight(by(at)) || (press.isClockWrong && isRight(by(at - clockError))) ? 0 : by(at);
}

let time: VirtualTime;
let world: World;

afterEach(async () => {
  time.end();
  await world.close();
});

test.each(seeds)(
  'each punch reaches the back end once, with its time (ZARN_SEED=%d)',
  async (seed) => {
    const random = randomFrom(seed);
    // Ten minutes from here reach past midnight, so punches can fall on both days checked below.
    const start = Date.parse('2026-05-04T23:55:00');
    time = new VirtualTime(start);
    world = await World.open(time, random.one(['default', 'photo']));
    const people: PunchingPerson[] = [];
    for (const name of ['employee', 'manager', 'nophone', 'longname']) {
      const clockError = random.one([0, 0, -HOUR, 7 * 60 * SECOND, 26 * HOUR]);
      // People and failures draw from one generator, so a seed repeats a run only while they take
      // their turns in the same order.
      people.push(new PunchingPerson(name, await world.phone(name, clockError), random, time));
    }
    const end = start + 10 * 60 * SECOND;

    await time.run(
      (async () => {
        // The end is checked only before a round, so the last one may outlast it by about six
        // minutes, but it leaves the network working.
        const failures = (async () => {
          while (Date.now() < end) {
            await time.sleep(random.between(10, 240) * SECOND);
            for (const { phone } of people) phone.network.isFailing = true;
            await time.sleep(random.between(1, 120) * SECOND);
            for (const { phone } of people) phone.network.isFailing = false;
          }
        })();
        await Promise.all([failures, ...people.map((person) => person.live(end))]);

        // Everything works again, and everybody opens the app once more.
        for (const { phone } of people) {
          phone.network.meet = () => undefined;
          phone.isFull = false;
          phone.start();
          phone.app.punch.PunchService.init();
        }
        await time.sleep(600 * SECOND);
      })(),
    );

    const taken = await time.run(world.punches());
    for (const { phone, loginName, presses } of people) {
      expect(phone.network.doubled).toEqual([]);
      const own = taken.filter((punch) => punch.loginName === loginName);
      // Whoever never learned how a punch went may have made it all the same.
      const made = presses.filter(({ id, isSure }) => isSure || own.some((punch) => punch.id === id));
      // Compared as sorted lists rather than sets, so a punch made twice fails as well.
      expect(own.map(({ id }) => id).sort()).toEqual(made.map(({ id }) => id).sort());
      for (const press of made) {
        const punch = own.find(({ id }) => id === press.id)!;
        expect({ press, late: lateness(press, punch, phone.clockError) }).toEqual({ press, late: 0 });
        // The photo is required only of a sure press whose time is known exactly.
        if (press.hasPhoto && press.isSure && press.at === press.lastAt)
          expect(punch.imageBytes).toBeGreaterThan(0);
        if (press.isAtWork !== undefined) expect(punch.inRange).toBe(press.isAtWork);
      }
      for (const day of ['2026-05-04', '2026-05-05']) {
        // The slowest clock is an hour behind, which puts its earliest punch at 22:55 on the 4th.
        const history = await time.run(phone.app.punch.loadPunches(day));
        // The sandbox makes up punches for the hours before.
        const shown = history.map(({ servertime }) => servertime).filter((at) => at >= '2026-05-04 22:55');
        const times = own.filter(({ date }) => date === day).map((punch) => `${punch.date} ${punch.time}`);
        expect(shown).toEqual(times.sort());
      }
    }
  },
  60_000,
);

/** Half of the punches lose their answer, most of them together with the network, which is back soon. */
function loseAnswers(phone: Phone, { chance, one, between }: Random): (url: string) => Trouble | undefined {
  return (url) => {
    if (!/submit/i.test(url) || chance(50)) return undefined;
    const [there, back] = [between(10, 2000), between(20, 5000)];
    if (chance(30)) return { there, back, kind: one(['lost', 'answerLost', 'broken', 'failed'] as const) };
    // An answer takes at least 20 ms back, so the cut 10 ms before its arrival comes after the
    // punch has got there: 1000 there and 500 back are cut at 1490.
    setTimeout(() => phone.connect(false), there + back - 10);
    setTimeout(() => phone.connect(true), there + back + between(10, 9000));
    return { there, back };
  };
}

/** Companies whose back end takes no id with a punch, and how people punch there. */
const withoutIds = {
  sandbox2: ['APP_GPS', 'APP_BHT', 'APP_QR'],
  sandbox4: ['APP_GPS', 'APP_BHT', 'APP_QR'],
  tamsel: ['APP_GPS', 'APP_BHT', 'APP_QR', 'APP_Wifi'],
} as const;
const companies = Object.keys(withoutIds) as (keyof typeof withoutIds)[];

test.each(companies.flatMap((company) => seeds.map((seed) => [company, seed] as const)))(
  'at %s, where punches have no id, one press never makes two (ZARN_SEED=%d)',
  async (company, seed) => {
    const random = randomFrom(seed);
    time = new VirtualTime(Date.parse('2026-05-04T08:00:00'));
    world = await World.open(time);
    const phone = await world.phone('employee', 0, company);
    /** The addresses of the presses, which tell the punches apart. */
    const sure: string[] = [];

    async function punchAt(address: string): Promise<void> {
      const { punch, location, session } = phone.app;
      session.session.companyResponseData!.verNine = { enableGPSAddress: true };
      location.phone.place(...atWork, address);
      const type = random.one<PunchType>(withoutIds[company]);
      // Success alone makes an address sure; a lost answer leaves it open whether the punch was
      // made.
      const notify = (kind: string) => kind === 'success' && sure.push(address);
      const page = punch[punchPages[type]]({ config: punch.PunchConfig.getPunchConfigs()?.[type], notify });
      phone.page = page;
      page.open();
      await time.sleep(15_000);
      page.press();
      // Whoever is asked about the last punch makes this one all the same.
      page.punchAgain();
      const end = Date.now() + random.between(1, 90) * SECOND;
      // The outcome may show between two impatient taps.
      while (Date.now() < end && page.state.step.is !== 'done') {
        page.press();
        await time.sleep(500);
        if (page.state.step.is === 'code') void page.scanned(readPunchCode(punchCode('D100'))!);
      }
      await time.sleep(end - Date.now());
      if (random.chance(20)) {
        phone.kill();
        phone.start();
        phone.app.punch.PunchService.init();
      } else page.close();
      await time.sleep(random.between(1, 60) * SECOND);
    }

    await time.run(
      (async () => {
        phone.start();
        phone.app.punch.PunchService.init();
        await phone.app.punch.PunchService.getPunchConfig();
        phone.network.meet = loseAnswers(phone, random);
        for (let press = 1; press <= 20; press++) await punchAt(`Press ${press}`);
        phone.network.meet = () => undefined;
        phone.connect(true);
        await time.sleep(600 * SECOND);
      })(),
    );

    const made = (await time.run(world.punches())).map((punch) => punch.address);
    // Keeps the repeats: of Press 1, Press 2, Press 1 the last remains, as its first index 0 is
    // below 2.
    expect(made.filter((address, at) => made.indexOf(address) < at)).toEqual([]);
    // Punches beyond the sure ones are allowed, since their answers may have been lost.
    expect(made).toEqual(expect.arrayContaining(sure));
    // Without this, a run in which hardly a punch succeeds would pass.
    expect(sure.length).toBeGreaterThan(3);
  },
  60_000,
);
