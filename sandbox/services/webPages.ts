import { languageOf } from '../data/text';
import { type Endpoints, page } from '../wire/endpoint';

const texts = {
  en: {
    standIn: 'This page stands in for a web page of the company’s.',
    tests: 'For testing',
    hello: 'Hello',
    waiting: 'Asking the app who you are…',
    alone: 'Open this page from the app.',
    title: 'Change the title',
    button: 'Put a button into the bar',
    window: 'Open another page',
    next: 'Next step',
    step: 'Step',
    turn: 'Turn the page',
    bar: 'Hide or show the bar',
    guard: 'Ask before leaving',
    sure: 'Leave without saving?',
    leave: 'Leave',
    stay: 'Stay',
    pressed: 'The bar’s button was pressed.',
    closeWindow: 'Close this page only',
    close: 'Close all',
    saved: 'Save and refresh the badges',
    done: 'Saved.',
  },
  zh: {
    standIn: '此页面代替公司自己的网页。',
    tests: '测试用',
    hello: '您好',
    waiting: '正在获取您的信息…',
    alone: '请从应用中打开此页面。',
    title: '更改标题',
    button: '在标题栏放置按钮',
    window: '打开另一个页面',
    next: '下一步',
    step: '步骤',
    turn: '旋转页面',
    bar: '隐藏或显示标题栏',
    guard: '离开前询问',
    sure: '不保存就离开？',
    leave: '离开',
    stay: '留下',
    pressed: '已点击标题栏按钮。',
    closeWindow: '仅关闭此页面',
    close: '全部关闭',
    saved: '保存并刷新角标',
    done: '已保存。',
  },
};

/** What a page needs to work with the app; see the README of the app's web pages. */
export const pageClient = `
const app = window.ReactNativeWebView;
function tell(message) {
  const text = JSON.stringify(message);
  if (app) app.postMessage(text);
  else if (parent !== window) parent.postMessage(text, '*');
}
const zarn = (name, data) => tell({ zarn: name, data });
if (!app) addEventListener('message', ({ source, data }) => {
  if (source !== parent || !data.zarnCall) return;
  const [name, owner] = data.zarnCall.split('.').reverse();
  const holder = owner ? window[owner] : window;
  const taken = typeof holder?.[name] === 'function';
  tell({ zarnCalled: data.id, taken });
  if (taken) holder[name](data.data);
});`;

const demonstration = (language: 'en' | 'zh') => `<!doctype html>
<html lang="${language}"><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
<title>Saffron</title>
<style>
  body { font: 16px/1.5 system-ui, sans-serif; margin: 0; padding: 20px; color: #2b2f36; background: #faf7f0 }
  h1 { font-size: 22px; margin: 0 0 4px } h2 { font-size: 14px; margin: 24px 0 8px; color: #6d6a60 }
  p { margin: 0 0 12px; color: #6d6a60 }
  section { background: #fff; border-radius: 14px; padding: 16px; margin-bottom: 14px }
  button { font: inherit; display: block; width: 100%; padding: 12px 4px; text-align: start; border: 0; background: none; color: #a05a00; border-bottom: 1px solid #f0eadb }
  button:last-child { border: 0 } [role=status]:empty { display: none } dialog { border: 0; border-radius: 14px }
</style>
<section><h1 id="place"></h1><p>${texts[language].standIn}</p><p id="who"></p><p id="news" role="status"></p></section>
<h2>${texts[language].tests}</h2>
<section id="ways"></section>
<dialog id="ask"><p id="question"></p><button id="leave"></button><button id="stay"></button></dialog>
<script>${pageClient}
const t = ${JSON.stringify(texts[language])};
const isWindow = location.search.includes('window=1');
let steps = 0, titles = 0;

const show = () => {
  const path = location.hash.slice(2) || 'home';
  place.textContent = path.replaceAll('-', ' ').replace(/^./, (first) => first.toUpperCase()) + (steps ? ' · ' + t.step + ' ' + (steps + 1) : '');
};
const home = () => zarn('CLOSE_WEBVIEW');

window.zarnPage = {
  userData({ userinfo }) {
    const { user } = JSON.parse(userinfo);
    who.textContent = t.hello + ' ' + (user.empName || user.loginName) + ' · ' + user.companyCode;
  },
  backAction() {
    if (steps > 0) { steps--; history.back(); show(); }
    else if (isWindow) zarn('commonFuc', { type: 'closeNewWindow' });
    else home();
  },
  leftButtonAction() { ask.showModal(); },
  rightButtonAction() { news.textContent = t.pressed; },
};

const ways = {
  next() { steps++; history.pushState(steps, ''); show(); },
  title() { zarn('setWebViewTitle', t.title + ' ' + ++titles); },
  button() { zarn('setWebViewTitleRight', { title: 'OK' }); },
  window() { zarn('OPEN_NEW_WEBVIEW', { title: t.window, url: location.href.replace('?', '?window=1&').replace(/#.*/, '#/more') }); },
  saved() { zarn('commonFuc', { type: 'refreshBadge' }); news.textContent = t.done; },
  guard() { zarn('commonFuc', { type: 'getCloseAction' }); },
  turn() { zarn('rotateScreen'); },
  bar() { zarn('setTopBar', ways.hidden = ways.hidden === 0 ? 1 : 0); },
  ...(isWindow && { closeWindow() { zarn('commonFuc', { type: 'closeNewWindow' }); } }),
  close: home,
};
for (const [name, press] of Object.entries(ways)) {
  const button = document.createElement('button');
  button.textContent = t[name];
  button.onclick = press;
  document.getElementById('ways').append(button);
}
// A browser's own button goes back as well, without a word to the app.
onpopstate = ({ state }) => { steps = state ?? 0; show(); };
question.textContent = t.sure;
leave.textContent = t.leave;
stay.textContent = t.stay;
leave.onclick = home;
stay.onclick = () => ask.close();

show();
who.textContent = app || parent !== window ? t.waiting : t.alone;
zarn('getUserData');
</script>`;

/** The web front end of companies that have one. */
export const webPages: Endpoints = {
  'GET /h5/plain': () => page('<!doctype html><meta charset="utf-8"><h1>A page without the bridge</h1>'),
  'GET /h5/': ({ query, language }) =>
    page(demonstration(query.language ? languageOf(query.language) : language)),
};
