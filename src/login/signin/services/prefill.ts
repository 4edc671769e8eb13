import { rememberedUser } from '@/core/accounts';
import { getConfig, LocalStore } from '@/core/db';
import { getLastLoginName } from '@/core/session/records';
import { getUserInfo } from '@/host/keychain';

export interface Account {
  name: string;
  /** Only while the account is signed in by itself at each start. */
  password: string;
}

/** What the password form starts with. `userName` is whom a logout names. */
export function knownAccount(userName = ''): Account {
  const known = rememberedUser();
  // Who signs in by finger alone must not find the password in the form, whichever way that was reached.
  if (known && !getConfig('touchIDEnable')?.enable) return known;
  return { name: known?.name ?? (getLastLoginName() || userName), password: '' };
}

/** After a new installation the phone may still know who used the app. */
export async function formerUser(): Promise<string> {
  if (LocalStore.all('User').length > 0) return '';
  return (await getUserInfo().catch(() => undefined))?.userName ?? '';
}
