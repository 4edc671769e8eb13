/*
 * Checks how functions move between the two lists that divide makes, with add and remove passing
 * new pairs on from call to call. Each function is a letter, so a pair reads as one text, the
 * common ones before the space.
 */
import { COMMON } from '@/home/services/localFunctions';
import { add, divide, type Functions, remove } from './commonFunctions';

const items = (ids: string) => [...ids].map((Id) => ({ Id, Name: `${Id}!` }));
const ids = ({ common, others }: Functions) =>
  [common, others].map((list) => list.map(({ Id }) => Id).join('')).join(' ');

test('up to four functions are at hand, and the lists that they came from stay as they were', () => {
  // "b" is in two groups under different names; the name from the attendance group has to win.
  const source = [
    { groupId: 'attendance', ModuleList: items('abc') },
    { groupId: COMMON, ModuleList: [{ Id: 'b', Name: 'in another language' }] },
    { groupId: 'form', ModuleList: items('def') },
  ];
  const before = JSON.stringify(source);
  let functions = divide(source);
  expect(functions.common).toEqual(items('b'));
  // "b" plus "ade" fills the four slots, so "f" is turned down and stays among the others.
  for (const item of items('adef')) functions = add(functions, item);
  expect(ids(functions)).toBe('bade cf');
  functions = remove(functions, functions.common[0]!);
  expect(ids(functions)).toBe('ade cfb');
  expect(JSON.stringify(source)).toBe(before);
});

test('of more than four, some have to go before another can come', () => {
  let functions = divide([{ groupId: COMMON, ModuleList: items('abcdef') }]);
  // Six shrink to five, then four, and "x" is refused both times; at three it gets in.
  for (const item of items('abc')) functions = add(remove(functions, item), { Id: 'x', Name: '' });
  expect(ids(functions)).toBe('defx abc');
});
