/*
 * Follows attachments from the phone into the form and back, including the ways this can fail: an
 * image that is missing, an answer that gets lost, a download that breaks off. What the page shows
 * is checked by waiting for it. Where a form is changed, its file list is also read from the
 * sandbox, as the page alone couldn't tell one stored copy from two.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { sample } from '../sandbox/files/samples';
import { attach } from './attach';
import { flow } from './harness';

flow(
  'a form’s images are swiped through, and one that is gone says so',
  { as: 'employee' },
  async ({ page, open }) => {
    // Full addresses on the page's own host: the first names a sample, the second a file that
    // isn't there.
    const urlAtt = [sample.photo, 'gone.png'].map((id) => new URL(`/attachments/${id}`, page.url()).href);
    await open('ShowImageForFormDetail', { rowId: '0', urlAtt });
    await page.getByRole('img', { name: 'Image 1' }).first().waitFor({ state: 'attached' });
    // A swipe to the left by 310 pixels. The steps in between make it a drag; a single jump would
    // give the page no movement to follow.
    await page.mouse.move(350, 400);
    await page.mouse.down();
    await page.mouse.move(40, 400, { steps: 8 });
    await page.mouse.up();
    await page.getByText('2/2').waitFor();
    await page.getByText('This image could not be loaded.').waitFor();
  },
);

flow(
  'of two photos one is enlarged and deleted; the form takes the other',
  { as: 'employee' },
  async (app) => {
    const { page, open, shot, sandbox } = app;
    const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
    await open('LeaveApplyCloud');
    await attach(page, [sample.note, sample.receipt]);
    await button('Photo 2').waitFor();
    await button('Photo 1').click();
    await page.getByText('1/2').waitFor();
    await page.getByRole('progressbar').first().waitFor({ state: 'hidden' });
    await shot('enlarged');
    await button('Delete').click();
    await page.getByText('1/1').waitFor();
    await button('Back').click();
    // The remaining photo moves up: after deleting the first of two there is a "Photo 1" but no
    // "Photo 2".
    await button('Photo 2').waitFor({ state: 'detached' });
    await button('Submit').click();
    await page.getByText(/has been handed in/).waitFor();
    const forms = await sandbox<{ items: { files: string[] }[] }[]>('forms', {});
    // Relies on the sandbox listing the newest form last.
    assert.equal(forms.at(-1)?.items[0]?.files.length, 1);
  },
);

flow('a photo whose answer is lost with the network is in the form once', { as: 'employee' }, async (app) => {
  const { page, open, shot, sandbox, loseAnswer } = app;
  type Listed = { id: string; type: string; creator: string; items: { status: string; files: string[] }[] };
  // The form must still be open and belong to the employee, as a photo is going to be added to it.
  const waiting = ({ type, creator, items }: Listed) =>
    type === 'PROCESSLEAVEFORM' && creator === 'employee' && items[0]?.status === 'ACTIVE';
  const form = (await sandbox<Listed[]>('forms', {})).find(waiting)!;
  const before = form.items[0]!.files.length;
  await open('FormDetailUi', {
    data: { formType: form.type, formDetail: { ProcessId: form.id } },
    iscacelVisible: true,
  });
  // Set after the form is open and before the photo is added, so it is the upload that loses its
  // answer.
  await loseAnswer('SaveFormDetailAttachment');
  await attach(page, [sample.note]);
  // The form is read again, and lists the photo among its files.
  await page.waitForTimeout(6000);
  await shot('read again');
  // Once the photo counts among the form's files, its tile as a new photo has to go, or it would
  // show twice.
  await page.getByRole('button', { name: 'Photo 1', exact: true }).waitFor({ state: 'detached' });
  const after = (await sandbox<Listed[]>('forms', {})).find(({ id }) => id === form.id)!;
  // Exactly one more: a lost upload would leave `before`, and a second sending would make it
  // `before + 2`.
  assert.equal(after.items[0]!.files.length, before + 1);
});

flow('a form’s document says when it can’t be fetched, and then opens', { as: 'employee' }, async (app) => {
  const { page, open, shot, sandbox } = app;
  const forms = await sandbox<{ id: string; type: string; creator: string; items: { files: string[] }[] }[]>(
    'forms',
    {},
  );
  const { id, type } = forms.find(
    ({ type, creator, items }) =>
      type === 'PROCESSLEAVEFORM' && creator === 'employee' && items[0]?.files.includes(sample.pdf),
  )!;
  await open('FormDetailUi', { data: { formType: type, formDetail: { ProcessId: id } } });
  const tile = page.getByRole('button', { name: sample.pdf });
  // Breaks off the first request only, so the same tile works on the second press. The closing
  // star also covers an address with a query.
  await page.route(`**/${sample.pdf}*`, (route) => route.abort(), { times: 1 });
  await tile.click();
  const failure = page.getByText('The file could not be downloaded.', { exact: false });
  await failure.waitFor();
  await shot('not fetched');
  await failure.waitFor({ state: 'hidden' });

  // A browser without a viewer of its own saves the file.
  await page.evaluate("Object.defineProperty(navigator, 'pdfViewerEnabled', { value: false })");
  // Has to be waiting before the click, as the download may start at once.
  const saving = page.waitForEvent('download');
  await tile.click();
  const file = await saving;
  assert.equal(file.suggestedFilename(), sample.pdf);
  // latin1 turns every byte into one character, so binary parts do no harm, and the `s` flag lets
  // the pattern run across line breaks.
  assert.match(readFileSync(await file.path(), 'latin1'), /^%PDF.*Itinerary/s);
});
