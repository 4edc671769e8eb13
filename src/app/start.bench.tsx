import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { LocalStore } from '@/core/db';
import { network } from '@/host/http/index.testing';
import { phone } from '@/host/location/index.testing';
import { recordFirstConsent, recordGuideSeen } from '@/login/services/consent';
import { forgetRun, settle, signIn, withBackEnd } from '@/testing';
import { countRoundTrips, report } from '@/testing/bench';
import { RootApp } from './RootApp';

withBackEnd();

const punchButton = () => screen.queryAllByRole('button', { name: 'Punch', disabled: false }).at(-1);
const isReadyToPunch = () => screen.queryByText(/You’re in range/) && punchButton();

/** Yesterday's visit, which also loads all the code on the way. */
async function visitAndLeave(): Promise<void> {
  recordFirstConsent('');
  recordGuideSeen();
  phone.place(120.5468, 31.2815, 'Riverside Road');
  await signIn();
  await settle();
  forgetRun();
  render(<RootApp />);
  fireEvent.press(await screen.findByRole('button', { name: 'Punch' }, { timeout: 60_000 }));
  await screen.findByText(/You’re in range/, {}, { timeout: 60_000 });
  await settle();
  screen.unmount();
  await settle();
  forgetRun();
  // A long visit has made the push account already, a short one leaves that to the next start.
  LocalStore.write((tx) => tx.delete(LocalStore.all('pushidinfo')));
}

test('from a start to Home', async () => {
  await visitAndLeave();
  report('Start to Home: round trips', await countRoundTrips(() => render(<RootApp />), punchButton), 4);
});

test('from a start to a punch', async () => {
  await visitAndLeave();
  const before = network.sent.length;
  let isOpen = false;
  const trips = await countRoundTrips(
    () => render(<RootApp />),
    async () => {
      if (!isOpen && punchButton()) {
        isOpen = true;
        fireEvent.press(punchButton()!);
        await settle();
      }
      return isReadyToPunch();
    },
  );
  report('Start to a pressable Punch button: round trips', trips, 5);

  // What the tabs put off for a second belongs to the start as well.
  await waitFor(() => expect(network.sent.slice(before).join()).toContain('createAccid'));
  await settle();
  // Bodies differ by their time stamps and signatures even where they ask the same.
  const asked = network.sent.slice(before).map((request) => request.split(' ', 2).join(' '));
  const repeats = asked.filter((request, at) => asked.indexOf(request) < at);
  expect(repeats).toEqual([]);
  report('Start to a pressable Punch button: requests', asked.length, 50);
});
