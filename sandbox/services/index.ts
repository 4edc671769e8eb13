import type { Endpoints, SignedInCall } from '../wire/endpoint';
import { codesAndPasswords, ownAccount, phoneAndPassword } from './account';
import { openAgreements, ownAgreements } from './agreements';
import { faces } from './faces';
import { forms } from './forms';
import { home } from './home';
import { logins, tenantSwitch } from './login';
import { messages } from './messages';
import { punching } from './punch';
import { clock, punchPlaces } from './punchPlaces';
import { pictures, punchRecords } from './punchRecords';
import { duringLogin, ownSession } from './session';
import { customerLogins, signOnPages } from './signOn';
import { beforeLogin, files, logs } from './tenant';
import { timeCard } from './timeCard';
import { webPages } from './webPages';

/** No header is checked: files, pages and logs. */
export const anyone: Endpoints = { ...files, ...signOnPages, ...webPages, ...timeCard, ...pictures, ...logs };

/** The request must be signed. */
export const signed: Endpoints = {
  ...beforeLogin,
  ...logins,
  ...customerLogins,
  ...codesAndPasswords,
  ...openAgreements,
  ...clock,
};

/** Signed, and from someone who gave the right password or code, though he may not be let in yet. */
export const halfSignedIn: Endpoints<SignedInCall> = { ...duringLogin, ...phoneAndPassword };

/** Signed, and from someone signed in to the company that the request names. */
export const signedIn: Endpoints<SignedInCall> = {
  ...tenantSwitch,
  ...ownAccount,
  ...ownAgreements,
  ...ownSession,
  ...home,
  ...messages,
  ...forms,
  ...punchPlaces,
  ...punching,
  ...punchRecords,
  ...faces,
};
