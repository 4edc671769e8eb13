import { shareOfState } from '../state';
import { bare, type Call, type Fields, fields, page, text } from '../wire/endpoint';
import type { Service } from '../wire/service';
import { keys } from '../wire/settings';

/** The two outside services that support works with: the log service and the chat. */

const logs = shareOfState((): Fields[] => []);
const KEPT_RECORDS = 2000;

function addRecords(call: Call) {
  const { key, records } = fields(call.body);
  if (key !== keys.log) return bare({ result: false }, 403);
  if (!Array.isArray(records)) return bare({ result: false }, 400);
  const all = logs(call.state);
  all.push(...records.map(fields));
  all.splice(0, all.length - KEPT_RECORDS);
  return bare({ result: true });
}

const visitors = shareOfState(() => new Map<string, { facts: unknown; unread: number }>());

/** Two answers wait for everybody who comes for the first time. */
function visit(call: Call) {
  const all = visitors(call.state);
  const id = text(call, 'id');
  if (!id) return bare({}, 400);
  const unread = all.get(id)?.unread ?? 2;
  all.set(id, { facts: JSON.parse(text(call, 'data')), unread });
  return bare({ unread });
}

function chatPage(call: Call) {
  const visitor = visitors(call.state).get(text(call, 'id'));
  if (visitor) visitor.unread = 0;
  return page(`<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>Live chat · 在线咨询</title>
<body style="font: 16px/1.6 system-ui, sans-serif; margin: 24px; color: #3a3f49">
<h1>Live chat · 在线咨询</h1><p>Hello, this is Mia from support. 您好，我是客服米娅。</p><p>How can I help? 请问有什么可以帮您？</p>`);
}

export const support: Service = {
  anyone: {
    'POST /applog/api/app-log/add': addRecords,
    'POST /api/app-log/add': addRecords,
    'POST /chat/visitor': visit,
    'GET /chat/unread': (call) => bare({ unread: visitors(call.state).get(text(call, 'id'))?.unread ?? 0 }),
    'GET /chat/': chatPage,
  },
  commands: { 'GET /sandbox/logs': ({ state }) => logs(state) },
};
