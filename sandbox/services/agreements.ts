import { commonAgreements, companyAgreements } from '../data/agreements';
import type { Person } from '../data/people';
import { languageOf } from '../data/text';
import type { State } from '../state';
import { type Call, type Endpoints, refuse, type SignedInCall, text } from '../wire/endpoint';

const language = (call: Call) => (call.query.language ? languageOf(call.query.language) : call.language);
const common = (call: Call) => ({ appZarnList: commonAgreements(language(call)) });
const answered = (person: Person, code: string) => `${person.tenant}/${person.userId}/${code}`;

const waiting = (state: State, person: Person) => (item: { protocolCode: string }) =>
  !state.accepted.has(answered(person, item.protocolCode));

function pending(call: SignedInCall) {
  const { state, person } = call;
  const ofCompany = state.scenario.agreements ? companyAgreements(language(call)) : [];
  // The phone tells what this person has accepted on it.
  const known = text(call, 'appStoredListForCache');
  const isNew = ({ protocolCode }: { protocolCode: string }) => !known.includes(protocolCode);
  return { appZarnList: [], appStoredList: ofCompany.filter(waiting(state, person)).filter(isNew) };
}

function answer(call: SignedInCall) {
  const { state, person, body } = call;
  if (text(call, 'userId') !== person.userId)
    refuse('You can only answer for yourself.', '只能为本人确认协议。');
  if ((body as { isAccept?: unknown }).isAccept === true) {
    state.accepted.add(answered(person, text(call, 'protocolCode')));
  }
  return true;
}

export const openAgreements: Endpoints = {
  'GET /mobilesaas/v1/privacy-protocol/getCommonPrivacy': common,
  'GET /mobilesaas/v1/privacy-protocol/getCommonStartPrivacy': common,
  'GET /mobilesaas/v1/privacy-protocol/getCommonConfig': common,
  'GET /mobilesaas/v1/privacy-protocol/validateLatestPrivacy': () => ({
    isLatestPrivacy: true,
    latestVersion: '1.0',
  }),
};

export const ownAgreements: Endpoints<SignedInCall> = {
  'GET /mobilesaas/v1/privacy-protocol/getCommonAndStoreConfigNew': pending,
  'POST /accounts/usercenter/user/userPrivacyProtocol': answer,
  'POST /mobilesaas/v1/agreePrivacyAgreement': () => true,
};
