/*
 * Serves the web pages that stand for features outside the app, and two signed-in calls that send
 * an employee there. The token call says how a page wants its login token, and the contracts page
 * reads that token back under the same scenario setting, so both must agree. The learning login
 * leaves a name under a fresh ticket in a map reached through the state, and the learning page
 * looks it up by the ticket in its address. The other pages need no session and take what they
 * show from the query or from scripts run in the page.
 */
import { randomUUID } from 'node:crypto';
import { webOrigin } from '../data/addresses';
import { findTenant } from '../data/tenants';
import { shareOfState } from '../state';
import { decrypt, encrypt, unsealed } from '../wire/ciphers';
import { type Call, fields, refuse, type SignedInCall } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import type { Service } from '../wire/service';
import { featurePage } from './featurePage';

/**
 * Merges one optional setting into Scenario, so that the scenarios of this service can set it and
 * encodeTypeOf can read it. The type leaves out "1" because that is what counts when nothing is
 * set.
 */
declare module '../scenarios' {
  interface Scenario {
    /** How pages want their token: "0" plain, "1" or "2" enciphered. With "2" it is the employee's number. */
    pageToken?: '0' | '2';
  }
}

const encodeTypeOf = ({ state }: Call) => state.scenario.pageToken ?? '1';
const isNumber = (call: Call) => encodeTypeOf(call) === '2';

/**
 * Tells the app how to add the token to the address of a page. Under the scenario "aestoken" the
 * answer is encodeType "2" with the type for employee numbers; with nothing set it is "1" with the
 * type for login names. The company is compared as an object, so findTenant has to return the very
 * tenant that the call carries.
 */
function tokenConfig(call: SignedInCall) {
  if (findTenant(call.query.companyCode) !== call.tenant)
    throw new Intruder('"companyCode" is another company');
  return {
    tokenParam: 'loginToken',
    tokenType: isNumber(call) ? 'PSNACCOUNT|EMPLOYEEID' : 'SECUSER|LOGINNAME',
    encodeType: encodeTypeOf(call),
  };
}

function contracts(call: Call) {
  // "loginToken" goes before "token", which counts only when the first is absent from the query.
  const { token, loginToken = token, companyCode = '' } = call.query;
  // Under "0" the token is taken as it came. Otherwise it is deciphered, and a failure leads to no
  // person instead of an error: the page is still drawn, without a name.
  const known = encodeTypeOf(call) === '0' ? loginToken : decrypt(loginToken);
  const person = isNumber(call)
    ? call.state.people.find(({ tenant, employeeId }) => tenant === companyCode && employeeId === known)
    : call.state.person(companyCode, known ?? '');
  return featurePage(call, {
    name: 'Personnel',
    who: person?.name.en,
    buttons: {
      'Hand in': "tell({ result: true, data: 'closeWebview' })",
      'Fail to hand in': 'tell({ result: false })',
      'Send nonsense': "tell('oops')",
    },
  });
}

/** Names by ticket. */
const learners = shareOfState(() => new Map<string, string>());

/**
 * Trades the enciphered record for an enciphered address with a ticket. The record must name the
 * employee who is signed in, so a session can't fetch a ticket for a colleague.
 */
function learningLogin({ body, person, state, origin }: SignedInCall): string {
  const identity = unsealed(fields(body).data);
  if (!identity) throw new Intruder('"data" is not an enciphered record');
  if (identity.employeeId !== person.employeeId)
    refuse('You have no account at the learning platform.', '您没有学习平台账号。');
  const ticket = randomUUID();
  learners(state).set(ticket, person.name.en);
  // The ticket stands before the "#", since a browser doesn't send what follows it to the server.
  // Reading a ticket doesn't remove it, so the page can be loaded again.
  return encrypt(`${webOrigin(origin)}/learning/?ticket=${ticket}#/my-courses`);
}

/**
 * Runs inside the page and expects "news" to exist there. The oscillator is made at the first
 * speak() and kept, because it can be started just once; pausing and resuming act on the whole
 * audio context. Before the first speak() both voice functions do nothing.
 */
const tone = `
let sound;
function speak() {
  if (!sound) {
    sound = new AudioContext();
    const [wave, volume] = [sound.createOscillator(), sound.createGain()];
    volume.gain.value = 0.05;
    wave.connect(volume).connect(sound.destination);
    wave.start();
  }
  sound.resume();
  news.textContent = 'Speaking';
}
window.zarnPage = {
  pauseVoice() { sound?.suspend(); if (sound) news.textContent = 'Paused'; },
  resumeVoice() { if (sound) speak(); },
};`;

/** Features that companies run as web pages outside their own front end. */
export const pages: Service = {
  anyone: {
    'GET /contracts/': contracts,
    'GET /bicharts/powerbi.html': (call) => featurePage(call, { name: 'Reports' }),
    'GET /performance/public/h5/index.html': (call) =>
      featurePage(call, {
        name: 'Performance',
        who: call.query.deptId && call.query.userName,
        buttons: call.query.deptId
          ? { 'Attach a photo': "tell({ data: 'sendMessage' })", Close: "tell({ data: 'closeWebview' })" }
          : {},
      }),
    'GET /learning/': (call) =>
      featurePage(call, { name: 'Learning', who: learners(call.state).get(call.query.ticket ?? '') }),
    'GET /coach/:account/': (call) =>
      featurePage(call, {
        name: 'Speech coach',
        who: call.query.username,
        buttons: { Speak: 'speak()', Close: "zarn('CLOSE_WEBVIEW')" },
        script: tone,
      }),
    'GET /health/': (call) =>
      featurePage(call, {
        name: 'Health report',
        script:
          "window.zarnPage = { userData: ({ userinfo }) => greet(JSON.parse(userinfo).user.empName) }; zarn('getUserData');",
      }),
    'GET /foreign/': (call) => featurePage(call, { name: 'Another site' }),
  },
  signedIn: {
    'GET /mobilesaas/v1/api/h5-token-config': tokenConfig,
    'POST /interfacecloud/api/v1/magicCollege/login': learningLogin,
  },
  scenarios: { plaintoken: { pageToken: '0' }, aestoken: { pageToken: '2' } },
};
