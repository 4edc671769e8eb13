import { earlierPunchesOn } from '../attendance/earlierPunches';
import { languageOf } from '../data/text';
import { dateText, dayAfter, daysFrom } from '../data/times';
import { hoursOn } from '../schedule/roster';
import { decrypt } from '../wire/ciphers';
import { Bare, type Endpoints, fields, page } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { head, ticketFor } from './signOn';

const texts = {
  en: { title: 'Time card', nobody: 'Please sign in.', hours: 'h', off: 'Day off' },
  zh: { title: '工时卡', nobody: '请先登录。', hours: '小时', off: '休息' },
};

/** One customer's own system. It is given the login, and knows the person by a cookie from then on. */
export const timeCard: Endpoints = {
  'POST /zud/token': ({ state, body, headers }) => {
    const { loginName, password, companyCode } = fields(body);
    const person = state.person(String(companyCode), String(loginName));
    if (loginName && (!person || person.disabled || person.password !== decrypt(password))) {
      throw new Intruder('The time card was given a wrong login');
    }
    const ticket = person ? ticketFor(state, person) : '';
    return new Bare('{}', undefined, 200, {
      'Set-Cookie': `zud=${ticket}; Path=/zud/; HttpOnly; SameSite=Lax`,
      // Browsers take cookies of another origin only where it names theirs.
      'Access-Control-Allow-Origin': headers.origin ?? '*',
      'Access-Control-Allow-Credentials': 'true',
    });
  },
  'GET /zud/mobile.html': ({ state, at, headers, query }) => {
    const language = languageOf(query.Zarn_language);
    const t = texts[language];
    const person = state.tickets.get(/\bzud=([\w-]+)/.exec(headers.cookie ?? '')?.[1] ?? '');
    if (!person) return page(`${head(t.title, '#2f6f5e')}<p role="alert">${t.nobody}</p>`);
    const days = daysFrom(dateText(dayAfter(at, -7)), dateText(dayAfter(at, -1))).map((date) => {
      const times = earlierPunchesOn(state, person, date).map((time) => time.slice(0, 5));
      const hours = hoursOn(state, person, date);
      return `<p><b>${date}</b><br>${times.length ? `${times.join(' – ')} · ${hours} ${t.hours}` : t.off}</p>`;
    });
    return page(`${head(t.title, '#2f6f5e')}<p>${person.name[language]}</p>${days.join('')}`);
  },
};
