/*
 * Opens screens that handle going back themselves, once with a press on the arrow and once with
 * the back key, and compares where each press leads. The outcome is the list of open routes
 * together with the number of callback calls.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { hold } from '@/core/held';
import type { RouteName, RouteParams } from '@/core/routes';
import { renderScreen, signIn, withBackEnd } from '@/testing';
import { container } from './stack';

withBackEnd();

const callback = jest.fn();
const account = { userName: 'employee', phoneNumber: '13800000001', areaCode: '+86' };
const cases: { [K in RouteName]?: RouteParams[K] } = {
  ADFSLogin: { isComing: 'adfsLogin', weburl: 'https://sign.on/' },
  CorvantaLogin: { callback },
  MyForms: { shouldBackHome: true },
  NewPWD: { ...account, code: hold('1234'), callback },
  VerifyPhone: account,
};

test.each(Object.entries(cases))('%s: the back key leads where the arrow does', async (name, params) => {
  await signIn();
  const ends: unknown[] = [];
  for (const isKey of [false, true]) {
    const app = await renderScreen(name as RouteName, params as never, { stubs: 'others' });
    // An iPhone's swipe would only close the page.
    expect(container.getCurrentOptions()).toMatchObject({ gestureEnabled: false });
    if (isKey) await app.pressBack();
    else fireEvent.press(await screen.findByLabelText('Back'));
    // The count is read before the mock is cleared, so each round counts its own calls.
    ends.push([app.routes(), callback.mock.calls.length]);
    callback.mockClear();
  }
  expect(ends[1]).toEqual(ends[0]);
  // Two presses that only closed the page would be equal too, so that outcome is ruled out.
  expect(ends[0]).not.toEqual([['Opener'], 0]);
});
