/*
 * Checks where a message leads in three situations: tapped in the list, opened as a to-do, and
 * pushed by the system. A wire object goes through all three routing functions, and the tables
 * compare their results in that order. The outcome depends on the session, so the hooks first set
 * the person, the company "north" and, in the second part, an address for web pages.
 */
import { fieldsOf } from '@/core/read';
import { type LoginResponse, resetTenant, resetUser, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { routePushedMessage, routeTodo, routeWorkMessage } from './routing';
import { readWorkMessage } from './workMessage';

// Routing reads the session and the company code, so both are set anew for each test; the empty
// company response means that there are no web pages.
beforeEach(() => {
  resetTenant();
  resetUser();
  session.loginResponseData = { UserID: 'u1' } as LoginResponse;
  session.companyResponseData = {};
  new CompanyHelper().setCompanyCode('north');
});

const form = { formType: 'PROCESSLEAVEFORM', processId: 'p', workItemId: 'w' };
const other = { ...form, formType: 'Others' };
const detail = 'FormDetailUi';
const none = undefined;

/**
 * The first two functions take the parsed message, the pushed one the raw wire object, since it
 * does its own reading.
 */
function ways(wire: object) {
  const message = readWorkMessage(fieldsOf(wire));
  return [routeWorkMessage(message), routeTodo(message, () => {}), routePushedMessage(wire)];
}
/**
 * A result can be a route object, a plain text such as "messages", or undefined; only the object
 * is reduced to its route's name.
 */
const routes = (wire: object) => ways(wire).map((way) => (typeof way === 'object' ? way.route : way));

// The last three columns are the expected results for list, to-do and push. A form of type 3 from
// "NORTH" opens everywhere, as case doesn't matter in the company code; from "south" without a web
// page it opens neither in the list nor as a to-do, and its push leads to "messages".
test.each<[number, object, ...(string | undefined)[]]>([
  [1, {}, 'NoticeList', none, 'messages'],
  [2, { h5Url: '' }, none, 'EmptyPage', 'messages'],
  [3, form, detail, detail, detail],
  [3, { formType: form.formType }, none, none, 'messages'],
  [3, { ...form, formType: 'Unheard' }, 'EmptyPage', 'EmptyPage', none],
  [3, { ...form, formType: 'ProcessAttendanceSubmitForm' }, none, none, none],
  [3, { ...form, companyCode: 'NORTH' }, detail, detail, detail],
  [3, { ...form, companyCode: 'south' }, none, none, 'messages'],
  [21, { ...form, companyCode: 'south', h5Url: '' }, none, 'EmptyPage', 'messages'],
  [4, form, detail, none, detail],
  [4, { ...form, companyCode: 'south' }, none, none, 'messages'],
  [4, { ...form, workItemId: '' }, none, none, 'messages'],
  [4, other, none, none, 'messages'],
  [4, { ...other, workItemId: 'w|6' }, detail, none, 'messages'],
  [12, other, none, none, 'messages'],
  [14, {}, 'AnnualReport', none, 'AnnualReport'],
  [22, { companyCode: 'North' }, 'CheckinSummary', none, 'CheckinSummary'],
  [22, { companyCode: 'south' }, none, none, 'messages'],
  [7, { companyCode: 'south' }, none, none, 'messages'],
  [19, { messageId: 7 }, 'RichNoticeDetail', none, 'messages'],
  [19, {}, none, none, 'messages'],
  [20, { h5Url: '' }, none, none, none],
  [21, other, detail, none, 'messages'],
  [27, { h5Url: '' }, none, 'EmptyPage', none],
  [28, { h5Url: '' }, 'EmptyPage', 'EmptyPage', none],
  [99, form, none, none, none],
])('type %i with %j: in the list %s, as a to-do %s, pushed %s', (messageType, more, ...expected) => {
  expect(routes({ messageType, ...more })).toEqual(expected);
});

describe('where the company has web pages', () => {
  const page = 'BridgeWebView';
  beforeEach(() => {
    // With this address set, a message that has an h5Url can open in the web view, even for a form
    // type that is native above.
    session.companyResponseData = {
      standardConfig: { h5ApiAddress: { configValue: 'https://pages.test/' } },
    };
  });

  test.each<[number, object, ...(string | undefined)[]]>([
    [4, { ...form, h5Url: '#/form' }, page, page, page],
    [6, { h5Url: '#/form' }, none, page, page],
    [7, {}, 'BestSignOnLineNew', none, page],
    [10, {}, page, none, page],
    [1, { h5UrlFlag: 1 }, 'NoticeList', none, 'messages'],
    [4, { formType: 'Unheard', h5Url: '#/form' }, 'EmptyPage', 'EmptyPage', none],
  ])('type %i with %j: in the list %s, as a to-do %s, pushed %s', (messageType, more, ...expected) => {
    expect(routes({ messageType, ...more })).toEqual(expected);
  });

  test('a sister company’s message opens as that company', () => {
    // toMatchObject compares just these two params, so the rest of each route may differ.
    const opened = { params: { switchTenant: 'south', isMessageLink: true } };
    expect(ways({ messageType: 3, h5Url: '#/form', companyCode: 'south' })).toMatchObject([
      opened,
      opened,
      opened,
    ]);
  });

  // The patterns fix where the query goes: before the "#" of a page's route, as in "&id=3#/form",
  // or after a full address.
  test.each<[string, object, RegExp]>([
    ['a form', { messageType: 3, h5Url: 'id=3#/form' }, /&id=3#\/form$/],
    ['a full address', { messageType: 3, h5UrlFlag: 1, h5FullUrl: 'https://pages.test/m' }, /\/m\?/],
    ['shifts', { messageType: 10 }, /&token=\{userThere}#\/scheduling-notice$/],
    ['a contract', { messageType: 7 }, /&token=\{userThere}#\/electronic-signature$/],
  ])('the address of a sister company’s page for %s names nobody of this company', (_, message, address) => {
    const way = routePushedMessage({ ...message, companyCode: 'south' });
    expect(way).toMatchObject({ params: { webUrl: expect.stringMatching(address) } });
    expect(JSON.stringify(way)).toContain('companyCode=south');
    // Looks through the whole route, not just the address, for the own company's code or the
    // person's id as a value; the word boundary keeps longer values that merely begin alike from
    // matching.
    expect(JSON.stringify(way)).not.toMatch(/=(north|u1)\b/);
  });
});

test.each([
  ['0', true],
  ['1', false],
])('a listed form whose isHistory is "%s" has its buttons: %s', (isHistory, bottomMenuVisible) => {
  // "0" shows the buttons and "1" hides them in the list and as a to-do. The pushed form has them
  // in both cases, so isHistory has no say there.
  expect(ways({ messageType: 3, ...form, isHistory })).toMatchObject([
    { params: { bottomMenuVisible } },
    { params: { bottomMenuVisible } },
    { params: { bottomMenuVisible: true } },
  ]);
});
