import type { Person } from '../data/people';
import type { Text } from '../data/text';
import { addDays, dateText, dateTimeText } from '../data/times';
import { type State, shareOfState } from '../state';
import { type Endpoints, fields, page, refuse, type SignedInCall, text } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { aList } from './checks';
import { datesOf } from './dates';
import { shiftOn } from './roster';

const notices: { id: string; hoursAgo: number; ahead: [number, number]; comment: Text }[] = [
  {
    id: 'SN1',
    hoursAgo: 2,
    ahead: [7, 13],
    comment: {
      en: 'The holiday week is our busiest, so some shifts have moved. Please confirm yours by Friday. If a day doesn’t work for you, refuse it and say "why", and we will look for a swap.\nSee also https://example.com/holiday-hours',
      zh: '节日周客流较大，部分班次有所调整，请在周五前确认。如某天无法出勤，请拒绝并说明原因，我们会协助换班。\n详见 https://example.com/holiday-hours',
    },
  },
  { id: 'SN2', hoursAgo: 26, ahead: [3, 4], comment: { en: '', zh: '' } },
];

const bookOf = shareOfState(() => ({ started: new Date(), answered: new Set<string>() }));

/** The notices with the working days that the person has not answered yet. */
export function shiftNoticesOf(state: State, person: Person) {
  const { started, answered } = bookOf(state);
  const today = dateText(started);
  return notices
    .map(({ id, hoursAgo, ahead, comment }) => ({
      id,
      comment,
      sent: new Date(started.getTime() - hoursAgo * 3_600_000),
      days: datesOf(addDays(today, ahead[0]), addDays(today, ahead[1])).flatMap((date) => {
        const shift = shiftOn(state, person, date);
        return shift?.code && !answered.has(`${person.personId} ${date}`) ? [{ date, shift }] : [];
      }),
    }))
    .filter(({ days }) => days.length > 0);
}

function ownNotices(call: SignedInCall) {
  if (text(call, 'PersonId') !== call.person.personId)
    throw new Intruder('"PersonId" is not the one signed in');
  return shiftNoticesOf(call.state, call.person);
}

const list = (call: SignedInCall) =>
  ownNotices(call).map(({ id, sent, comment, days }) => ({
    id,
    time: dateTimeText(sent),
    shiftComment: comment[call.language],
    shiftList: days.map(({ date, shift }) => ({
      time: date,
      classInfo: shift.name[call.language],
      date: `${shift.spans[0]?.[0]}-${shift.spans.at(-1)?.[1]}`,
      classId: shift.id,
    })),
  }));

function answer(call: SignedInCall) {
  const body = fields(call.body);
  if (body.Status !== 0 && body.Status !== 1) throw new Intruder('"Status" is neither 0 nor 1');
  const open = ownNotices(call).find(({ id }) => id === body.Id)?.days ?? [];
  const dates = aList(body.Date, 'Date');
  if (dates.some((date) => !open.some((day) => day.date === date)))
    refuse('These shifts have already been answered.', '这些班次已确认。');
  for (const date of dates) bookOf(call.state).answered.add(`${call.person.personId} ${date}`);
}

const noticePage = `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<body style="margin:0;overflow:hidden;font:14px/20px -apple-system,'Segoe UI',Roboto,Arial,'Liberation Sans','Noto Sans','DejaVu Sans',sans-serif;color:#3A3F49"><div id="text" style="white-space:pre-wrap"></div>
<script>
const app = window.ReactNativeWebView;
const tell = (message) => (app ? app.postMessage(JSON.stringify(message)) : parent.postMessage(JSON.stringify(message), '*'));
const box = document.getElementById('text');
new ResizeObserver(() => tell({ type: 'height', data: box.offsetHeight })).observe(box);
box.onclick = ({ target }) => {
  const link = target.closest('a');
  if (link) return tell({ type: 'url', data: link.href }), false;
};
function setText(text) {
  if (/<\\w/.test(text)) Object.assign(box, { innerHTML: text, style: 'display:flow-root' });
  else box.replaceChildren(...text.split(/(https?:\\S+)/).map((part, at) => {
    if (at % 2 === 0) return part;
    return Object.assign(document.createElement('a'), { textContent: part, href: part });
  }));
  tell({ type: 'height', data: box.offsetHeight });
}
addEventListener('message', ({ source, data }) => {
  if (app || source !== parent || data.zarnCall !== 'setText') return;
  tell({ zarnCalled: data.id, taken: true });
  setText(data.data);
});
tell({ type: 'height', data: 0 });
</script>`;

export const confirmationPage: Endpoints = {
  'GET /mobilesaas/schduleInfo/schdule.html': () => page(noticePage),
};

export const confirmations: Endpoints<SignedInCall> = {
  'POST /mobilesaas/v1/getShiftNews': list,
  'POST /mobilesaas/v1/saveShiftNewsConfirm': answer,
};
