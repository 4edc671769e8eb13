import { idCardNumber, type Person } from '../data/people';
import { phoneKey } from '../data/phones';
import { type State, shareOfState } from '../state';

export interface Registration {
  name: string;
  identity: string;
  /** With the certificate flow only. */
  account: string;
  mobile: string;
  bankCard: string;
  bankCardPhoneNum: string;
}

export const bankCardNumber = '6222020200112233445';

const accountOf = (person: Person) => (person.tenant === 'cfca' ? `CFCA-${person.personId}` : '');

export const registered = (person: Person, proved: Partial<Registration>): Registration => ({
  name: person.name.zh,
  identity: idCardNumber,
  account: accountOf(person),
  mobile: '',
  bankCard: '',
  bankCardPhoneNum: '',
  ...proved,
});

export const registrationsOf = shareOfState(({ people }) => {
  const all = new Map<Person, Registration>();
  for (const person of people) {
    const { loginName, phone } = person;
    if (loginName === 'manager') all.set(person, registered(person, { mobile: phone }));
    if (loginName === 'longname') {
      all.set(person, registered(person, { bankCard: bankCardNumber, bankCardPhoneNum: phone }));
    }
    // Proved before the company moved to certificates: there it doesn't count.
    if (loginName === 'employee' && person.tenant === 'cfca') {
      all.set(person, registered(person, { mobile: phone, account: '' }));
    }
  }
  return all;
});

/** As `phoneKey` writes it. The area code is that of the account's number, and people may register another one. */
export function registeredPhone(state: State, person: Person): string {
  const { mobile = '', bankCardPhoneNum = '' } = registrationsOf(state).get(person) ?? {};
  const phone = mobile || bankCardPhoneNum;
  return phoneKey(phone, phone === person.phone ? person.areaCode : '');
}
