/*
 * Mounts the map on a mocked web view, ends its page process and checks that the fresh page is
 * sent the chosen place instead of staying where it was opened.
 */
import { act, render, screen } from '@testing-library/react-native';
import { LocationMapView } from './LocationMapView';

jest.mock('react-native-webview', () => ({ __esModule: true, default: 'WebView' }));
// Names the file with its extension, so that the native frame itself is under test.
jest.mock('./MapFrame', () => jest.requireActual('./MapFrame.tsx'));

test('a map whose process the phone has ended comes back with the place that was chosen on it', () => {
  const run = jest.fn();
  const views = jest.fn(() => ({ injectJavaScript: run }));
  const map = (lng: number) => <LocationMapView onMove={() => {}} position={{ lng, lat: 31 }} />;
  const page = () => screen.UNSAFE_getByType('WebView' as never).props;
  const begin = () => act(() => page().onMessage({ nativeEvent: { data: 'ready' } }));
  const { rerender } = render(map(120), { createNodeMock: views });
  begin();
  rerender(map(121));
  const shown = run.mock.lastCall;
  // 121 in the map’s own system.
  expect(shown).toEqual([expect.stringContaining('120.98')]);
  run.mockClear();
  act(() => page().onRenderProcessGone());
  begin();
  // Two nodes were made, so the web view was mounted twice, and the second page got the last
  // position exactly once.
  expect([views.mock.calls.length, run.mock.calls]).toEqual([2, [shown]]);
});
