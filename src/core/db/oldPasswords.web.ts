import type { OldPasswords } from './oldPasswords.types';

/** There were no older releases for browsers. */
export const decipherOldPassword: OldPasswords['decipherOldPassword'] = () => undefined;
