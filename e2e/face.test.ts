/*
 * Punches twice with the face in a scenario made for it. The first attempt leads to registering a
 * photo and must store no punch; the second has the camera check the face and stores exactly one.
 */
import assert from 'node:assert/strict';
import { flow } from './harness';
import { enterTabs } from './signIn';

flow('whoever punches with the face registers it first', { scenario: 'face' }, async (one) => {
  const { page, sandbox, shot } = one;
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  const punch = async () => {
    await page.getByText('You’re in range').waitFor();
    await press('Punch');
  };
  // No account is given to `flow`, so the app begins at its first start and has to be brought to
  // the tabs by hand.
  await enterTabs(page);
  await page.getByRole('button', { name: 'Punch', exact: true }).first().click();
  await punch();

  await press('Register');
  await press('I agree');
  await press('Take photo');
  await shot('photo');
  await press('Submit');
  await press('Done');
  assert.deepEqual(await sandbox('punches'), []);

  // The camera finds the face by itself.
  await punch();
  await page.getByText('Checking that it’s you…').waitFor();
  await shot('check');
  await page.getByText('Punched', { exact: true }).waitFor();
  // Taking the list apart checks both the first punch and that no other follows it.
  const [taken, ...more] = await sandbox<{ suspectReason: string; imageBytes?: number }[]>('punches');
  assert.equal(taken?.suspectReason, '0');
  assert.equal(more.length, 0);
});
