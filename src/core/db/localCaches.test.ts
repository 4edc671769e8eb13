import { LocalStore } from '@/core/db';
import { type CompanyResponse, type LoginResponse, session } from '@/core/session';
import { files } from '@/host/files/index.testing';
import { phone } from '@/host/storage/index.testing';
import {
  checkShowNewConfigSame,
  downLoadHeadImage,
  downLoadStartImage,
  getHeadImageByUrl,
  getShowNewConfig,
  getStartImageByUrl,
  hasAcceptedFaceNotice,
  saveShowNewConfig,
  setFaceSettingPrivacy,
  writeToShowNewConfig,
} from './localCaches';

beforeEach(() => phone.reset());

function signIn(LoginName: string, HeadImgUrl?: string): void {
  const userInfo = { LoginName, HeadImgUrl };
  session.loginResponseData = { UserID: `id of ${LoginName}`, LoginName, userInfo } as LoginResponse;
}

const configuration = (showNewConfigVersion?: string, platform?: boolean): CompanyResponse => ({
  verNine: { showNewConfigVersion },
  standardConfig: { useMobilePlatform: platform === undefined ? undefined : { configEnable: platform } },
});

test('the kept configuration is the same while its version and the platform switch are', () => {
  const keep = (one: CompanyResponse) => writeToShowNewConfig('acme', one, JSON.stringify(one));
  expect(checkShowNewConfigSame('acme', configuration())).toBe(true);
  expect(checkShowNewConfigSame('acme', configuration('7'))).toBe(false);
  keep(configuration('7', true));
  for (const [version, platform, same] of [
    ['7', true, true],
    ['7', false, false],
    ['7', undefined, true],
    ['8', true, false],
  ] as const)
    expect([version, platform, checkShowNewConfigSame('acme', configuration(version, platform))]).toEqual([
      version,
      platform,
      same,
    ]);
  // Without a version the stamp stays.
  keep(configuration(undefined, false));
  expect(checkShowNewConfigSame('acme', configuration('7', false))).toBe(true);
});

test('a list of modules and the consent to face pictures belong to the person who is signed in', () => {
  signIn('ann');
  saveShowNewConfig('acme', undefined, '["salary"]');
  setFaceSettingPrivacy(true);
  signIn('bo');
  expect(getShowNewConfig('acme')).toBeUndefined();
  expect(hasAcceptedFaceNotice()).toBe(false);
  signIn('ann');
  expect(getShowNewConfig('acme')?.moduleData).toBe('["salary"]');
  expect(hasAcceptedFaceNotice()).toBe(true);
});

test('images are kept by name, fetched again when the phone has emptied its cache, and replaced only by a whole one', async () => {
  signIn('ann', 'https://files/ann.png?token=1');
  await downLoadHeadImage();
  await downLoadHeadImage();
  expect(files.images.size).toBe(1);
  expect(LocalStore.first('HeadImg')?.localurl).not.toContain('/');
  expect(getHeadImageByUrl('https://files/ann.png?token=2')).toMatch(/^file:/);
  files.images.clear();
  expect(getHeadImageByUrl('https://files/ann.png')).toBe('');
  await downLoadHeadImage();
  expect(getHeadImageByUrl('https://files/ann.png')).toMatch(/^file:/);

  expect(getStartImageByUrl('https://files/start.png', 'acme')).toBe('https://files/start.png');
  expect(getStartImageByUrl('https://files/start.png', '')).toBe('');
  await downLoadStartImage('https://files/start.png', 'acme');
  const kept = getStartImageByUrl('https://files/start2.png', 'acme');
  expect(kept).toMatch(/^file:/);
  files.offline = true;
  await downLoadStartImage('https://files/start2.png', 'acme');
  expect(getStartImageByUrl('https://files/start2.png', 'acme')).toBe(kept);
  files.offline = false;
});
