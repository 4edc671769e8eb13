import { LocalStore } from '@/core/db';
import { borrowCompanyCode, CompanyHelper } from './tenant';

const one = new CompanyHelper();
const other = new CompanyHelper();

const stored = () => LocalStore.first('Company')?.code;

test('all instances share the stored code', () => {
  one.setCompanyCode('demo4');
  one.setCompanyCode('sandbox');
  expect(other.getCompanyCode()).toBe('sandbox');
  expect(LocalStore.all('Company')).toHaveLength(1);
});

test('borrowed codes are never stored, end in any order and give way to one set for good', () => {
  one.setCompanyCode('sandbox');
  const endFirst = borrowCompanyCode('demo4');
  const endSecond = borrowCompanyCode('reg4');
  expect([other.getCompanyCode(), stored()]).toEqual(['reg4', 'sandbox']);
  endFirst();
  expect(other.getCompanyCode()).toBe('reg4');
  endSecond();
  expect(other.getCompanyCode()).toBe('sandbox');

  const endLate = borrowCompanyCode('demo4');
  one.setCompanyCode('brana');
  endLate();
  expect(other.getCompanyCode()).toBe('brana');
});

test('customers are known by their codes in any case', () => {
  one.setCompanyCode('vornel');
  expect([one.isVornel(), one.isCompanyInBrevikTarvoVornel(), one.isCompanyKelDor()]).toEqual([
    true,
    true,
    false,
  ]);
});
