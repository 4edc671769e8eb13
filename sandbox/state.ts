import { randomInt, randomUUID } from 'node:crypto';
import { Boxes } from './data/boxes';
import { everyone, type Person } from './data/people';
import { phoneKey } from './data/phones';
import { Places } from './data/places';
import { PunchBook } from './data/punches';
import { atWork, type Surroundings } from './data/surroundings';
import { dateText } from './data/times';
import { type Scenario, scenarios } from './scenarios';
import { tell } from './wire/log';
import { nextSerial, type Session } from './wire/sessions';

interface SentCode {
  code: string;
  /** Milliseconds; a code holds for five minutes. */
  at: number;
}

/** All that requests may change. A reset makes a new one. */
export class State {
  /** The days before this one are made up; from it on, there is only what people really do. */
  readonly startedOn = dateText(new Date());
  readonly people: Person[] = everyone();
  readonly punches = new PunchBook();
  readonly places = new Places();
  readonly surroundings: Surroundings;
  readonly boxes: Boxes;
  /** By person id. */
  readonly faces = new Map<string, { name: string; image: Buffer }>();
  /** By phone number or e-mail address. */
  readonly codes = new Map<string, SentCode>();
  /** When each phone number last passed a check by code. */
  readonly provedPhones = new Map<string, number>();
  /** Accounts at the pass service: phone numbers by person id. */
  readonly passAccounts = new Map<string, string>();
  /** Results of the single sign-on page, each good for one login. */
  readonly tickets = new Map<string, Person>();
  readonly accepted = new Set<string>();
  /** Where a company keeps one login per person valid. */
  readonly newestLogin = new Map<Person, string | undefined>();
  readonly wrongPasswords = new Map<Person, number>();
  /** Logins that wait on a web page, by the id in its printed code. */
  readonly webLogins = new Map<string, { state: 'waiting' | 'confirmed' | 'cancelled'; by?: string }>();
  private sessionsEndedAt = 0;

  constructor(readonly scenario: Scenario = scenarios.default) {
    this.surroundings = { ...atWork(), ...structuredClone(scenario.surroundings) };
    this.boxes = new Boxes(scenario.lateBoxes ?? false, this.surroundings);
  }

  enrolFace(person: Person, image: Buffer): void {
    this.faces.set(person.personId, { name: randomUUID(), image });
  }

  person(tenant: string, loginName: string): Person | undefined {
    const name = loginName.trim().toLowerCase();
    return this.people.find((one) => one.tenant === tenant && one.loginName === name);
  }

  personByPhone(tenant: string, phone: string): Person | undefined {
    const key = phoneKey(phone);
    return this.people.find(
      (one) => one.tenant === tenant && one.phone && phoneKey(one.phone, one.areaCode) === key,
    );
  }

  sendCode(to: string): void {
    const code = String(randomInt(100_000, 1_000_000));
    this.codes.set(to, { code, at: Date.now() });
    tell(`code for ${to}: ${code}`);
  }

  codeHolds(to: string, code: string): boolean {
    const sent = this.codes.get(to);
    return sent !== undefined && sent.code === code && Date.now() - sent.at < 5 * 60_000;
  }

  provedLately(phone: string): boolean {
    return Date.now() - (this.provedPhones.get(phone) ?? 0) < 5 * 60_000;
  }

  forgetCodes(person: Person): void {
    this.codes.delete(phoneKey(person.phone, person.areaCode));
    this.codes.delete(person.email);
  }

  /** True once for the code last sent to the person's phone. */
  spendCode(person: Person, code: string): boolean {
    const phone = phoneKey(person.phone, person.areaCode);
    return this.codeHolds(phone, code) && this.codes.delete(phone);
  }

  /** Everyone has to sign in again. */
  endSessions(): void {
    this.sessionsEndedAt = nextSerial();
  }

  holds(session: Session): boolean {
    return session.serial > this.sessionsEndedAt;
  }
}

/**
 * A service's own share of the state, made when it is first needed and gone with a reset:
 * `const walletsOf = shareOfState(() => new Map())`, then `walletsOf(call.state)`.
 */
export function shareOfState<T>(make: (state: State) => T): (state: State) => T {
  const shares = new WeakMap<State, T>();
  return (state) => {
    if (!shares.has(state)) shares.set(state, make(state));
    return shares.get(state) as T;
  };
}
