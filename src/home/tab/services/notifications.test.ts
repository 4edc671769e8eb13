import { type LoginResponse, resetTenant, resetUser, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { type NoticeWay, wayOfNotice } from './notifications';

beforeEach(() => {
  resetTenant();
  resetUser();
  new CompanyHelper().setCompanyCode('north');
  session.loginResponseData = {
    UserID: 'u1',
    ModuleListMap: [{ groupId: 'attendance', ModuleList: [{ Id: 'S010010', Name: '' }] }],
  } as Partial<LoginResponse> as LoginResponse;
  session.companyResponseData = {};
});

const leave = 'PROCESSLEAVEFORM';
const form = { formType: leave, processId: 'p', workItemId: 'w' };
const route = (way: NoticeWay | undefined) =>
  typeof way === 'object' ? ('route' in way ? way.route : way.feature) : way;

test.each<[string, unknown, string | undefined]>([
  ['a punch reminder of the phone', { state: 'clock' }, 'ClockNew'],
  ['one for a feature that the person lacks', { state: 'exception' }, undefined],
  ['a punch reminder of the back end', { msg: { pushTypeCode: 'punchInNotice' } }, 'ClockNew'],
  ['one of a sister company', { msg: { pushTypeCode: 'punchInNotice', companyCode: 'south' } }, 'messages'],
  [
    'one that names this company',
    { msg: { pushTypeCode: 'punchInNotice', companyCode: 'NORTH' } },
    'ClockNew',
  ],
  [
    'one of a sister company that nobody has tapped',
    { state: 'active', msg: { pushTypeCode: 'punchInNotice', companyCode: 'south' } },
    undefined,
  ],
  ['a form to sign', { msg: { messageType: 3, ...form } }, 'FormDetailUi'],
  [
    'JSON within JSON',
    JSON.stringify({ msg: JSON.stringify({ messageType: '4', ...form }) }),
    'FormDetailUi',
  ],
  ['an answer without its form', { msg: { messageType: 4, formType: leave } }, 'messages'],
  ['an answer to another form', { msg: { messageType: 5, ...form, formType: 'Others' } }, 'messages'],
  ['a form that has no page', { msg: { messageType: 3, ...form, formType: 'Unheard' } }, undefined],
  ['a new schedule', { msg: { messageType: 10 } }, 'messages'],
  ['one that only a web page can show', { msg: { messageType: 27 } }, undefined],
  ['one that came while the app ran', { state: 'active', msg: { messageType: 10 } }, undefined],
  ['an older form', { msg: { type: '1', extra1: leave, extra2: 'p', extra3: 'w' } }, 'FormDetailUi'],
  ['a sister company’s', { msg: { type: 1, extra1: leave, extra2: 'p', companyCode: 'south' } }, 'messages'],
  ['an older message', { msg: { type: 4 } }, 'messages'],
  ['nonsense', '{', undefined],
  ['nothing', null, undefined],
])('%s', async (_, payload, expected) => {
  expect(route(await wayOfNotice(payload))).toBe(expected);
});

test('where the company has web pages, messages open there', async () => {
  session.companyResponseData = { standardConfig: { h5ApiAddress: { configValue: 'https://pages.test/' } } };
  const way = await wayOfNotice({ msg: { messageType: 27 } });
  expect(way).toMatchObject({
    route: 'BridgeWebView',
    params: { webUrl: expect.stringContaining('token=u1#/scheduling-view-manage') },
  });
});

test('only whoever has to answer a form gets the buttons for it', async () => {
  const bottomMenuVisible = async (msg: object) =>
    ((await wayOfNotice({ msg })) as { params: { bottomMenuVisible: boolean } }).params.bottomMenuVisible;
  expect(await bottomMenuVisible({ messageType: 3, ...form })).toBe(true);
  expect(await bottomMenuVisible({ messageType: 12, ...form })).toBe(false);
  expect(await bottomMenuVisible({ type: 1, extra1: leave, extra4: 'done' })).toBe(false);
});
