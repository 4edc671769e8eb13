import { AppConfig } from '@/core/config';
import { LocalStore } from '@/core/db';
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import type { Way } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { encrypt } from '@/core/util/ciphers';

interface Customer {
  codes: string[];
  /** The setting in which the customer's page finds the name. */
  setting: string;
  qasField: string;
  tag: string;
  way: (answer: string) => Way;
}

const { Quellin, Corvanta } = AppConfig.companysCode;

const customers: Customer[] = [
  {
    codes: [Quellin, 'ulvik', 'ulviktest'],
    setting: 'quellinLoginName',
    qasField: 'string15',
    tag: 'quellinLogin',
    way: (name) => ({ name: 'QuellinLogin', params: { name } }),
  },
  {
    codes: [Corvanta],
    setting: 'CorvantaName',
    qasField: 'string9',
    tag: 'corvantaLogin',
    way: () => ({ name: 'CorvantaLogin' }),
  },
];

/** Some of these customers' people sign in on a page of the customer's own. Resolves with the way there. */
export async function findOwnSignIn(loginName: string): Promise<Way | undefined> {
  const customer = customers.find(({ codes }) => new CompanyHelper().isOneOf(...codes));
  if (!customer || !loginName) return undefined;
  const { setting, qasField, tag, way } = customer;
  LocalStore.write((tx) => tx.upsert('Config', { name: setting }, { value: loginName }));
  const loginAccount = await encrypt(loginName);
  const answer = await get<string | undefined>(UrlCatalog.SSOADLogin({ loginAccount, qasField }), tag);
  return answer ? way(answer) : undefined;
}
