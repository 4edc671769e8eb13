/*
 * Serves the sign-in pages that lie outside the app and turns their result into a login. Once the
 * person is found, `ticketFor` files a random ticket in `state.tickets`, and the ticket leaves the
 * page in an address or a message. `OauthValidate` takes such a ticket out of the map again and
 * answers with the login facts. How a page hands its result over depends on where it runs: in a
 * phone's app, in a frame, or in the phone's browser.
 */
import { randomUUID } from 'node:crypto';
import type { Person } from '../data/people';
import { decrypt } from '../wire/ciphers';
import { type Call, type Endpoints, fields, page, redirect, refuse, text } from '../wire/endpoint';
import { loginFacts } from './login';

/**
 * The markup stops after the heading with the body still open, so callers append their content.
 * `title` and `color` go in as they are; pass fixed texts only.
 */
export const head = (title: string, color: string) => `<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  body { font: 16px system-ui, sans-serif; margin: 48px auto; max-width: 320px; padding: 0 16px; color: #222 }
  h1 { font-size: 22px } label { display: block; margin: 16px 0 4px }
  input, button { font: inherit; width: 100%; box-sizing: border-box; padding: 10px; border-radius: 8px; border: 1px solid #bbb }
  button { margin-top: 24px; background: ${color}; border: 0; color: #fff } a { display: block; margin-top: 16px; color: ${color} }
  [role=alert] { color: #b00020 }
</style>
<h1>${title}</h1>`;

/**
 * JSON gives a quoted literal that a script can read. `<` is escaped as well, since a closing
 * script tag within the value would end the script early.
 */
const inScript = (value: string) => JSON.stringify(value).replace(/</g, '\\u003c');

/** In a browser, an app of another origin only learns the address from the page itself. */
const tellAddress = `<script>
  if (parent !== window) parent.postMessage(JSON.stringify({ zarnAddress: location.href }), '*');
</script>`;

/**
 * An empty `error` adds no alert. The form has to repeat `browser=1` in its address: it would be
 * lost on the POST otherwise, and the answer would be a redirect instead of the way back to the
 * app.
 */
const signOnPage = (error: string, external: boolean) => `${head('Copperfield ID', '#b4602d')}
${error && `<p role="alert">${error}</p>`}
<form method="post" action="page${external ? '?browser=1' : ''}">
  <label for="name">Name</label><input id="name" name="name" autocapitalize="none" autocomplete="username" required>
  <label for="password">Password</label><input id="password" name="password" type="password" autocomplete="current-password" required>
  <button>Sign in</button>
</form>
<a href="?error=access_denied">I have no Copperfield ID</a>${tellAddress}`;

/** Leads from the phone's browser back to the app. An app that is a page has opened this one, and gets a message. */
const wayBack = (address: string) => `${head('You are signed in', '#b4602d')}
<a href="${address.replaceAll('&', '&amp;')}">Back to Zarn</a>
<script>
  if (opener) { opener.postMessage(${inScript(address)}, '*'); close(); }
  else location.href = ${inScript(address)};
</script>`;

/**
 * A new ticket leaves the person's earlier ones in the map.
 */
export function ticketFor(state: Call['state'], person: Person): string {
  const ticket = randomUUID();
  state.tickets.set(ticket, person);
  return ticket;
}

/** Hands the code over as the app of a phone wants it, or, in a browser, as a message. */
const customerPage = (name: string, code: string) => `${head('Sign in at work', '#3a4fb0')}
<p>Continue as <b>${name.replace(/[<&]/g, '')}</b>?</p>
<button onclick="give()">Continue</button>
<p id="problem" role="alert"></p>
<script>
  function give() {
    if (window.deliverCode) deliverCode(${inScript(code)});
    else parent.postMessage(${inScript(code)}, '*');
  }
  function loginError(told) { problem.textContent = told.message + ' ' + told.prompt; }
  addEventListener('message', ({ source, data }) => {
    if (source !== parent || data.zarnCall !== 'loginError') return;
    parent.postMessage(JSON.stringify({ zarnCalled: data.id, taken: true }), '*');
    loginError(data.data);
  });
</script>`;

/**
 * From the customer in the path to the tenant under which its people are looked up. The two names
 * can differ.
 */
const customers: Record<string, string> = { quellin: 'quellin', corvanta: 'rudovovideva' };

/** The companies' own sign-in, outside the app: it ends on an address with the name and a one-time token. */
export const signOnPages: Endpoints = {
  'GET /signon/page': ({ query }) =>
    page(signOnPage(query.error ? 'Access denied.' : '', query.browser === '1')),
  'POST /signon/page': ({ state, body, query, origin }) => {
    const { name = '', password } = fields(body);
    // The people of this page are kept under the tenant "signon", whatever company the app is for.
    const person = state.person('signon', String(name));
    // The three cases share one message, so the page doesn't give away whether a name exists.
    if (!person || person.disabled || person.password !== password) {
      return page(signOnPage('Name or password is wrong.', query.browser === '1'));
    }
    // The name is encoded because it may hold characters that mean something in a query; a UUID
    // has none.
    const result = `loginName=${encodeURIComponent(person.loginName)}&uuid=${ticketFor(state, person)}`;
    return query.browser === '1'
      ? page(wayBack(`zarn://adfs?${result}`))
      : redirect(`${origin}/signon/adfsLogin/blank-pages?${result}`);
  },
  'GET /signon/adfsLogin/blank-pages': () =>
    page(`${head('You are signed in', '#b4602d')}<p>One moment…</p>${tellAddress}`),
  'GET /customers/:customer/signin': ({ state, path, query }) => {
    const person = state.person(customers[path.customer ?? ''] ?? '', query.login_hint ?? '');
    // An unknown name still gets the page, with the code "nobody". `ticketFor` never makes such a
    // ticket, so the failure shows only when the code is handed in.
    return page(customerPage(query.login_hint ?? '', person ? ticketFor(state, person) : 'nobody'));
  },
};

/** Two customers' people sign in with a code of their company's page. */
export const customerLogins: Endpoints = {
  'GET /mobilesaas/v1/login/loginByADDomain': (call) => {
    // A name that can't be decrypted and one that nobody has both lead to an empty answer, not to
    // an error.
    const person = call.state.person(call.headers.tenant ?? '', decrypt(text(call, 'loginAccount')) ?? '');
    return person?.loginName ?? '';
  },
  'POST /workforce/Login/OauthValidate': (call) => {
    const code = text(call, 'password');
    const person = call.state.tickets.get(code);
    // Deleted before anything is checked, so a code works at most once, even if it came with the
    // wrong name.
    call.state.tickets.delete(code);
    if (!person || person.loginName !== decrypt(text(call, 'loginName'))) {
      return refuse('The code has run out.', '登录码已失效。');
    }
    return loginFacts(person, text(call, 'mobileId'));
  },
};
