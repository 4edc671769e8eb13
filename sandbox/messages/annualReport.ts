/*
 * Serves a yearly report page and takes the two calls that go with it. The page is open without
 * signing in: the sealed `data` in its query says whose report it is. The calls belong to
 * signed-in people and must name the caller. Both of them only check their input and answer true;
 * they store nothing.
 */
import { unsealed } from '../wire/ciphers';
import { type Call, type Endpoints, fields, page, type SignedInCall } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { checkNames } from './mailbox';

function reportPage({ state, query }: Call) {
  // Data that can't be unsealed becomes an empty object, which matches no person and ends in the
  // same refusal as an unknown one.
  const { type, tenant, personId } = unsealed(query.data) ?? {};
  const person = state.people.find((one) => one.tenant === tenant && one.personId === personId);
  if (!person || !['list', 'notice', 'scan'].includes(String(type)))
    throw new Intruder('"data" names nobody');
  // The page's script talks to the app's web view if there is one, and otherwise to the parent
  // window. The photo stays hidden until `avatar` is set, either before the load event or later by
  // a parent message whose `zarnGlobals` are copied onto `window`. Sharing draws a 600 by 400
  // picture and sends it as a PNG data URL.
  return page(`<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<body style="margin:0;min-height:100vh;display:grid;place-content:center;gap:12px;text-align:center;font:17px system-ui,sans-serif;color:#fff;background:linear-gradient(#14532d,#16a34a)">
<img id="photo" alt="" width="72" height="72" style="margin:auto;border-radius:50%" hidden>
<h1>${person.name.en}’s year</h1><p>231 days at work</p><p>Earliest punch: 06:48</p>
<button id="share" style="margin-top:24px;padding:12px 32px;border:0;border-radius:24px;font:inherit">Share</button>
<script>
const app = window.ReactNativeWebView;
const tell = (message) => (app ? app.postMessage(JSON.stringify(message)) : parent.postMessage(JSON.stringify(message), '*'));
const showPhoto = () => window.avatar && Object.assign(photo, { src: avatar, hidden: false });
addEventListener('load', showPhoto);
addEventListener('message', ({ source, data }) => source === parent && Object.assign(window, data.zarnGlobals) && showPhoto());
share.onclick = () => {
  const canvas = Object.assign(document.createElement('canvas'), { width: 600, height: 400 });
  const pen = Object.assign(canvas.getContext('2d'), { fillStyle: '#14532d', font: '48px sans-serif' });
  pen.fillRect(0, 0, 600, 400);
  pen.fillStyle = '#fff';
  pen.fillText('231 days at work', 110, 215);
  tell({ type: 'share', data: canvas.toDataURL('image/png') });
};
</script>`);
}

export const annualReportPage: Endpoints = { 'GET /personreportpages/': reportPage };

export const annualReport: Endpoints<SignedInCall> = {
  'POST /personreport/api/person/updateAnnals': (call) => {
    checkNames(call, 'tenant', 'personId');
    return true;
  },
  'POST /personreport/api/person/saveDataTrack': (call) => {
    checkNames(call, 'tenant', 'personId');
    const { eventType, eventId, eventTime } = fields(call.body);
    // The event type must be the number 1, not the text "1". The time is checked for its shape
    // only: ten digits or hyphens, a space, then eight digits or colons.
    if (eventType !== 1 || !eventId || !/^[\d-]{10} [\d:]{8}$/.test(String(eventTime))) {
      throw new Intruder('This is no usage event');
    }
    return true;
  },
};
