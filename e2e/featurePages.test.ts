/*
 * Opens features that are web pages within a frame and checks what passes between them and the
 * app: who is signed in, the way back, files, messages and closing. Most go through the same steps
 * in one loop, each starting from the tabs and ending there.
 */
import assert from 'node:assert/strict';
import { chooseFromAlbum } from './attach';
import { flow } from './harness';

const frames = 'iframe:visible';

flow(
  'each web feature opens signed in and can be left again',
  { as: 'manager' },
  async ({ page, open, shot, routes }) => {
    // A frame locator looks for its frame anew at each use, so this one serves for each feature in
    // turn, as long as a single frame is visible.
    const inner = page.frameLocator(frames);
    const back = () => page.getByRole('button', { name: 'Back' }).last().click();
    const features: [string, object?][] = [
      ['BestSignOnLineNew'],
      ['EntryH5'],
      ['Dimission'],
      ['PersonnelFormH5'],
      ['PersonnelVerifyH5'],
      ['BIReport'],
      ['GeneralWebview'],
      ['PDPWebView', { componentId: 'S010420' }],
      ['SpmTargetSettingPage'],
    ];
    for (const [route, params] of features) {
      await open(route, params);
      await inner.getByText(/^Signed in as \w/).waitFor();
      if (/Best|BI|PDP/.test(route)) await shot(route);
      await inner.getByText('Details').click();
      await page.getByRole('button', { name: 'Close' }).waitFor();
      await inner.getByRole('heading', { name: 'Details' }).waitFor();
      // The first step back stays within the feature, from its details to its first page. Only the
      // second leaves it, and then the frame must be gone and nothing but the tabs left on the
      // stack.
      await back();
      await inner.getByRole('link', { name: 'Details' }).waitFor();
      await back();
      await page.locator(frames).waitFor({ state: 'detached' });
      assert.deepEqual(await routes(), ['Tab'], route);
    }

    await open('UpdateShift');
    await inner.getByText(/^Login of \w/).waitFor();
    // A message that the app can't understand must not keep it from handling the proper one that
    // follows.
    await inner.getByText('Send nonsense').click();
    await inner.getByText('Hand in', { exact: true }).click();
    await page.getByText('Your shift change was handed in.').waitFor();

    await open('SpmAttachmentPage');
    await inner.getByText('Attach a photo').click();
    await chooseFromAlbum(page);
    await inner.getByText(/^Attached: /).waitFor();
    // Within the same frame, a page of another site must not learn who is signed in.
    await inner.getByText('Another site').click();
    await inner.getByText('Nobody is signed in.').waitFor();
  },
);

flow(
  'the speech coach opens from the work tab and closes itself',
  { as: 'employee', company: 'platform' },
  async ({ page, shot }) => {
    await page.getByRole('tab', { name: /Work/ }).click();
    await page.getByText('Speech coach').last().click();
    const inner = page.frameLocator(frames);
    await inner.getByText('Signed in as vadizirid').waitFor();
    await inner.getByText('Speak').click();
    await shot('coach');
    // This button belongs to the page in the frame, so the app has to take the frame away at the
    // page's request.
    await inner.getByText('Close').click();
    await page.locator(frames).waitFor({ state: 'detached' });
  },
);
