/*
 * Checks the arithmetic of the balances on rows read from wire fields, then the screen itself
 * after a refused request.
 */
import { screen } from '@testing-library/react-native';
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { command, renderScreen, signIn, withBackEnd } from '@/testing';
import { press } from '../testing';
import { balanceLine, fillShare, readGrant } from './balances';

withBackEnd();

// Days carried over enlarge the whole, so 2 left of 8 and 2 is 2 / 10 = 0.2. An empty total reads
// as 0, and 9 left of 0 fills the bar without a division.
test.each([
  ['2', '8', '2', 0.2],
  [1, 3, undefined, 0.33],
  ['-1', '8', '', 1],
  ['', '8', '', 0],
  ['9', '', '', 1],
])(
  '%j left of %j and %j carried over fill %d of the bar',
  (creaditRemain, creaditTotal, LASTYEARREMAINDAYS, share) => {
    expect(fillShare(readGrant(fieldsOf({ creaditRemain, creaditTotal, LASTYEARREMAINDAYS })))).toBe(share);
  },
);

test('amounts show both units where the company wants them', async () => {
  await signIn();
  const grant = readGrant(
    fieldsOf({ creaditUnit: '0', creaditRemain: 1, creaditTotal: '', LASTYEARREMAINDAYS: 2 }),
  );
  // The setting is read on each call of balanceLine, so the same grant can give both texts.
  session.loginResponseData!.SysParaInfo = {};
  expect(balanceLine(grant)).toBe('Balance: 1.00 days / Total: 0.00 days');
  session.loginResponseData!.SysParaInfo = { IsAllQuota: 'Y' };
  expect(balanceLine(grant)).toMatch(/^Balance: 1.00 days \(8 h.*\) \/ Total/);
});

test('a failure is no empty balance; the first type is open, and stays so beside the second', async () => {
  await signIn();
  await command('fault', { match: 'GetEmployeeLeaveBalanceNew', kind: 'refuse', text: 'Busy', times: 1 });
  await renderScreen('LeaveLimit');
  await screen.findByText('Busy');
  await press(/try again/i);
  expect(screen.getAllByRole('button', { expanded: true })).toHaveLength(1);
  // The second row's label is taken from the screen, so no leave type is named here.
  await press(screen.getAllByRole('button', { name: /, Balance: / })[1]!.props.accessibilityLabel);
  expect(screen.getAllByRole('button', { expanded: true })).toHaveLength(2);
});
