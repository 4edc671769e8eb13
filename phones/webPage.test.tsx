/*
 * Checks that a call through the component's ref runs a script in the page and resolves to whether
 * the page has the named function. The script passes through the library's own code to the mocked
 * native command, runs there against a fake window, and its answer comes back through the view's
 * onMessage.
 */
import { render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { WebPage } from '@/web/WebPage';
import type { WebPageHandle } from '@/web/WebPage.types';

/**
 * Jest moves the jest.mock calls to the top of the module, and their factories may use an outer
 * variable like this one only if its name starts with "mock".
 */
const mockRun = jest.fn();

// The library's own code hands the scripts on. Only the native view below it is a stand-in.
jest.mock('react-native-webview', () => jest.requireActual('react-native-webview'));
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({}));
jest.mock('react-native-webview/lib/RNCWebViewNativeComponent', () => ({
  __esModule: true,
  default: 'RNCWebView',
  Commands: { injectJavaScript: (_view: unknown, script: string) => mockRun(script) },
}));

test('the app calls a function of the page that is on show, and hears whether it has one', async () => {
  const { origin, href: uri } = new URL('https://own.example/a');
  const app = createRef<WebPageHandle>();
  render(<WebPage onMessage={jest.fn()} ref={app} source={{ uri }} title="Page" />, {
    createNodeMock: () => ({}),
  });
  const view = screen.UNSAFE_getByType('RNCWebView' as never);
  const userData = jest.fn();
  const ReactNativeWebView = {
    postMessage: (data: string) => view.props.onMessage({ nativeEvent: { url: uri, data } }),
  };
  mockRun.mockImplementation((script) =>
    new Function('window', 'location', script)({ ReactNativeWebView, zarnPage: { userData } }, { origin }),
  );
  expect(await app.current!.call('zarnPage.userData', { userinfo: 'Joy' })).toBe(true);
  expect(userData.mock.calls).toEqual([[{ userinfo: 'Joy' }]]);
  expect(await app.current!.call('zarnPage.backAction')).toBe(false);
});
