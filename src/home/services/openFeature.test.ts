import { NavigationService } from '@/core/navigation';
import { type ModuleGroup, type PlatformModule, resetTenant, resetUser, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { getFeatures } from './features';
import { openFeature, platformWay } from './openFeature';

const opened: [string, object | undefined][] = [];

beforeEach(() => {
  resetUser();
  resetTenant();
  opened.length = 0;
  NavigationService.setNavigation({
    navigate: (route, params) => opened.push([route, params]),
    reset: () => {},
  });
  new CompanyHelper().setCompanyCode('demo');
  session.companyResponseData = {};
});

const modules = (groupId: string, ...codes: string[]): ModuleGroup => ({
  groupId,
  ModuleList: codes.map((Id) => ({ Id, Name: Id })),
});

function grant(...groups: ModuleGroup[]): void {
  session.loginResponseData = {
    SessionId: '',
    UserID: '',
    PersonID: '',
    LoginName: '',
    ModuleListMap: groups,
  };
}

const shown = () => getFeatures()?.map(({ key, features }) => [key, ...features.map(({ Name }) => Name)]);

test('features come in their groups, under names that people know', () => {
  const canteen = { Id: 'X1', Name: 'x', moduleName: '[{"name":"EN-US","value":"Canteen"}]' };
  grant(
    modules('attendance', 'S010010'),
    { groupId: 'form', ModuleList: [canteen, { Id: 'X2', Name: 'Parking' }] },
    modules('flexi'),
    modules('tenantswitch', 'S010507'),
  );
  expect(shown()).toEqual([
    ['attendance', 'Punch'],
    ['form', 'Canteen', 'Parking'],
  ]);
});

test('one customer’s forms open from a page of their own, however often the list is shown', () => {
  grant(modules('tqv', 'TQV010', 'TQV071', 'TQV050'));
  const own = [['tqv', 'Applications', 'My forms']];
  expect([shown(), shown()]).toEqual([own, own]);
  openFeature('vornelForm');
  const childForm = [
    { Id: 'TQV010', Name: 'Pregnancy notice', component: 'PregnancyApply' },
    { Id: 'TQV050', Name: 'Resignation', component: 'EmployeeResignCloud' },
  ];
  expect(opened).toEqual([
    ['VornelList', expect.objectContaining({ itemData: expect.objectContaining({ childForm }) })],
  ]);
});

test('another customer has a time card, once', () => {
  new CompanyHelper().setCompanyCode('lorvanetw');
  grant(modules('attendance', 'S010010'));
  expect(shown()).toEqual([['attendance', 'Punch', 'Time card']]);
  grant(modules('attendance', 'SSSSSSS'));
  expect(shown()).toEqual([['attendance', 'Time card']]);
});

test('a feature opens its newer screen', () => {
  grant(modules('form', 'S010060', 'S010070'));
  openFeature('S010070');
  openFeature('S010060');
  expect(opened.map(([route]) => route)).toEqual(['VerifyCloud', 'MyFormsCloud']);
});

test('a feature that the tenant runs as a web page opens that one', () => {
  session.companyResponseData = {
    standardConfig: {
      h5ApiAddress: { configValue: 'https://h5.example/' },
      myApproval: { configValue: '2' },
    },
  };
  grant(modules('form', 'S010070'));
  openFeature('S010070');
  const webUrl = expect.stringMatching(/^https:\/\/h5\.example\/\?.*#\/approval$/);
  expect(opened).toEqual([
    ['BridgeWebView', expect.objectContaining({ title: 'Approvals', webUrl, isRefreshBack: true })],
  ]);
});

const name = '[{"name":"EN-US","value":"Care"}]';
const at = 'https://care.example/a';

test.each<[Partial<PlatformModule>, unknown]>([
  [
    { authorizationType: '1', homeUrl: 'MySchedule' },
    { route: 'MySchedule', params: {} },
  ],
  [
    { authorizationType: '2' },
    { route: 'BridgeWebView', webUrl: /^https:\/\/care\.example\/a\?state=zarn&/ },
  ],
  [
    { authorizationType: '2', code: 'S010593' },
    { route: 'VavOzoAIWebView', webUrl: /a$/ },
  ],
  [{ authorizationType: '3' }, { route: 'PDPWebView', webUrl: /a$/ }],
  [{ authorizationType: '5' }, { route: 'BridgeWebView', webUrl: /a$/ }],
  [{ authorizationType: '6', homeUrl: 'other://app' }, { app: 'other://app' }],
  [{ authorizationType: '2', homeUrl: '' }, undefined],
  [{ authorizationType: '7' }, undefined],
])('on the mobile platform %j leads to %j', (module, way) => {
  const found = platformWay({ code: 'S1', name, homeUrl: at, ...module });
  if (way && typeof way === 'object' && 'webUrl' in way) {
    const { route, webUrl } = way as { route: string; webUrl: RegExp };
    const params = expect.objectContaining({ title: 'Care', webUrl: expect.stringMatching(webUrl) });
    expect(found).toEqual({ route, params });
  } else expect(found).toEqual(way);
});
