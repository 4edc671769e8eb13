import { createCipheriv } from 'node:crypto';
import { AppConfig } from '@/core/config';
import { phone } from '@/host/storage/index.testing';
import { getConfig, LocalStore, onStoreTrouble, StorageError, setConfig, writeCopy } from '.';

beforeEach(() => phone.reset());

const names = (rows: readonly { name: string }[]) => rows.map(({ name }) => name);

test('conditions find rows in the order in which they were created, also after a field that they use has changed', () => {
  LocalStore.write((tx) => {
    for (const [name, phoneNum, refreshtoken] of [
      ['Ann', '1', 'a'],
      ['Bo', '2', ''],
      ['Cy', '1', 'c'],
      ['Di', '3', 'd'],
    ] as const)
      tx.create('CodeLogin', { name, phoneNum, refreshtoken });
  });
  const find = (where: Parameters<typeof LocalStore.where<'CodeLogin'>>[1]) =>
    names(LocalStore.where('CodeLogin', where));

  expect(find({ phoneNum: '1' })).toEqual(['Ann', 'Cy']);
  expect(find({ phoneNum: ['3', '1'], refreshtoken: { not: 'c' } })).toEqual(['Ann', 'Di']);
  expect(find({ phoneNum: [] })).toEqual([]);
  // A missing id is nobody's, not everybody's.
  expect(find({ phoneNum: undefined })).toEqual([]);
  expect(find({ phoneNum: null as never })).toEqual([]);

  const before = LocalStore.where('CodeLogin', { refreshtoken: { not: '' } });
  LocalStore.write((tx) => {
    for (const row of LocalStore.where('CodeLogin', { refreshtoken: { not: '' } }))
      tx.update(row, { refreshtoken: '' });
    tx.update(LocalStore.first('CodeLogin', { name: 'Bo' })!, { phoneNum: '1' });
  });
  expect(names(before)).toEqual(['Ann', 'Cy', 'Di']);
  expect(find({ refreshtoken: { not: '' } })).toEqual([]);
  expect(find({ phoneNum: '1' })).toEqual(['Ann', 'Bo', 'Cy']);

  phone.restart();
  expect(find({ refreshtoken: '' })).toEqual(['Ann', 'Bo', 'Cy', 'Di']);
});

test('a write that throws at its end, or that the phone cannot keep, leaves everything as it was', () => {
  LocalStore.write((tx) => {
    tx.create('Company', { code: 'first' });
    tx.create('User', { name: 'ann', password: 'pw' });
  });
  const work = () =>
    LocalStore.write((tx) => {
      tx.upsert('Company', {}, { code: 'second' });
      tx.delete(LocalStore.all('User'));
      tx.create('User', { name: 'bo' });
      expect(names(LocalStore.all('User'))).toEqual(['bo']);
      if (!full) throw new Error('late');
    });
  const asBefore = () => {
    expect(LocalStore.first('Company')?.code).toBe('first');
    expect(LocalStore.all('User')).toEqual([expect.objectContaining({ name: 'ann', password: 'pw' })]);
    expect(LocalStore.where('User', { name: 'bo' })).toEqual([]);
  };
  const heard: string[] = [];
  const remove = onStoreTrouble((text) => heard.push(text));

  let full = false;
  expect(work).toThrow('late');
  asBefore();
  expect(heard).toEqual([]);

  full = true;
  phone.fail('full');
  expect(work).toThrow(StorageError);
  expect(heard).toEqual(['mobile.module.store.full']);
  asBefore();

  phone.fail();
  phone.restart();
  asBefore();
  remove();
});

test('what the app can do without fails with one word a minute, all else each time', () => {
  const heard = jest.fn();
  const remove = onStoreTrouble(heard);
  const start = performance.now() + 60_000;
  const ticks = jest.spyOn(performance, 'now').mockReturnValue(start);
  phone.fail('full');
  const copy = () =>
    writeCopy((tx) => {
      writeCopy(() => setConfig('iconCode', { value: '1' }));
      tx.create('HeadImg', { url: 'a' });
    });
  expect([copy(), copy()]).toEqual([false, false]);
  expect(heard).toHaveBeenCalledTimes(1);
  expect(() => setConfig('iconCode', { value: '1' })).toThrow(StorageError);
  expect(heard).toHaveBeenCalledTimes(2);
  ticks.mockReturnValue(start + 60_000);
  copy();
  expect(heard).toHaveBeenCalledTimes(3);
  ticks.mockRestore();
  remove();
});

