/*
 * Checks that the approval of a shift form reaches the roster. Each test starts from a fresh
 * state, takes a form of the employee that is still waiting, approves it as the manager, and then
 * compares what the roster answers with what the form itself shows.
 */
import { decide, itemsOf } from '../forms/book';
import { shiftAdjustment, shiftOfDay, shiftSwap, shiftUpdate } from '../forms/kinds/shifts';
import { State } from '../state';
import { shiftOn } from './roster';
import '../services';

function world() {
  const state = new State();
  const manager = { state, person: state.person('sandbox', 'manager')!, at: new Date() };
  const agree = (workItemId: string) => decide(manager, [{ workItemId, type: 'A' }]);
  return { state, employee: state.person('sandbox', 'employee')!, agree };
}

const isWaiting = ({ status }: { status: string }) => status === 'ACTIVE';

test.each([shiftUpdate, shiftAdjustment])('an approved $type changes the roster', (kind) => {
  const { state, employee, agree } = world();
  const { data, form } = itemsOf(state, kind, employee).find(isWaiting)!;
  // Read before the approval as well: otherwise the test would also pass if the roster had held
  // the new shift all along.
  expect(shiftOn(state, employee, data.date)).toBe(data.before);
  agree(form.workItemId);
  expect(shiftOn(state, employee, data.date)).toBe(data.after);
});

test('an approved swap gives each the shift that the form shows for the other', () => {
  const { state, employee, agree } = world();
  const { data, form } = itemsOf(state, shiftSwap, employee).find(isWaiting)!;
  agree(form.workItemId);
  expect(shiftOfDay(state, employee, data.theirs.date)).toEqual(data.theirs);
  expect(shiftOfDay(state, data.other, data.mine.date)).toEqual(data.mine);
});
