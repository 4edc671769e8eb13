import { Bare, type Endpoints, page } from '../wire/endpoint';
import { accountsOf } from './accounts';

const svg = (width: number, height: number, shapes: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><rect width="${width}" height="${height}" fill="#D9382E"/>${shapes}</svg>`;

const coin = (x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#F7CF7A"/><rect x="${x - r / 3}" y="${y - r / 3}" width="${r / 1.5}" height="${r / 1.5}" rx="3" fill="none" stroke="#B9852B" stroke-width="${r / 9}"/>`;

const pictures: Record<string, string> = {
  card: svg(480, 180, `<circle cx="470" cy="0" r="120" fill="#E8574B"/>${coin(420, 56, 30)}`),
  cover: svg(570, 800, `<path d="M0 0h570v470Q285 640 0 470z" fill="#E8574B"/>${coin(285, 555, 76)}`),
  detail: svg(750, 340, `<path d="M0 0h750v150Q375 330 0 150z" fill="#E8574B"/>${coin(375, 236, 56)}`),
};

const html = (content: string) =>
  page(`<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<style>body { font: 16px/1.5 system-ui, sans-serif; margin: 24px; color: #2b2f36 } a, button { font: inherit; color: #0b7a33 }</style>${content}`);

const pointsPage = `<h1 id="place"></h1><p id="who"></p><a id="shop" href="#/shop">Gift shop</a>
<script>
const app = window.ReactNativeWebView;
const tell = (text) => (app ? app.postMessage(text) : parent.postMessage(text, '*'));
window.appLoginInfo = ({ EnglishName, LoginName }) => { who.textContent = 'Hello ' + (EnglishName || LoginName); };
if (!app) addEventListener('message', ({ source, data }) => {
  if (source !== parent || data.zarnCall !== 'appLoginInfo') return;
  tell(JSON.stringify({ zarnCalled: data.id, taken: true }));
  appLoginInfo(data.data);
});
onhashchange = () => {
  const names = { '#/zarn-integral': 'Your points', '#/integral-explain': 'How points work', '#/shop': 'Gift shop' };
  const isHome = location.hash === '#/zarn-integral';
  place.textContent = names[location.hash];
  shop.hidden = !isHome;
  if (!app) tell(JSON.stringify({ zarnAddress: location.href }));
  tell(isHome ? 'home' : 'page');
};
onhashchange();
</script>`;

export const pages: Endpoints = {
  'GET /payment/pictures/:name': ({ path }) => new Bare(pictures[path.name ?? ''] ?? '', 'image/svg+xml'),
  'GET /points/h5/': () => html(pointsPage),
  'GET /payment/sign': () =>
    html('<h1>Payee agreement</h1><form method="post"><button name="signed" value="1">Sign</button></form>'),
  'POST /payment/sign': ({ state, query }) => {
    const person = state.people.find(({ personId }) => personId === query.person);
    if (person) accountsOf({ state, person }).payment.isSigned = true;
    return html('<h1>Signed</h1><p>You can go back to your payout.</p>');
  },
};
