import { fireEvent, render, screen } from '@testing-library/react-native';
import { getConfig, LocalStore, setConfig } from '@/core/db';
import type { Navigation } from '@/core/routes';
import Guide from './Guide';

test('whoever used the phone before the guide is not signed in after it', () => {
  LocalStore.write((tx) => {
    tx.create('User', { name: 'ann', password: 'pw' });
    tx.create('CodeLogin', { name: 'ann', refreshtoken: 'by SMS' });
    tx.create('ADFSToken', { userName: 'ann', astoken: 'by single sign-on' });
  });
  setConfig('language', { value: '2' });
  const reset = jest.fn();
  const navigation = { reset, setOptions: () => {} } as unknown as Navigation;
  render(<Guide navigation={navigation} route={{ key: 'guide', name: 'Guide', params: undefined }} />);

  fireEvent.press(screen.getByRole('button', { name: 'Skip' }));
  expect(reset).toHaveBeenCalledWith({ index: 0, routes: [{ name: 'CompanyCode' }] });
  const left = (['User', 'CodeLogin', 'ADFSToken'] as const).flatMap((type) => LocalStore.all(type));
  expect([left, getConfig('language')?.value]).toEqual([[], '2']);
});
