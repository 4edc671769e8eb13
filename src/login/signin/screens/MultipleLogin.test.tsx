import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppConfig } from '@/core/config';
import type { Navigation, RouteParams } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { withBackEnd } from '@/testing/backEnd';
import { AppFrame } from '@/ui/layout/AppFrame';
import { ADFSTokenStore } from '../../services/ssoStore';
import { getMultipleLoginType, loadTenant } from '../../services/tenant';
import MultipleLogin from './MultipleLogin';

withBackEnd();

const navigate = jest.fn();
const navigation = { navigate } as unknown as Navigation;

async function open(params?: RouteParams['MultipleLogin'], lastPage?: string): Promise<void> {
  navigate.mockClear();
  await loadTenant('signon');
  await getMultipleLoginType();
  if (lastPage) {
    ADFSTokenStore.setADFSLoginURL(new CompanyHelper().getCompanyCode(), AppConfig.baseSSOCenter + lastPage);
  }
  render(
    <AppFrame>
      <MultipleLogin navigation={navigation} route={{ key: 'a', name: 'MultipleLogin', params }} />
    </AppFrame>,
  );
  await act(async () => {});
}

test("a company's own page opens only after consent", async () => {
  await open();
  fireEvent.press(screen.getByText('Copperfield ID'));
  expect(navigate).not.toHaveBeenCalled();
  expect(screen.getByText(/Please agree/)).toBeTruthy();
  fireEvent.press(screen.getByRole('checkbox'));
  fireEvent.press(screen.getByText('Copperfield ID in the browser'));
  expect(navigate).toHaveBeenCalledWith(
    'Login',
    expect.objectContaining({
      weburl: `${AppConfig.baseSSOCenter}page?browser=1`,
      appExternalBrowser: true,
      viewForm: 'company',
    }),
  );
});

test.each([
  ['the page of that login', { isADFSLogout: true }, 'page', 1],
  ['not in the browser', { isADFSLogout: true }, 'page?browser=1', 0],
  ['not a page that is gone', { isADFSLogout: true }, 'old', 0],
  ['nothing after other logins', { isADFSLogout: false }, 'page', 0],
])('after a logout it opens %s by itself', async (_, params, lastPage, times) => {
  await open(params, lastPage);
  expect(navigate).toHaveBeenCalledTimes(times);
});
