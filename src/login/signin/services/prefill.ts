import { rememberedUser } from '@/core/accounts';
import { LocalStore } from '@/core/db';
import { getLastLoginName } from '@/core/util/sessionRecords';
import { getUserInfo } from '@/host/keychain';

export interface Account {
  name: string;
  /** Only while the account is signed in by itself at each start. */
  password: string;
}

/** What the password form starts with. `userName` is whom a logout names. */
export function knownAccount(userName = ''): Account {
  return rememberedUser() ?? { name: getLastLoginName() || userName, password: '' };
}

/** After a new installation the phone may still know who used the app. */
export async function formerUser(): Promise<string> {
  if (LocalStore.all('User').length > 0) return '';
  return (await getUserInfo().catch(() => undefined))?.userName ?? '';
}
