/*
 * Runs the remaining submits on spoiled replies, and checks that a punch whose answer is garbled
 * is kept on the phone and sent after a restart.
 */
import assert from 'node:assert/strict';
import { settle } from './routes/reach';
import { visitorFlow } from './routes/walk';
import { answers, submitAll } from './spoiled/submitAll';
import { button, others } from './spoiled/submits';
import { seeds } from './spoiled/watch';

submitAll(others);

visitorFlow(
  'garbled answers: a punch that counts on the phone reaches the back end',
  { as: 'employee' },
  async (phone) => {
    const { page, open, sandbox } = phone;
    const sending = /submitEmployeeAttendanceDataBy|SubmitOfflineAttendanceData/i;
    let count = seeds(1)[0]!;
    // Answered here, the request never reaches the sandbox. Seed 1 begins with `answers[1]`; the
    // remainder wraps 6 to 0.
    await page.route(sending, (route) => route.fulfill({ body: answers[count++ % 6] }));
    await open('ClockNew');
    await page.getByText('You’re in range').waitFor();
    await Promise.all([page.waitForResponse(sending), button(page, 'Punch').click()]);
    await page.getByText(/^Saved on this phone/).waitFor();
    await settle(phone);

    await page.unroute(sending);
    await Promise.all([page.waitForResponse(sending), phone.restart()]);
    assert.equal((await sandbox<unknown[]>('punches')).length, 1);
  },
);
