import { render, screen } from '@testing-library/react-native';
import { useMeasuringPage } from './useMeasuringPage';
import { page, WebPage as StandIn } from './WebPage.testing';
import { WebPage } from './WebPage.tsx';

jest.mock('react-native-webview', () => ({ __esModule: true, default: 'WebView' }));

const sent = `<p style="color:red;line-height:2" onclick="go()">late\nshift</p><script>go()</script>
<img src="https://a.test/a.png" onerror="go()"><a href="https://a.test/b">b</a><a href="javascript:go()">x</a>
<table><tr bgcolor="#333"><td>dark</td></tr></table><ol start="3"><li>third</li></ol>
<iframe src="https://a.test/go()"></iframe><meta http-equiv="refresh" content="0;url=tel:go()">`;

function Measured({ text }: { text: string }) {
  return <StandIn {...useMeasuringPage(text).pageProps} source={{ uri: 'https://own.test' }} title="" />;
}

/** What the back end's measuring page is told to show. */
async function laidOut(text: string) {
  page.calls = [];
  render(<Measured text={text} />);
  await page.props?.onLoadEnd?.();
  return String(page.calls[0]?.[1]);
}

/** What a page of the app's own shows. */
async function shown(text: string) {
  render(<WebPage source={{ html: text }} title="" />);
  return String(screen.UNSAFE_getByType('WebView' as never).props.source.html);
}

test.each([
  ['laid out by the back end', laidOut],
  ['shown by the app', shown],
])('a text %s keeps its formatting, pictures and links, and loses all that could run', async (_, show) => {
  const html = await show(sent);
  expect(html).toContain('<p style="color:red; line-height:2;">late\nshift</p>');
  expect(html).toContain('<img src="https://a.test/a.png">');
  expect(html).toContain('<a href="https://a.test/b">');
  expect(html).toContain('<tr bgcolor="#333">');
  expect(html).toContain('<ol start="3">');
  expect(html).not.toMatch(/go\(\)|<iframe|http-equiv="refresh"/);
  expect(await show('8 < 9, "it\'s" & so on')).toContain('8 < 9, "it\'s" & so on');
});
