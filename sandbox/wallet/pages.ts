/*
 * Serves the pictures and small web pages that go with the wallet. The pictures are computed pixel
 * by pixel as a gold coin on a two-tone red ground. The points page reports its address changes to
 * whatever hosts it, a native web view or a parent frame. Posting the agreement form sets
 * `isSigned`, without which the payout in payment.ts sends the person here.
 */
import { png } from '../files/png';
import { Bare, type Endpoints, page } from '../wire/endpoint';
import { accountsOf } from './accounts';

const [red, lightRed, gold, darkGold] = [0xd9382e, 0xe8574b, 0xf7cf7a, 0xb9852b];

type Light = (x: number, y: number) => boolean;

const coinOn = (
  width: number,
  height: number,
  isLight: Light,
  [left, top, radius]: [number, number, number],
) =>
  png(width, height, (x, y) => {
    const [across, down] = [Math.abs(x - left), Math.abs(y - top)];
    if (Math.hypot(across, down) > radius) return isLight(x, y) ? lightRed : red;
    // Taking the larger of the two distances draws a square, not a circle. With radius 30 the dark
    // pixels lie between about 8.3 and 11.7 from the centre, a square outline some 20 pixels wide.
    return Math.abs(Math.max(across, down) - radius / 3) < radius / 18 ? darkGold : gold;
  });

/** The flap of an envelope, which hangs down in the middle. */
const flap =
  (width: number, sides: number, middle: number): Light =>
  (x, y) =>
    y < middle - (middle - sides) * (1 - (2 * x) / width) ** 2;

/** Phones can't show an SVG as a picture. */
const pictures: Record<string, () => Buffer> = {
  // The lighter ground is the part of a disc around (470, 0) that falls inside the picture, in its
  // upper right corner.
  card: () => coinOn(480, 180, (x, y) => Math.hypot(x - 470, y) < 120, [420, 56, 30]),
  // The flap reaches down to 470 at both sides and to 555 in the middle, x = 285, so the coin's
  // centre sits on its tip.
  cover: () => coinOn(570, 800, flap(570, 470, 555), [285, 555, 76]),
  detail: () => coinOn(750, 340, flap(750, 150, 240), [375, 236, 56]),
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
  'GET /payment/pictures/:name': ({ path }) => new Bare(pictures[path.name ?? '']?.() ?? '', 'image/png'),
  'GET /points/h5/': () => html(pointsPage),
  'GET /payment/sign': () =>
    html('<h1>Payee agreement</h1><form method="post"><button name="signed" value="1">Sign</button></form>'),
  'POST /payment/sign': ({ state, query }) => {
    // A plain `Call` carries no person, so the id comes from the query that `withdraw` puts into
    // the address. The form names no action and therefore posts back to that same address, query
    // included.
    const person = state.people.find(({ personId }) => personId === query.person);
    if (person) accountsOf({ state, person }).payment.isSigned = true;
    return html('<h1>Signed</h1><p>You can go back to your payout.</p>');
  },
};
