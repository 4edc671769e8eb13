/*
 * Checks when MultipleLogin opens a company's page: on a press after consent, and by itself after
 * a logout if the last page is still offered.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppConfig } from '@/core/config';
import type { RouteParams } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { type RenderedApp, renderScreen, withBackEnd } from '@/testing';
import { ADFSTokenStore } from '../../services/ssoStore';
import { getMultipleLoginType, loadTenant } from '../../services/tenant';

withBackEnd();

/**
 * Set by `open`, which each test has to await first.
 */
let app: RenderedApp;

async function open(params?: RouteParams['MultipleLogin'], lastPage?: string): Promise<void> {
  await loadTenant('signon');
  await getMultipleLoginType();
  if (lastPage) {
    ADFSTokenStore.setADFSLoginURL(new CompanyHelper().getCompanyCode(), AppConfig.baseSSOCenter + lastPage);
  }
  app = await renderScreen('MultipleLogin', params, { below: [], stubs: 'others' });
  // Lets the updates that are still pending after mounting settle before anything is checked.
  await act(async () => {});
}

test("a company's own page opens only after consent", async () => {
  await open();
  fireEvent.press(screen.getByText('Copperfield ID'));
  expect(app.routes()).toEqual(['MultipleLogin']);
  expect(screen.getByText(/Please agree/)).toBeTruthy();
  fireEvent.press(screen.getByRole('checkbox'));
  fireEvent.press(screen.getByText('Copperfield ID in the browser'));
  // The page travels in the params of Login, which would pass it on; the other screens are stubs
  // here, so the path ends there.
  expect(app.top().name).toBe('Login');
  expect(app.top().params).toEqual(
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
  // The first route is MultipleLogin itself, so what remains after `slice(1)` counts the pages
  // opened on top of it.
  expect(app.routes().slice(1)).toHaveLength(times);
});
