import { render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { WebPage } from './WebPage.tsx';

jest.mock('react-native-webview', () => ({ __esModule: true, default: 'WebView' }));
const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

test.each([
  ['a text', { html: '<p>Read</p>' }, 'https://law.example', false],
  ['a text', { html: '<p>Read</p>' }, 'about:blank', true],
  ['a page', { uri: 'https://demo.example' }, 'https://demo.example/next', true],
])('%s %j goes to %s inside the app: %s', (_, source, url, stays) => {
  opened.mockClear();
  render(<WebPage source={source} title="Page" />);
  const { onShouldStartLoadWithRequest: ask, javaScriptEnabled } = screen.UNSAFE_getByType(
    'WebView' as never,
  ).props;
  expect(ask?.({ url } as never) ?? true).toBe(stays);
  expect(opened).toHaveBeenCalledTimes(stays ? 0 : 1);
  expect(javaScriptEnabled).toBe('uri' in source);
});

test('a page is heard while it is the one that was opened, wherever it leads', () => {
  const heard = jest.fn();
  render(<WebPage onMessage={heard} source={{ uri: 'https://own.example/a' }} title="Page" />);
  const { onMessage } = screen.UNSAFE_getByType('WebView' as never).props;
  for (const url of [
    'https://own.example',
    'https://own.example/b?c',
    'https://own.example.evil/',
    'about:blank',
  ])
    onMessage({ nativeEvent: { url, data: url } });
  expect(heard.mock.calls.flat()).toEqual(['https://own.example', 'https://own.example/b?c']);
});

test.each([
  ['tel:123', false, true],
  ['bank://pay', true, true],
  ['bank://pay', false, false],
  ['intent://x#Intent;end', true, false],
])('%s, from a page that is trusted: %s, starts another app: %s', (url, isTrusted, starts) => {
  opened.mockClear();
  render(<WebPage source={{ uri: 'https://a.example' }} title="Page" trusts={() => isTrusted} />);
  expect(screen.UNSAFE_getByType('WebView' as never).props.onShouldStartLoadWithRequest({ url })).toBe(false);
  expect(opened).toHaveBeenCalledTimes(starts ? 1 : 0);
});
