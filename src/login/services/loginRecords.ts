import type { RequestError } from '@/core/net/types';
import { isUnanswerable } from '@/core/outcome';
import { type LoginResponse, session, whenUserLeaves } from '@/core/session';
import { isEmployeeKnown, syncContact, syncPunchUserInfo } from './installSession';
import { takeContact } from './people';
import { getFormSettingInfo } from './systemParameters';

interface Source {
  isKnown(login: LoginResponse): boolean;
  ask(login: LoginResponse): Promise<unknown>;
  /** For a back end that has no such record: whoever waited for one would do so for good. Throws where it may have. */
  goWithout?(login: LoginResponse, error: RequestError): void;
}

/** What a login asks for beside its reply. Any of them may fail to come, and is then unknown, not empty. */
const records = {
  /** What the company has set for its forms and punches. */
  parameters: {
    isKnown: ({ SysParaInfo }) => SysParaInfo !== undefined,
    ask: getFormSettingInfo,
    goWithout(login, error) {
      // Every company has them. One that refuses to tell them now may do so later.
      if (!error.missing) throw error;
      login.SysParaInfo = {};
    },
  },
  /** The account's phone number and e-mail address. */
  contact: {
    isKnown: ({ userInfo }) => userInfo?.phoneNumber !== undefined,
    ask: syncContact,
    // The user centre refuses for people whom it doesn't know.
    goWithout: (login) => takeContact({}, login, login.LoginName),
  },
  employee: { isKnown: isEmployeeKnown, ask: (login) => syncPunchUserInfo(login, login.LoginName) },
} satisfies Record<string, Source>;

export type LoginRecord = keyof typeof records;

async function load({ ask, goWithout }: Source, login: LoginResponse): Promise<void> {
  try {
    await ask(login);
  } catch (error) {
    if (!goWithout || !isUnanswerable(error)) throw error;
    goWithout(login, error);
  }
}

const running = new Map<LoginRecord, Promise<unknown>>();
whenUserLeaves(() => running.clear());

export function isRecordKnown(name: LoginRecord): boolean {
  const login = session.loginResponseData;
  return !login || records[name].isKnown(login);
}

/**
 * Resolves once the session has the record, which is asked for again if need be, or has to do without it. Rejects while
 * nobody can tell it. `isAnotherTry`: the person has read of a refusal. After a second one he goes on without the record,
 * or what a company refuses for good would keep its forms shut.
 */
export async function knownRecord(name: LoginRecord, isAnotherTry = false): Promise<void> {
  const login = session.loginResponseData;
  if (!login || isRecordKnown(name)) return;
  const asked =
    running.get(name) ??
    load(records[name], login).finally(() => {
      if (running.get(name) === asked) running.delete(name);
    });
  running.set(name, asked);
  try {
    await asked;
  } catch (error) {
    if (!isAnotherTry || !isUnanswerable(error)) throw error;
  }
}

/** After a login that couldn't have them all. What fails now is asked for next time. */
export function askForMissingRecords(): void {
  for (const name of Object.keys(records) as LoginRecord[]) knownRecord(name).catch(() => {});
}

/** The company's parameters. Undefined when nobody can tell them. */
export async function knownParameters(): Promise<Record<string, string> | undefined> {
  await knownRecord('parameters').catch(() => {});
  return session.loginResponseData?.SysParaInfo;
}
