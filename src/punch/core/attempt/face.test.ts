/** @jest-environment ./scripts/jest.node.js */
import type { Network } from '../testing/network';
import { play } from '../testing/story';

const ENROLLED = 'findIsCreateFace';
const scenario = 'face';

/** Whether the back end knows the person's face. */
const enrol = (network: Network, data: object | '' = { imageUrl: 'face.jpg' }) => {
  network.meet = (url) => (url.includes(ENROLLED) ? { instead: { result: true, data } } : undefined);
};

test('a face that did not pass marks its punch, and no later one', () =>
  play({ scenario }, async ({ time, world, page, phone }) => {
    enrol(phone.network);
    for (const passed of [false, true]) {
      await time.sleep(500);
      page.press();
      await time.sleep(500);
      expect(page.state.step).toMatchObject({ is: 'camera', request: { camera: 'face' } });
      page.captured({ picture: 'cGljdHVyZQ==', passed });
      await time.sleep(11_000);
    }
    expect(await world.punches()).toMatchObject([{ suspectReason: '8' }, { suspectReason: '0' }]);
  }));

test('a face that the back end could not look at keeps nobody from punching', () =>
  play({ scenario }, async ({ time, world, page, phone, told, waiting }) => {
    enrol(phone.network);
    await time.sleep(500);
    page.press();
    await time.sleep(500);
    phone.network.isFailing = true;
    page.captured({ picture: 'cGljdHVyZQ==', verifiedOffline: true });
    await time.sleep(500);
    expect(told).toEqual([expect.stringMatching(/Punched at/)]);
    expect(waiting()).toBe(1);
    phone.network.isFailing = false;
    await time.sleep(60_000);
    phone.app.host.phone.wake();
    await time.sleep(500);
    expect(await world.punches()).toMatchObject([{ offline: true, imageBytes: 7 }]);
  }));

test.each([
  [true, 'enrolFace', []],
  [false, 'idle', [expect.stringMatching(/HR team/)]],
])(
  'without a registered face (own registration: %s) the punch ends, and another can begin',
  (isEnterFaces, is, said) =>
    play({ scenario }, async ({ time, page, phone, told }) => {
      phone.app.session.session.companyResponseData!.verNine = { isEnterFaces };
      enrol(phone.network, '');
      await time.sleep(500);
      page.press();
      await time.sleep(500);
      expect(page.state.step.is).toBe(is);
      expect(told).toEqual(said);
      enrol(phone.network);
      page.press();
      await time.sleep(500);
      expect(page.state.step.is).toBe('camera');
      page.cancel();
      await time.sleep(500);
      expect(page.state).toMatchObject({ step: { is: 'idle' }, offer: 'normal' });
    }),
);
