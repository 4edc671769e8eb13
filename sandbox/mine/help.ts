/*
 * Runs the help centre in two ways: as data for a signed-in person, with questions, answers and
 * version history, and as a page that anyone may open. Both draw on the same problems, and address
 * gives the app the link to the page. The page then talks to the app, or to the browser window
 * around it, by messages.
 */
import { languageOf, type Text } from '../data/text';
import { type Call, type Endpoints, page, type SignedInCall } from '../wire/endpoint';
import { Intruder } from '../wire/gate';
import { type Problem, problems } from './problems';

/**
 * Sent in this order, so a new version goes on top. A line break in an introduction separates its
 * points.
 */
const history: { version: string; introduction: Text }[] = [
  {
    version: '26.6.3',
    introduction: {
      en: 'Punch reminders follow split shifts.\nPhotos upload faster.',
      zh: '打卡提醒支持分段班次。\n照片上传更快。',
    },
  },
  {
    version: '26.5.0',
    introduction: { en: 'Sign in on a computer by scanning a code.', zh: '支持扫码登录电脑端。' },
  },
  {
    version: '26.3.1',
    introduction: {
      en: 'Punch by Wi-Fi.\nA new home page with your own cards.',
      zh: '支持 Wi-Fi 打卡。\n全新首页，卡片可自定义。',
    },
  },
];

function checkCompany({ query, tenant }: SignedInCall): void {
  if (query.companyCode !== tenant.code) throw new Intruder('"companyCode" is not the one signed in');
}

function address(call: SignedInCall): string {
  checkCompany(call);
  // An empty text stands for having no help page to open.
  if (call.tenant.code === 'discreet' || call.state.scenario.empty) return '';
  // helpPage reads the language back from this link, as it knows nothing of who is signed in.
  return `${call.origin}/help/?language=${languageOf(call.query.helpCenterLan)}`;
}

function questions(call: SignedInCall) {
  checkCompany(call);
  const language = languageOf(call.query.language);
  const search = (call.query.search ?? '').toLowerCase();
  // A question can be in two lists at once. Searching for "PUNCH" in English finds Q2 and Q4,
  // which are also in commonList and normalList. The test for an empty search is needed because
  // every text includes the empty one, so searchList would hold everything.
  const listed = (fits: (problem: Problem) => boolean) =>
    problems.filter(fits).map(({ id, question }) => ({ questionId: id, description: question[language] }));
  return {
    commonList: listed(({ type }) => type === 0),
    managerList: listed(({ type }) => type === 1),
    normalList: listed(({ type }) => type === 2),
    searchList: listed(({ question }) => search !== '' && question[language].toLowerCase().includes(search)),
  };
}

function answers(call: SignedInCall) {
  checkCompany(call);
  const found = problems.find(({ id }) => id === call.query.questionId);
  // An unknown id and a question without answers both give an empty list.
  return (found?.answers ?? []).map((answer) => ({ description: answer[languageOf(call.query.language)] }));
}

/** A list of questions with an answer below each; its back action closes the answer first, then the page. */
export function helpPage({ query }: Call) {
  const language = languageOf(query.language);
  // A question without answers, such as Q5, is left off the page, though questions still lists it.
  const entries = problems
    .filter((problem) => problem.answers.length > 0)
    .map(({ question, answers }) => {
      const paragraphs = answers.map((answer) => `<p>${answer[language]}</p>`).join('');
      // The shared name lets the browser keep only one answer open at a time, so backAction has
      // just one to close.
      return `<details name="help"><summary>${question[language]}</summary>${paragraphs}</details>`;
    });
  // The script speaks to the app's web view if there is one, else to the parent window. Inside the
  // app the message listener does nothing. In a browser the parent sends zarnCall with an id; the
  // page first replies with that id and whether it takes the call, then acts. Only
  // "zarnPage.backAction" is taken. With no answer open, backAction asks for the page to be
  // closed.
  return page(`<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<style>
  body { margin: 16px; font: 16px/1.5 system-ui, sans-serif; color: #18211c; background: #f3f6f4 }
  details { margin-bottom: 12px; padding: 16px; border-radius: 16px; background: #fff }
  p { margin: 12px 0 0; color: #5e6a63 }
</style>
${entries.join('')}
<script>
  const app = window.ReactNativeWebView;
  const tell = (message) => app ? app.postMessage(JSON.stringify(message)) : parent.postMessage(JSON.stringify(message), '*');
  window.zarnPage = {
    backAction() {
      const shown = document.querySelector('details[open]');
      if (shown) shown.open = false;
      else tell({ zarn: 'CLOSE_WEBVIEW' });
    },
  };
  // A browser only calls a page that has spoken.
  tell({ zarn: 'WEBLOG', data: 'help opened' });
  addEventListener('message', ({ source, data }) => {
    if (app || source !== parent || !data.zarnCall) return;
    const taken = data.zarnCall === 'zarnPage.backAction';
    tell({ zarnCalled: data.id, taken });
    if (taken) zarnPage.backAction();
  });
</script>`);
}

export const help: Endpoints<SignedInCall> = {
  'GET /mobilesaas/v1/user-help-center/content': address,
  'GET /mobilesaas/v1/user-help-center/problem': questions,
  'GET /mobilesaas/v1/user-help-center/answer': answers,
  'GET /mobilesaas/v1/version/historyVersionInfo': ({ query, state }) => ({
    SystemVersionLogList: (state.scenario.empty ? [] : history).map(({ version, introduction }) => ({
      version,
      introduction: introduction[languageOf(query.language)],
    })),
  }),
};
