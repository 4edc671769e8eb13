import { createHmac, timingSafeEqual } from 'node:crypto';
import type { Person } from '../data/people';
import { findTenant } from '../data/tenants';
import { keys } from './settings';

/** Counts tokens, so that a login right after all sessions were ended holds. */
let serial = Date.now() * 1000;
export const nextSerial = (): number => ++serial;

const base64url = (value: string) => Buffer.from(value, 'utf8').toString('base64url');
const signature = (text: string) =>
  createHmac('sha256', `session ${keys.signing}`).update(text).digest('base64url');

/**
 * full: everything
 * half: the login was refused for its phone, or the password has to change first
 * refresh: good for another login only
 */
export type TokenUse = 'full' | 'half' | 'refresh';

export interface Session {
  exp: number;
  /** The companies that the person may switch to, in the form that the app reads. */
  corp_code: string;
  tenant: string;
  login: string;
  use: TokenUse;
  serial: number;
}

export function tokenFor(person: Person, use: TokenUse): string {
  const companies = [person.tenant, ...(findTenant(person.tenant)?.sisters ?? [])];
  const session: Session = {
    exp: Math.floor(Date.now() / 1000) + (use === 'refresh' ? 30 * 24 : 12) * 3600,
    corp_code: companies.join('|true,'),
    tenant: person.tenant,
    login: person.loginName,
    use,
    serial: nextSerial(),
  };
  const text = `${base64url('{"alg":"HS256","typ":"JWT"}')}.${base64url(JSON.stringify(session))}`;
  return `${text}.${signature(text)}`;
}

/** Undefined for a foreign token and for one that has run out. */
export function sessionOf(token: string): Session | undefined {
  const [head, payload, sign = ''] = token.split('.');
  const expected = Buffer.from(signature(`${head}.${payload}`));
  const given = Buffer.from(sign);
  if (!payload || given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  const session = JSON.parse(Buffer.from(payload, 'base64url').toString('utf8')) as Session;
  return session.exp > Date.now() / 1000 ? session : undefined;
}
