/*
 * Keeps the time-limited grants under which a manager changes the devices of a store, and tells
 * how long each one lasts. A grant's clock starts when `timeLeft` first opens it; until then its
 * full length counts as left. Other modules go through `authorized`, which tells two failures
 * apart: an unknown token throws an Intruder, while a grant that has run out is refused with a
 * message for the person.
 */
import type { Text } from '../data/text';
import { dateTimeText, dayAfter } from '../data/times';
import { checkOwner } from '../services/punchPlaces';
import { shareOfState } from '../state';
import { type Endpoints, refuse, type SignedInCall } from '../wire/endpoint';
import { Intruder } from '../wire/gate';

export interface Authorization {
  token: string;
  group: string;
  name: Text;
  number: string;
  seconds: number;
  /** It runs from the moment it is first opened. */
  endsAt?: number;
}

const grant = (group: string, en: string, zh: string, number: string, seconds: number): Authorization => ({
  token: crypto.randomUUID(),
  group,
  name: { en, zh },
  number,
  seconds,
});

const granted = shareOfState(() => [
  grant('MG-RIVERSIDE', 'Riverside store', '滨江店', '001', 7200),
  grant('MG-HARBOUR', 'Harbour kiosk', '港口售货亭', '002', 7200),
  grant('MG-LAKESIDE', 'Lakeside store', '湖畔店', '003', 20),
]);

/**
 * Rounds up, so 0.2 seconds left still counts as 1 and the result is 0 only once the end is
 * reached.
 */
const secondsLeft = ({ endsAt, seconds }: Authorization) =>
  endsAt === undefined ? seconds : Math.max(0, Math.ceil((endsAt - Date.now()) / 1000));

/** Those that the person may still use. */
export const authorizationsOf = ({ person, state }: SignedInCall) =>
  person.manager && !state.scenario.empty ? granted(state).filter((one) => secondsLeft(one) > 0) : [];

function named(call: SignedInCall, token: string): Authorization {
  checkOwner(call);
  // For somebody who isn't a manager this is `false`, so they get the same error as for an unknown
  // token.
  const found = call.person.manager && granted(call.state).find((one) => one.token === token);
  if (!found) throw new Intruder('This authorization was never granted');
  return found;
}

/** The authorization under which a request is made. */
export function authorized(call: SignedInCall, token: string): Authorization {
  const found = named(call, token);
  return secondsLeft(found) > 0 ? found : refuse('The authorization has ended.', '授权已过期。');
}

function list(call: SignedInCall) {
  checkOwner(call);
  if (call.path.personId !== call.person.personId) throw new Intruder('The path names somebody else');
  return authorizationsOf(call).map(({ token, group, name, number }, age) => {
    // Dates go back one day per position in the list, at 09:30 local time: position 0 is
    // yesterday, position 1 the day before.
    const since = dateTimeText(new Date(dayAfter(call.at, -age - 1).setHours(9, 30)));
    return {
      EFFECT_DATE: since,
      LAST_UPDATE_DTM: since,
      GroupName: name[call.language],
      Number: number,
      TOKENID: token,
      MACHINEGROUPID: group,
    };
  });
}

function timeLeft(call: SignedInCall) {
  const found = named(call, call.path.token ?? '');
  // Only the first opening sets the end, so asking again doesn't prolong the grant.
  found.endsAt ??= Date.now() + found.seconds * 1000;
  // Cuts the clock part out of a UTC time: 7200 seconds give "02:00:00". This works for lengths
  // below 24 hours.
  return { time: new Date(secondsLeft(found) * 1000).toISOString().slice(11, 19) };
}

export const authorizations: Endpoints<SignedInCall> = {
  'GET /devices/api/v1/deviceCloud/:company/authUser/mobile/:personId': list,
  'GET /devices/api/v1/deviceCloud/:company/authTime/mobile/:token': timeLeft,
};
