import { webOrigin } from '../data/addresses';
import { pageClient } from '../services/webPages';
import { type Call, page } from '../wire/endpoint';

interface Content {
  name: string;
  /** Who the server knows to be signed in; without it the page waits for the app to tell. */
  who?: string;
  /** Buttons by their title, each with the script that it runs. */
  buttons?: Record<string, string>;
  script?: string;
}

const inScript = (value: unknown) => JSON.stringify(value).replace(/</g, '\\u003c');

/** Shows who it was told is signed in, and has a sub-page and a link to a foreign origin. */
export const featurePage = ({ origin }: Call, { name, who, buttons = {}, script = '' }: Content) => {
  // The same server under its other name.
  const foreign =
    origin === webOrigin(origin) ? origin.replace('//127.0.0.1', '//localhost') : webOrigin(origin);
  return page(`<!doctype html><html lang="en"><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>${name}</title>
<style>
  body { font: 16px/1.5 system-ui, sans-serif; margin: 0; padding: 20px; color: #26303b; background: #f1f5fa }
  h1 { font-size: 22px; margin: 0 0 4px } p { margin: 0; color: #5b6675 }
  section { background: #fff; border-radius: 14px; padding: 16px; margin-bottom: 14px }
  a, button { font: inherit; display: block; padding: 12px 0; border: 0; background: none; color: #1c5fb8; text-decoration: none }
</style>
<section><p>${name}</p><h1 id="place"></h1><p id="who">Nobody is signed in.</p><p id="news" role="status"></p></section>
<section id="ways"><a id="details">Details</a><a href="${foreign}/foreign/">Another site</a></section>
<script>${pageClient}
const isSubPage = location.search.includes('sub=1');
place.textContent = isSubPage ? 'Details' : (location.hash.slice(2) || 'start').replaceAll('-', ' ').replace(/^./, (first) => first.toUpperCase());
details.href = (location.search || '?') + '&sub=1#/change-choose-shift-list';
details.hidden = isSubPage;
const greet = (name) => name && (who.textContent = 'Signed in as ' + name);
greet(${inScript(who ?? '')});
window.appLoginInfo = (login) => (news.textContent = 'Login of ' + login.EmpName);
window.ZARN_BI = window.ZARN_SPM = {
  onLoad: (record) => greet(record.sessionId && record.userName),
  onAttachment: (file) => (news.textContent = 'Attached: ' + file.name),
};
for (const [title, code] of Object.entries(${inScript(buttons)})) {
  const button = document.createElement('button');
  button.textContent = title;
  button.setAttribute('onclick', code);
  ways.append(button);
}
${script}
tell({ zarnAddress: location.href });
zarn('ready');
</script>`);
};
