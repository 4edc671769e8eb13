import { LocalStore } from './db';

/** The account that the next start signs in by itself: only one at a time keeps its password. */
export const rememberedUser = () => LocalStore.where('User', { password: { not: '' } }).at(-1);

/** The same of logins by SMS code. */
export const rememberedCodeLogin = () => LocalStore.where('CodeLogin', { refreshtoken: { not: '' } }).at(-1);

/** What this phone knows of an account. Its name counts in the given, the lower and the upper case. */
export const findUser = (name: string) =>
  LocalStore.first('User', { name: [name, name.toLowerCase(), name.toUpperCase()] });
