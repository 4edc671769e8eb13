/*
 * Runs the home services against a back end that the tests steer by commands: which scenario it
 * plays and which requests fail or come late. A typical case signs in, asks for the modules, then
 * reads the outcome through getFeatures, getBadge or the number last sent to the work tab.
 * forgetRun followed by another signIn plays a new start, so whatever is there before an answer
 * was kept from the last one. The sums of getRealBadge are checked on plain data instead. The
 * tab's number lives outside the cases and is shared by them.
 */
import { waitFor } from '@testing-library/react-native';
import { AppConfig } from '@/core/config';
import { emit, on } from '@/core/events';
import { NavigationState } from '@/core/navigation';
import { session } from '@/core/session';
import { network } from '@/host/http/index.testing';
import { command, forgetRun, quiet, requests, signIn, withBackEnd } from '@/testing/backEnd';
import { isShow, showNull } from '@/ui/overlays/message';
import { getBadge, getRealBadge, refreshBadges, watchBadges } from './badges';
import { saveModuleClickInfoToDataAnalysis } from './clicks';
import { getFeatures } from './features';
import { HomeModulesService } from './modules';
import { loadTenants, maySwitchTenant } from './tenants';

withBackEnd();

/**
 * Flattens the groups to the Ids in their order, so toEqual also notices a changed order. No
 * features at all give an empty list, which is why the cases that expect none ask getFeatures
 * itself.
 */
const codes = () => getFeatures()?.flatMap(({ features }) => features.map(({ Id }) => Id)) ?? [];

/** What the work tab's badge shows. */
let total: number | undefined;
// Registered once for the whole file: total keeps its number from one case to the next until
// something is emitted again.
on('BADGE_TAB_NINE', (count) => {
  total = count;
});
beforeAll(() => watchBadges(() => {}));

describe('features', () => {
  test('are those of the last time until the back end has answered, also while it fails', async () => {
    await signIn('manager');
    expect(getFeatures()).toBeUndefined();
    await HomeModulesService.getModulesRequest();
    const before = codes();
    expect(before).toContain('S010140');

    forgetRun();
    await signIn('manager');
    // Nothing has been asked for since this start, so these codes can only be the kept ones.
    expect(codes()).toEqual(before);
    await command('fault', { match: 'moduleStandard', kind: 'status', status: 500 });
    // This resolves although the request fails, because there are features to fall back on. The
    // next case has none, and there the same failure rejects.
    await HomeModulesService.getModulesRequest();
    expect(codes()).toEqual(before);

    forgetRun();
    // Another person signs in on the same phone and must not be given the manager's features.
    await signIn();
    expect(getFeatures()).toBeUndefined();
  });

  test('that were never there and can’t be had leave the session whole: the person may still punch', async () => {
    await signIn('manager');
    // The token is noted before the failure, so that the comparison below shows that the session
    // was not cleared or replaced by it.
    const token = session.loginResponseData?.SessionId;
    await command('fault', { match: 'moduleStandard', kind: 'status', status: 500 });
    await expect(HomeModulesService.getModulesRequest()).rejects.toBeTruthy();
    expect([session.loginResponseData?.SessionId, getFeatures()]).toEqual([token, undefined]);
  });

  test('that arrive for somebody who has left are dropped', async () => {
    await signIn('manager');
    // Deliberately not awaited: the manager's answer has to arrive when the other person is
    // already signed in. Awaiting it only after that signIn makes sure that it was handled before
    // the check.
    const asking = HomeModulesService.getModulesRequest();
    forgetRun();
    await signIn();
    await asking;
    expect(getFeatures()).toBeUndefined();
  });

  test('of the mobile platform are there as well, and outlast its failures', async () => {
    await command('reset', { scenario: 'calm' });
    await signIn('manager', 'platform');
    await HomeModulesService.getModulesRequest();
    const before = codes();
    expect(before).toContain('S010010');
    await quiet();
    expect([getBadge('S010070'), total]).toEqual([4, 10]);

    forgetRun();
    await signIn('manager', 'platform');
    await command('fault', { match: 'gridModules', kind: 'status', status: 500 });
    await HomeModulesService.getModulesRequest();
    // With false the failure reaches the caller, whereas the plain call above hides it behind the
    // kept features. Either way the codes stay.
    await expect(HomeModulesService.getModulesRequest(false)).rejects.toBeTruthy();
    expect(codes()).toEqual(before);
  });
});

test('on the older back end nobody is led to punches by Wi-Fi alone', async () => {
  await signIn('manager');
  // Version and ways to punch are changed after signIn and before the modules are asked for, since
  // the list is expected to reflect them. S010010 drops out, while S010020 shows that the rest of
  // the list is still there.
  session.loginResponseData!.BackGroundVersion = 'N1';
  session.companyResponseData!.attendance = ['APP_Wifi'];
  await HomeModulesService.getModulesRequest();
  expect([codes().includes('S010010'), codes().includes('S010020')]).toEqual([false, true]);
});

test('a visit to a feature counts once, until the person has been elsewhere', async () => {
  await signIn('manager');
  await HomeModulesService.getModulesRequest();
  // Five routes make two clicks: the second MySchedule directly follows the first and doesn't
  // count, the one after Tab does. Tab and Setting send none of their own.
  for (const route of ['MySchedule', 'MySchedule', 'Tab', 'MySchedule', 'Setting']) {
    saveModuleClickInfoToDataAnalysis(route);
  }
  await quiet();
  const click = { moduleId: 'S010020', moduleName: 'My schedule', loginName: 'manager' };
  expect((await requests('moduleclicklog')).map(({ body }) => body)).toEqual([
    expect.objectContaining(click),
    expect.objectContaining(click),
  ]);
});