test('a write inside a write is undone alone when its error is caught, and with the outer one otherwise', () => {
  LocalStore.write((tx) => {
    tx.create('ProjectCode', { code: 'kept' });
    const inner = () =>
      LocalStore.write((own) => {
        own.create('ProjectCode', { code: 'dropped' });
        throw new Error();
      });
    expect(inner).toThrow();
  });
  expect(() =>
    LocalStore.write(() => {
      setConfig('wifiGuide', { enable: true });
      throw new Error();
    }),
  ).toThrow();
  phone.restart();
  expect(LocalStore.all('ProjectCode').map(({ code }) => code)).toEqual(['kept']);
  expect(getConfig('wifiGuide')).toBeUndefined();
});

test('a damaged row is set aside and reported; the others are read', () => {
  LocalStore.write((tx) => {
    for (const carddate of ['2024-01-01', '2024-01-02', '2024-01-03']) tx.create('CardRecord', { carddate });
  });
  const rows = phone.disk.get('CardRecord')!;
  const [, second] = [...rows.keys()];
  rows.set(second!, '{"carddate":"2024-0');
  phone.restart();

  expect(LocalStore.all('CardRecord').map(({ carddate }) => carddate)).toEqual(['2024-01-01', '2024-01-03']);
  const heard: string[] = [];
  onStoreTrouble((text) => heard.push(text))();
  expect(heard).toEqual(['mobile.module.store.damaged']);
  expect([...phone.disk.get('damaged CardRecord')!.values()]).toEqual(['{"carddate":"2024-0']);
});

test('secrets are not readable on the disk and come back after a restart', () => {
  LocalStore.write((tx) => {
    tx.create('User', {
      name: 'ann',
      password: '密码"1"',
      refreshtoken: 'refresh-1',
      accessToken: 'access-1',
    });
    tx.create('CodeLogin', { refreshtoken: 'refresh-2' });
    tx.create('ADFSToken', { astoken: 'sso-1' });
  });
  setConfig('OKTAToken', { value: 'okta-1' });
  const disk = JSON.stringify([...phone.disk.values()].map((rows) => [...rows.values()]));
  expect(disk).toContain('ann');
  expect(disk).not.toMatch(/密码|refresh-|access-|sso-|okta-/);

  phone.restart();
  expect(LocalStore.first('User')).toMatchObject({ password: '密码"1"', refreshtoken: 'refresh-1' });
  expect(getConfig('OKTAToken')?.value).toBe('okta-1');
});

test('rows that are gone or were never stored cannot be changed by mistake', () => {
  LocalStore.write((tx) => tx.create('Company', { code: 'a' }));
  const row = LocalStore.first('Company')!;
  expect(() => LocalStore.write((tx) => tx.update({ ...row }, { code: 'b' }))).toThrow('Not a row');
  LocalStore.write((tx) => tx.delete(row));
  LocalStore.write((tx) => {
    tx.update(row, { code: 'b' });
    tx.delete(row);
  });
  expect(LocalStore.all('Company')).toEqual([]);
});

test('a password of an older release is read, and enciphered anew with the next change', () => {
  Object.assign(AppConfig, { desKey: 'abcdefgh', storePwdKey: 'OldMark' });
  // Triple DES with one key three times is DES.
  const cipher = createCipheriv('des-ede3', AppConfig.desKey.repeat(3), null);
  const old = `${cipher.update('sécret "1"', 'utf8', 'hex')}${cipher.final('hex')}OldMark`;
  phone.disk.set('User', new Map([[1, JSON.stringify({ name: 'ann', password: old })]]));
  expect(LocalStore.first('User')?.password).toBe('sécret "1"');

  LocalStore.write((tx) => tx.update(LocalStore.first('User')!, { phone: '1' }));
  expect(phone.disk.get('User')!.get(1)).not.toContain('OldMark');
  phone.restart();
  expect(LocalStore.first('User')?.password).toBe('sécret "1"');
});
