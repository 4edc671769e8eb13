import type { Person } from '../data/people';
import { findTenant, type Tenant } from '../data/tenants';
import type { State } from '../state';
import { requestSign } from './ciphers';
import { type Call, Refusal } from './endpoint';
import { sessionOf } from './sessions';

/** A caller that does not speak as agreed, or is nobody: told to him, and named in the terminal. */
export class Intruder extends Refusal {}

/** The app logs out on exactly this text. */
const sessionExpired = 'Session expired';

export function checkSignature(method: string, url: string, body: string, headers: Call['headers']): void {
  const { sign, timestamp = '', 'app-nonce': nonce = '' } = headers;
  if (nonce.length !== 32 || !timestamp) throw new Intruder('Request without nonce or timestamp');
  const expected = requestSign(method, url, body, timestamp, nonce);
  if (expected === undefined) throw new Intruder('Request with a malformed query');
  if (sign !== expected) throw new Intruder('Request signature does not match');
}

interface Caller {
  tenant: Tenant;
  person: Person;
  /** Signed in, but not let in yet: see `TokenUse`. */
  half: boolean;
}

/** Who calls, and for which company: the token's own, or a sister company of the same person. */
export function caller(state: State, headers: Call['headers']): Caller {
  const token = /^Bearer (.+)$/.exec(headers.authorization ?? '')?.[1];
  const session = token && sessionOf(token);
  if (!session || session.use === 'refresh' || !state.holds(session)) throw new Intruder(sessionExpired);
  const tenant = findTenant(headers.tenant);
  if (!tenant) throw new Intruder(`Request without a known company in its header: "${headers.tenant ?? ''}"`);
  const own = tenant.code === session.tenant || tenant.sisters?.includes(session.tenant);
  const person = own && state.person(tenant.code, session.login);
  if (!person) throw new Intruder(`This session belongs to "${session.tenant}", not to "${tenant.code}"`);
  if (person.disabled) throw new Intruder(sessionExpired);
  return { tenant, person, half: session.use === 'half' };
}
