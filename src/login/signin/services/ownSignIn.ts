/*
 * Finds out whether a login name belongs on a customer's own sign-in page. The current company
 * picks the entry, the name is kept in `Config`, and the server is asked with the name encrypted;
 * its answer decides whether there is a way to go.
 */
import { AppConfig } from '@/core/config';
import { encrypt } from '@/core/crypto';
import { LocalStore } from '@/core/db';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import type { Way } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { type Customer, corvanta, quellin } from '../../sso/services/customers';

interface Entry {
  customer: Customer;
  codes: string[];
  tag: string;
  way: (answer: string) => Way;
}

const { Quellin, Corvanta } = AppConfig.companysCode;

const entries: Entry[] = [
  {
    customer: quellin,
    codes: [Quellin, 'ulvik', 'ulviktest'],
    tag: 'quellinLogin',
    // Takes the server's answer as the name, not what the person typed.
    way: (name) => ({ name: 'QuellinLogin', params: { name } }),
  },
  {
    customer: corvanta,
    codes: [Corvanta],
    tag: 'corvantaLogin',
    way: () => ({ name: 'CorvantaLogin' }),
  },
];

/** Some of these customers' people sign in on a page of the customer's own. Resolves with the way there. */
export async function findOwnSignIn(loginName: string): Promise<Way | undefined> {
  // Other companies and an empty name end here, before anything is stored or requested.
  const entry = entries.find(({ codes }) => new CompanyHelper().isOneOf(...codes));
  if (!entry || !loginName) return undefined;
  const { customer, tag, way } = entry;
  LocalStore.write((tx) => tx.upsert('Config', { name: customer.account }, { value: loginName }));
  const loginAccount = await encrypt(loginName);
  const answer = await get<string | undefined>(
    UrlCatalog.SSOADLogin({ loginAccount, qasField: customer.qasField }),
    tag,
  );
  return answer ? way(answer) : undefined;
}
