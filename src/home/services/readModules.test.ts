/*
 * Feeds malformed replies to both readers and checks that bad rows vanish while the good ones
 * stay.
 */
import { readModuleGroups, readPlatformGroups } from './readModules';

test('codes are texts, and what has none is left out', () => {
  // The homeUrl {} is no text and becomes undefined, which toEqual treats like a missing key.
  const ModuleList = [{ Id: 7, Name: null, homeUrl: {} }, null, { Name: 'No code' }];
  expect(readModuleGroups([null, { groupId: 'tqv', ModuleList }])).toEqual([
    { groupId: 'tqv', ModuleList: [{ Id: '7', Name: '' }] },
  ]);
  expect(readPlatformGroups([{ groupList: [{ code: 7 }, 'x'] }, { groupList: '' }])).toEqual([
    { groupList: [{ code: '7' }] },
    { groupList: [] },
  ]);
});
