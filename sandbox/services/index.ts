import { approvals } from '../approvals';
import { attendance } from '../attendance';
import { clientForms } from '../client';
import { devices } from '../devices';
import { esign } from '../esign';
import { attachments } from '../files';
import { forms } from '../forms';
import { hrForms } from '../hr';
import { leaveService } from '../leave';
import { messages } from '../messages';
import { personalCentre } from '../mine';
import { overtimeForms } from '../overtime';
import { pages } from '../pages';
import { revocationService } from '../revocation';
import { schedule } from '../schedule';
import { support } from '../support';
import { travel } from '../travel';
import { wallet } from '../wallet';
import { joined, type Service } from '../wire/service';
import { codesAndPasswords, ownAccount, phoneAndPassword } from './account';
import { openAgreements, ownAgreements } from './agreements';
import { faces } from './faces';
import { home } from './home';
import { logins, tenantSwitch } from './login';
import { punching } from './punch';
import { clock, punchPlaces } from './punchPlaces';
import { pictures, punchRecords } from './punchRecords';
import { duringLogin, ownSession } from './session';
import { customerLogins, signOnPages } from './signOn';
import { beforeLogin, files, logs, tenantCommands } from './tenant';
import { timeCard } from './timeCard';
import { webPages } from './webPages';

/** A folder beside this one for each. */
export const services: Service[] = [
  { anyone: joined([files, logs]), signed: beforeLogin, commands: tenantCommands },
  {
    anyone: signOnPages,
    signed: joined([logins, customerLogins]),
    halfSignedIn: duringLogin,
    signedIn: joined([tenantSwitch, ownSession]),
  },
  { signed: codesAndPasswords, halfSignedIn: phoneAndPassword, signedIn: ownAccount },
  { signed: openAgreements, signedIn: ownAgreements },
  { anyone: joined([webPages, timeCard]) },
  { anyone: pictures, signed: clock, signedIn: joined([punchPlaces, punching, punchRecords, faces]) },
  devices,
  pages,
  { signedIn: home },
  support,
  personalCentre,
  attachments,
  clientForms,
  hrForms,
  leaveService,
  esign,
  overtimeForms,
  travel,
  wallet,
  schedule,
  attendance,
  messages,
  revocationService,
  forms,
  approvals,
];
