/*
 * Builds an HTML page that takes the place of a company's web page. The server fills in the
 * language, the texts, the person and the buttons; the script in the page then picks its heading
 * from the address, shows whom it is told about and reports that it is ready. Callers add their
 * own behaviour through buttons and an extra script.
 */
import { webOrigin } from '../data/addresses';
import { nameOfModule } from '../data/modules';
import { languageOf } from '../data/text';
import { pageClient } from '../services/webPages';
import { type Call, page } from '../wire/endpoint';

/** The modules whose pages these are, by the end of the address. */
const modules = {
  'electronic-signature': 'S010320',
  'request-change': 'S010400',
  'request-application-for-entry': 'S010230',
  'request-quit': 'S010250',
  entryForm: 'S010480',
  entryApprove: 'S010490',
  'my-courses': 'S010370',
  'commission-calculation': 'S010180',
  'individual-performance': 'S010200',
  'dynamic-list': 'S010420',
  'spm-index': 'S010509',
  'team-performance': 'S010190',
  'target-setting': 'S010390',
  'tqvChina-ability': 'S010502',
  'tqvChina-myPerformance': 'S010503',
  'pdp-target-audit': 'S010508',
  'year-end-peformance-review': 'S010512',
  'star-grade-calibration': 'S010513',
  'reportBrowse-h5': 'BIReport',
};

const texts = {
  en: {
    standIn: 'This page stands in for a web page of the company’s.',
    tests: 'For testing',
  },
  zh: { standIn: '此页面代替公司自己的网页。', tests: '测试用' },
};

interface Content {
  /**
   * Used as the title, and as the heading when the end of the address matches no module with a
   * known name.
   */
  name: string;
  /** Who the server knows to be signed in; without it the page waits for the app to tell. */
  who?: string;
  /** Buttons by their title, each with the script that it runs. */
  buttons?: Record<string, string>;
  /**
   * Inserted as it stands, after the handlers and buttons are set up and before the page reports
   * ready, so it can replace or use them.
   */
  script?: string;
}

/**
 * Writes a value as a literal inside the script element. Escaping "<" keeps a text with
 * "</script>" from ending the element early, and the script still reads the same character.
 * Undefined has no JSON form, which is why featurePage passes an empty string when nobody is
 * given.
 */
const inScript = (value: unknown) => JSON.stringify(value).replace(/</g, '\\u003c');

/** Shows who it was told is signed in, and has a sub-page and a link to a foreign origin. */
export const featurePage = (
  { origin, query, language: usual }: Call,
  { name, who, buttons = {}, script = '' }: Content,
) => {
  // A language in the address overrides that of the call.
  const language = query.language ? languageOf(query.language) : usual;
  // A module without a name gives undefined here. JSON leaves such a key out, so the page falls
  // back to the name that the caller gave.
  const names = Object.entries(modules).map(([path, code]) => [path, nameOfModule(code)?.[language]]);
  // The same server under its other name.
  const foreign =
    origin === webOrigin(origin) ? origin.replace('//127.0.0.1', '//localhost') : webOrigin(origin);
  // The script comes after the elements because it uses them at once, and it reaches them by their
  // ids as global variables, so renaming an id breaks it. The hash loses its first two characters:
  // "#/my-courses" looks up "my-courses". The link to the sub-page keeps the present query and
  // adds sub=1, which changes the heading and hides the link there. An empty person leaves "Nobody
  // is signed in." in place, and onLoad greets only when the record has both a session and a name.
  return page(`<!doctype html><html lang="${language}"><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>${name}</title>
<style>
  body { font: 16px/1.5 system-ui, sans-serif; margin: 0; padding: 20px; color: #26303b; background: #f1f5fa }
  h1 { font-size: 22px; margin: 0 0 4px } h2 { font-size: 14px; font-weight: 600; margin: 24px 0 8px; color: #5b6675 }
  p { margin: 0; color: #5b6675 } p + p { margin-top: 8px } p:empty { display: none }
  section { background: #fff; border-radius: 14px; padding: 16px; margin-bottom: 14px }
  a, button { font: inherit; display: block; padding: 12px 0; border: 0; background: none; color: #1c5fb8; text-decoration: none }
</style>
<section><h1 id="place"></h1><p>${texts[language].standIn}</p><p id="who">Nobody is signed in.</p><p id="news" role="status"></p></section>
<h2>${texts[language].tests}</h2>
<section id="ways"><a id="details">Details</a><a href="${foreign}/foreign/">Another site</a></section>
<script>${pageClient}
const isSubPage = location.search.includes('sub=1');
place.textContent = isSubPage ? 'Details' : ${inScript(Object.fromEntries(names))}[location.hash.slice(2)] ?? ${inScript(name)};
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
