import { moduleRouteTable } from '@/core/modules';
import { NavigationService } from '@/core/navigation';
import { getFeatures } from '@/home/services/features';
import { HomeModulesService } from '@/home/services/modules';
import { openFeature } from '@/home/services/openFeature';
import { signIn, withBackEnd } from '@/testing';
import * as messages from '@/ui/overlays/message';
import { moduleGroups } from '../../sandbox/data/modules';
import { tenants } from '../../sandbox/data/tenants';
import { RootRouteTable } from './RootRouteTable';

withBackEnd();

const isUnknown = (route: string | undefined) => !route || !(route in RootRouteTable);

test('every module code names a registered route', () => {
  // That one is another app.
  expect(Object.values(moduleRouteTable).filter(isUnknown)).toEqual(['S010501']);
});

test('the app knows every module that the sandbox grants: one that it does not know has no tile', () => {
  const granted = moduleGroups.flatMap(({ modules }) => modules);
  expect(granted.filter(({ id, route }) => moduleRouteTable[id] !== route)).toEqual([]);
});

test.each(tenants.map(({ code }) => code))('every tile of %s leads somewhere', async (company) => {
  await signIn('manager', company);
  await HomeModulesService.getModulesRequest(false);
  const tiles = getFeatures()!.flatMap(({ features }) =>
    features.flatMap((one) => [one, ...(one.childForm ?? [])]),
  );
  // Guards against a nearly empty home page, for which the loop below would pass without checking
  // much.
  expect(tiles.length).toBeGreaterThan(5);

  const deadEnds: string[] = [];
  for (const tile of tiles) {
    // Whichever comes first settles the promise: a navigation with its route, or a message with
    // undefined, which counts as a dead end.
    const route = await new Promise<string | undefined>((resolve) => {
      NavigationService.setNavigation({ navigate: resolve, reset: () => {} });
      jest.spyOn(messages, 'showMessage').mockImplementation(() => resolve(undefined));
      openFeature(tile);
    });
    if (isUnknown(route)) deadEnds.push(tile.Name);
  }
  expect(deadEnds).toEqual([]);
});
