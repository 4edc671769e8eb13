/*
 * Checks how a kept password gives way to typing, deleting and password managers, and when the
 * result has to stay hidden.
 */
import { type PasswordEntry, rename, retype } from './passwordEntry';

const kept = (password: string): PasswordEntry => ({ name: 'employee', password, isKept: true });

/** Each text as the phone tells it, with what it says was put in. */
type Told = string | [text: string, entered: string];

/**
 * Each text is applied to the entry that the one before it left, since `retype` depends on the
 * `rest` remembered there.
 */
const fill = (entry: PasswordEntry, told: Told[]) =>
  told.reduce((now, one) => (typeof one === 'string' ? retype(now, one) : retype(now, ...one)), entry);

// In the first row 'sandboxN' shares 7 letters with the kept 'sandbox', so just 'N' remains and
// 'sandbox' becomes the rest. 'Ne' is then 6 letters shorter than typed text and rest together,
// which shows that the field has followed, and it is taken whole.
test.each<[string, string, Told[], string, 'seen' | 'hidden']>([
  ['letters typed behind it', 'sandbox', ['sandboxN', 'Ne', 'New'], 'New', 'seen'],
  ['letters that come before the field has followed', 'sandbox', ['sandboxN', 'sandboxNe'], 'Ne', 'seen'],
  ['letters typed into its middle', 'sandbox', ['sanNdbox', 'sanNedbox'], 'Ne', 'seen'],
  ['the beginning of the kept one, typed anew', 'sandbox', ['sandboxs', 'sa', 'san', 'sand'], 'sand', 'seen'],
  ['a letter that has been taken out again', 'sandbox', ['sandboxN', 'sandbox'], '', 'seen'],
  ['the delete key', 'sandbox', ['sandbo', 'sandb', 'sandbN'], 'N', 'seen'],
  ['the delete key, then a paste alike', 'sandbox', ['sandbo', 'sandbox12'], 'sandbox12', 'hidden'],
  // Android tells of a key only after what it has done.
  [
    'the delete key, then the same first letter',
    'sandbox',
    ['sandbo', ['s', 'Backspace'], 'su'],
    'su',
    'seen',
  ],
  ['an iPhone’s first letter', 'sandbox', ['N', 'Ne'], 'Ne', 'seen'],
  ['an iPhone’s, the same as that of the kept one', 'sandbox', [['s', 's'], 'se', 'sec'], 'sec', 'seen'],
  ['all but one letter deleted', 'sandbox', [['s', 'Backspace'], 'se'], 'se', 'hidden'],
  ['the same, and the field emptied', 'sandbox', ['s', '', 'n'], 'n', 'seen'],
  ['a manager’s new one', 'sandbox', ['New2027'], 'New2027', 'seen'],
  ['a manager’s that is much alike', 'Summer2026!', ['Summer2027!'], 'Summer2027!', 'hidden'],
  ['a manager’s that is longer', 'sandbox', [['sandbox1', 'sandbox1']], 'sandbox1', 'hidden'],
])('over a kept password: %s', (_, password, told, left, look) => {
  // 'Summer2027!' has 10 of its 11 letters in common with the kept password, so it is accepted
  // whole but stays hidden.
  const now = fill(kept(password), told);
  expect([now.password, now.isKept || now.isHidden ? 'hidden' : 'seen']).toEqual([left, look]);
});

test('a kept password stays when a manager fills in the same account, and goes with another name', () => {
  const same = retype(rename(kept('sandbox'), 'employee'), 'sandbox');
  expect(same).toEqual(kept('sandbox'));
  // The password is emptied, but 'sandbox' lives on as the rest, so that its letters can be told
  // from new ones.
  const other = rename(same, 'manager');
  expect(other).toMatchObject({ name: 'manager', password: '', isKept: false });
  // The field may still have it then.
  expect(retype(other, 'sandboxN').password).toBe('N');
  // Accounts may have the same password.
  expect(retype(other, 'sandbox')).toMatchObject({ password: 'sandbox', isHidden: true });
  // A password that is no longer the kept one isn't tied to the account, so it survives the new
  // name.
  expect(rename(retype(same, 'New2027'), 'manager')).toMatchObject({ name: 'manager', password: 'New2027' });
});