describe('badges', () => {
  test.each([
    ['busy', [150, 12, 3], 166],
    ['badbadges', [7, 0, 0], 8],
    ['empty', [0, 0, 0], 0],
  ])('of a day that is %s', async (scenario, shown, sum) => {
    // The sum is more than the three badges shown: in the busy scenario 150 + 12 + 3 is 165, and
    // the tab shows 166, so one more comes from a feature that isn't listed here.
    await command('reset', { scenario });
    await signIn('manager');
    await HomeModulesService.getModulesRequest();
    await quiet();
    expect(['S010070', 'S010060', 'S010080'].map(getBadge)).toEqual(shown);
    expect(total).toBe(sum);
  });

  test('are there again at the next start before the back end has answered', async () => {
    await command('reset', { scenario: 'calm' });
    await signIn('manager');
    await HomeModulesService.getModulesRequest();
    await quiet();
    forgetRun();
    await signIn('manager');
    await command('fault', { match: 'NotificationQty', kind: 'slow', ms: 1000 });
    // Emptied so that the 10 below must have been emitted after this start and isn't left over
    // from the first run.
    total = undefined;
    const asking = HomeModulesService.getModulesRequest();
    // Checked before the request is awaited, while the counts are held back for a second: both
    // numbers must come from what was kept.
    expect([getBadge('S010070'), total]).toEqual([4, 10]);
    await asking;
  });

  test('lose the number of a right that was withdrawn', async () => {
    await command('reset', { scenario: 'busy' });
    await signIn('manager');
    await HomeModulesService.getModulesRequest();
    await quiet();
    await command('reset', { scenario: 'revoked' });
    await HomeModulesService.getModulesRequest(false);
    await quiet();
    // The tab loses exactly the 150 of the withdrawn S010070: 166 - 150 = 16.
    expect([codes().includes('S010070'), total]).toEqual([false, 16]);
  });

  test('stay as they were in another language, and when the counts can’t be had; the newest answer counts', async () => {
    await command('reset', { scenario: 'calm' });
    await signIn('manager');
    await HomeModulesService.getModulesRequest();
    await quiet();
    const { appLanguage } = AppConfig;
    AppConfig.appLanguage = 'ZH-CN';
    expect(getBadge('S010070')).toBe(4);
    AppConfig.appLanguage = appLanguage;
    // Three failures, one for each round of the loop below.
    await command('fault', { match: 'getSystemNotificationQtyNew', kind: 'status', status: 500, times: 3 });
    showNull();
    const at = (...names: string[]) =>
      NavigationState.setState({
        index: names.length - 1,
        routes: names.map((routeName) => ({ routeName, key: routeName })),
      });
    // The failure is only told when the function tab is selected and no other screen lies on top
    // of it. That round stands last because showNull is called just once, before the loop. The
    // numbers stay 4 and 10 in every round.
    for (const [tab, stack, isTold] of [
      ['homeTab', ['Tab'], false],
      ['functionTab', ['Tab', 'ApproveUi'], false],
      ['functionTab', ['Tab'], true],
    ] as const) {
      session.selectedTab = tab;
      at(...stack);
      await refreshBadges();
      expect([getBadge('S010070'), total, isShow()]).toEqual([4, 10, isTold]);
    }

    await command('fault', { match: 'getSystemNotificationQtyNew', kind: 'late', ms: 200, times: 1 });
    const asked = () =>
      network.sent.filter((request) => request.includes('getSystemNotificationQtyNew')).length;
    const before = asked();
    const late = refreshBadges();
    // The late request must have left before the scenario changes, otherwise there would be no
    // older answer for the newer one to compete with.
    await waitFor(() => expect(asked()).toBe(before + 1));
    await command('reset', { scenario: 'busy' });
    emit('REFRESH_CORNER_EVENT', true);
    await late;
    await quiet();
    // Exactly two requests went out, and the tab shows the 166 of the busy scenario, not the 10
    // from before.
    expect([asked(), total]).toEqual([before + 2, 166]);
  });

  // A count only adds up when its feature is in the groups: with S010490 alone, coreHrQty gives 2
  // and the 5 of needToSignQty is ignored. A missing count is 0, the text '3' counts as 3, and -1
  // takes nothing away from the 150.
  test.each([
    [[{ groupId: 'salary', ModuleList: ['S010490'] }], { coreHrQty: 2, needToSignQty: 5 }, 2],
    [[{ groupId: 'salary', ModuleList: ['S010490'] }], {}, 0],
    [[{ groupId: 'tqv', ModuleList: ['TQV072'] }], { needToSignQtyHr: '3' }, 3],
    [
      [{ groupId: 'form', ModuleList: ['S010070', 'S010060'] }],
      { needToSignQty: 150, myformChgQty: -1 },
      150,
    ],
  ])('of %j with %j add up to %i', (groups, counts, sum) => {
    const modules = groups.map(({ groupId, ModuleList }) => ({
      groupId,
      ModuleList: ModuleList.map((Id) => ({ Id, Name: Id })),
    }));
    expect(getRealBadge(modules, counts)).toBe(sum);
  });
});

// On "platform" the switch is offered as soon as there are modules, since only asking tells more,
// and the list then turns out empty. On "north" the names, not the codes, are expected, so the
// lookup of names is covered too.
test.each([
  ['sandbox', false, []],
  ['platform', true, []],
  ['north', true, ['Larkspur North', 'Larkspur South']],
])('a person of "%s" may switch: %s, to %j', async (tenant, may, names) => {
  await signIn('manager', tenant);
  await HomeModulesService.getModulesRequest();
  expect(maySwitchTenant()).toBe(may);
  expect((await loadTenants()).map(({ name }) => name)).toEqual(names);
});
