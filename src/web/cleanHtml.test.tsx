import { render, screen } from '@testing-library/react-native';
import { vars } from '@/ui/theme';
import { cleanHtml, withoutMarkup } from './cleanHtml';
import { useMeasuringPage } from './useMeasuringPage';
import { page, WebPage as StandIn } from './WebPage.testing';
import { WebPage } from './WebPage.tsx';

jest.mock('react-native-webview', () => ({ __esModule: true, default: 'WebView' }));

/**
 * Every part that could run contains `go()`, so one pattern finds whatever survives. The rest is
 * formatting that has to come through.
 */
const sent = `<p style="color:red;line-height:2" onclick="go()">late\nshift</p><script>go()</script>
<img src="https://a.test/a.png" onerror="go()"><a href="https://a.test/b">b</a><a href="javascript:go()">x</a>
<table><tr bgcolor="#333"><td>dark</td></tr></table><ol start="3"><li>third</li></ol>
<p align="center">middle</p><h2 align="right">end</h2>
<iframe src="https://a.test/go()"></iframe><meta http-equiv="refresh" content="0;url=tel:go()">`;

function Measured({ text }: { text: string }) {
  return <StandIn {...useMeasuringPage(text).pageProps} source={{ uri: 'https://own.test' }} title="" />;
}

test('a text stands in the font of the app around it', async () => {
  expect(await shown('<p>Hi</p>')).toContain(`${vars.$text_fontFamily},`);
});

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
  expect(html).toContain('<p align="center">middle</p><h2 align="right">end</h2>');
  expect(html).not.toMatch(/go\(\)|<iframe|http-equiv="refresh"/);
  expect(await show('8 < 9, "it\'s" & so on')).toContain('8 < 9, "it\'s" & so on');
});

// A tag's name begins with a letter, so neither "< 3" nor "<5" opens one. Cleaning escapes them,
// while `withoutMarkup` gives back the plain characters.
test('a "<" that begins no tag stands for itself, with all that follows it', () => {
  const rule =
    'Stay < 3 days: no certificate. Stay > 3 days, or <5 with a cold: certificate from a hospital.';
  const escaped = rule.replaceAll('<', '&lt;').replaceAll('>', '&gt;');
  expect(cleanHtml(`<p>${rule}</p>`)).toBe(`<p>${escaped}</p>`);
  expect(withoutMarkup(`<p class="a">${rule}</p>`)).toBe(rule);
});

// Both begin like a tag, the first even like a real `hr`, but are addresses that the reader needs.
test.each(['Send it to HR <hr@example.com> today.', 'See <https://a.test/rules> first.'])(
  '%s keeps its address',
  (text) => {
    const escaped = text.replace('<', '&lt;').replace('>', '&gt;');
    expect([text, `<p>${text}</p>`].map(cleanHtml)).toEqual([escaped, `<p>${escaped}</p>`]);
    // A colon alone doesn't make an address: the empty `o:p` goes, and the end of the paragraph
    // becomes a line break.
    expect(withoutMarkup(`<p>Hi<o:p></o:p></p>${text}`)).toBe(`Hi\n${text}`);
  },
);

// A stray "<" must not hide the tag after it: in the first case it is escaped, and the script goes
// with its content. Character references count as well, since `&#115;` is an "s" and completes
// "javascript:", so the link loses its address. A script that came escaped stays escaped.
test.each([
  ['<<script>go()</script>', '&lt;'],
  ['a < b<script>if (1 < 2) go()</script>', 'a &lt; b'],
  ['<p>< script>go()</ script>', '<p>&lt; script&gt;go()'],
  ['<p>1 <\n<img/onerror=go() src=x>', '<p>1 &lt;\n'],
  ['<img < onerror=go()>', '<img>'],
  ['<a title="1 < 2" href="java&#115;cript:go()">x', '<a title="1 &lt; 2" href>x'],
  ['<p>< <!-- > --><iframe src=go() <', '<p>&lt; '],
  ['<p>&lt;script&gt;go()&#60;/script>', '<p>&lt;script&gt;go()&#60;/script&gt;'],
])('%s gives nothing that could run', (hostile, clean) => {
  expect(cleanHtml(hostile)).toBe(clean);
});
