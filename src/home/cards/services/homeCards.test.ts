/*
 * Checks how saved order, offered cards and the leave balance switch combine into the home page's
 * list, and how that order is stored. Cards are written as short texts that entries and text turn
 * into records and back. Signing in comes before saving or reading, because the stored rows are
 * found by login name and company.
 */
import { LocalStore } from '@/core/db';
import { resetTenant, resetUser, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { arrangeCards, type CardEntry, HomeCardConfig } from './homeCards';

const signIn = (LoginName: string, companyCode = 'sandbox') => {
  new CompanyHelper().setCompanyCode(companyCode);
  session.loginResponseData = {
    SessionId: 's',
    UserID: '1',
    PersonID: '1',
    LoginName,
    userInfo: { LoginName },
  };
};

/** "A -B": A is shown, B switched off. */
const entries = (text: string): CardEntry[] =>
  text.split(' ').map((word) => ({ id: word.replace('-', ''), flag: !word.startsWith('-') }));
const text = (list: CardEntry[]) => list.map(({ id, flag }) => (flag ? id : `-${id}`)).join(' ');

// Rows in the store outlast a test, so without the delete a saved order would reach the next one.
afterEach(() => {
  resetUser();
  resetTenant();
  LocalStore.write((tx) => tx.delete(LocalStore.all('homePageConfig')));
});

// Columns: title, saved order, leave balance switch, offered codes, expected result. In the fourth
// row the saved pair keeps its order and its switch, and S010020 joins at the end, switched on.
test.each([
  ['nothing saved', '', false, 'S010020 S010080 C010010', 'C010010 S010020 S010080'],
  ['with leave balances', '', true, 'S010020 S010080 C010010', 'C010010 S010020 S010030 S010080'],
  ['leave balances are switched off', '', false, 'S010030 C010010', 'C010010'],
  ['a card is new', '-S010080 C010010', false, 'C010010 S010020 S010080', '-S010080 C010010 S010020'],
  ['a card is gone, another came twice', 'S010080 S010020', false, 'S010020 S010020', 'S010020'],
])('%s', (_, saved, vacationQuota, offered, shown) => {
  signIn('ann');
  session.companyResponseData = { verNine: { vacationQuota } };
  if (saved) HomeCardConfig.saveData(entries(saved));
  expect(text(arrangeCards(offered.split(' ')))).toBe(shown);
});

test('the order belongs to one person in one company, and is saved whole or not at all', () => {
  signIn('ann');
  HomeCardConfig.saveData(entries('C010010 S010020'));
  HomeCardConfig.saveData(entries('S010020 -C010010 S010080'));
  // The missing entry throws after the old rows were deleted and the first new one created, so the
  // earlier order survives only if the whole write is undone.
  const broken = [...entries('C010010'), undefined as unknown as CardEntry];
  expect(() => HomeCardConfig.saveData(broken)).toThrow();
  expect(HomeCardConfig.getDataForHomePage()).toEqual(['S010020', 'S010080']);
  for (const [name, company] of [
    ['bob', 'sandbox'],
    ['ann', 'north'],
  ] as const) {
    signIn(name, company);
    expect(HomeCardConfig.getDataForHomePage()).toEqual([]);
  }
});
