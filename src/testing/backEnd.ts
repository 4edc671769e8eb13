import { act } from '@testing-library/react-native';
import { EnvConfig, initBaseUrlMobileAndLogUrl, settings } from '@/core/config';
import { LocalStore } from '@/core/db';
import { schema, type Type } from '@/core/db/schema';
import { resetTenant, resetUser, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { fetchRequest } from '@/host/http';
import { waiting } from '@/host/http/index.testing';
import { setUserLoginRequest } from '@/login/services/logins';
import { getMultipleLoginType, loadTenant } from '@/login/services/tenant';
import { type Sandbox, startSandbox } from '../../sandbox/server';

let sandbox: Sandbox;

const pause = () => new Promise((done) => setTimeout(done, 20));

/** Counted in pauses, not by the clock: on a busy machine everything takes longer. */
async function untilQuiet(wait: () => Promise<unknown>): Promise<void> {
  for (let pauses = 0, still = 0; still < 8 && pauses < 250; pauses += 1) {
    await wait();
    still = waiting > 0 ? 0 : still + 1;
  }
}

/** What the app asks by the way has been answered, and what follows from the answers as well. */
export const quiet = () => untilQuiet(pause);

/** The same while a screen is rendered. In small steps, since React only renders when an `act` ends. */
export const settle = () => untilQuiet(() => act(pause));

/** A stand-in back end for a test file, and a new phone for each of its tests. */
export function withBackEnd() {
  beforeAll(async () => {
    sandbox = await startSandbox({ port: 0 });
    const baseUrlMobile = `${sandbox.url}/mobilesaas/`;
    const { currentEnv, logUrl, ServerTimeUrl } = EnvConfig;
    settings.otherEnvironments = JSON.stringify([{ currentEnv, baseUrlMobile, logUrl, ServerTimeUrl }]);
    initBaseUrlMobileAndLogUrl();
    EnvConfig.cloudDataJson = `${sandbox.url}/data/cloudDESDate.json`;
  });
  afterAll(async () => {
    await quiet();
    // Ends what goes on in the background for whoever is signed in.
    forgetRun();
    await sandbox.close();
  });
  beforeEach(async () => {
    await quiet();
    await command('reset', {});
    forgetRun();
    new CompanyHelper().setCompanyCode('');
    LocalStore.write((tx) => {
      for (const type of Object.keys(schema) as Type[]) tx.delete(LocalStore.all(type));
    });
  });
}

/** What a company's login page needs. */
export async function enter(company = 'sandbox'): Promise<void> {
  await loadTenant(company);
  await getMultipleLoginType();
}

export async function signIn(name = 'employee', company = 'sandbox', password = 'sandbox'): Promise<void> {
  await enter(company);
  await setUserLoginRequest(name, password);
}

/** What a restart of the app does: only the store stays. */
export function forgetRun(): void {
  resetUser();
  resetTenant();
  session.netinfo = { isConnected: true };
}

/** A switch of the stand-in back end. */
export async function command<T>(name: string, body?: object): Promise<T> {
  const options = body
    ? ({ method: 'POST', body: JSON.stringify(body), timeOut: 60_000 } as const)
    : ({ method: 'GET', timeOut: 60_000 } as const);
  return ((await fetchRequest(`${sandbox.url}/sandbox/${name}`, options)) as { data: T }).data;
}

export async function requests(part: string): Promise<{ url: string; body?: unknown }[]> {
  const all = await command<{ url: string; body?: unknown }[]>('requests');
  return all.filter(({ url }) => url.includes(part));
}
