/*
 * Checks the two pure functions behind the grid: ruleOf, which decides look, warning and openness
 * of a cell, and actionsFor, which decides what a selection can take. Each case overrides a few
 * fields of an ordinary person and an open day, so the name of a case tells what differs.
 */
import { actionsFor, type Cell, type Person, ruleOf } from './cells';

const DAY = '2024-05-04';
const periods = [
  { startDate: '2024-04-01', endDate: '2024-04-02' },
  { startDate: '2024-05-03', endDate: DAY },
];
/**
 * The casts allow for missing fields; only what ruleOf and actionsFor read has to be here. An
 * empty entryDate sorts before any date, so it never blocks a day.
 */
const person = { entryDate: '', dimissionDate: '', isSupport: 'N', supportInfo: [] } as unknown as Person;
const cell = { shiftDate: DAY, shiftName: 'Day', dateCondition: '0', isLocked: false, locker: '' } as Cell;

// The two closed days differ on purpose: for somebody with periods in another unit, a closed day
// outside them keeps the look 'shift' and only carries the warning.
test.each<[string, Partial<Person>, Partial<Cell>, string, string | undefined]>([
  ['an ordinary day', {}, {}, 'shift', undefined],
  ['the first day at work', { entryDate: DAY }, {}, 'shift', undefined],
  ['the day before', { entryDate: '2024-05-05' }, {}, 'notEmployed', 'entryno'],
  ['the day of leaving', { dimissionDate: DAY }, {}, 'notEmployed', 'ternimation'],
  ['a lock of one’s own', {}, { isLocked: true, locker: 'me' }, 'shift', undefined],
  ['somebody else’s lock', {}, { isLocked: true, locker: 'HR' }, 'shift', 'lock'],
  ['a locked day', {}, { dateCondition: '1' }, 'closed', 'locked'],
  ['a closed day', {}, { dateCondition: '2', isLocked: true, locker: 'me' }, 'closed', 'close'],
  ['the last day in another unit', { supportInfo: periods }, {}, 'otherUnit', 'support'],
  ['the day after it', { supportInfo: periods }, { shiftDate: '2024-05-05' }, 'shift', undefined],
  [
    'a closed day after it',
    { supportInfo: periods },
    { shiftDate: '2024-05-05', dateCondition: '2' },
    'shift',
    'close',
  ],
  ['a guest’s day here', { isSupport: 'Y', supportInfo: periods }, {}, 'shift', undefined],
  ['a guest’s day at home', { isSupport: 'Y' }, {}, 'shift', 'notThisDepartment'],
])('%s', (_, who, day, look, warning) => {
  const rule = ruleOf(
    { ...person, ...who },
    { ...cell, ...day },
    { ownPersonId: 'me', closesOnLeaving: true },
  );
  // Compares just the last part of the text key. A cell has to be open exactly when there is no
  // warning.
  expect([rule.look, rule.warningKey?.split('.').at(-1), rule.isOpen]).toEqual([look, warning, !warning]);
});

test('some companies schedule the day of leaving', () => {
  const context = { ownPersonId: 'me', closesOnLeaving: false };
  expect(ruleOf({ ...person, dimissionDate: DAY }, cell, context).isOpen).toBe(true);
});

// Names stand for cells, and '' is a day without a shift. ['Day', ''] counts two cells but one
// shift, so swapping is off and deleting stays on.
test.each([
  [[], ''],
  [[''], 'set'],
  [['Day'], 'set time delete'],
  [['Day', ''], 'set delete'],
  [['Day', 'Off'], 'set swap delete'],
  [['Day', 'Day', 'Day'], 'set delete'],
])('the shifts %j can take: %s', (names, offered) => {
  const actions = actionsFor(names.map((shiftName) => ({ ...cell, shiftName })));
  expect(Object.entries(actions).flatMap(([name, isOn]) => (isOn ? name : []))).toEqual(
    offered.split(' ').filter(Boolean),
  );
});
