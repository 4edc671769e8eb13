/*
 * Checks on narrow screens that German words are not torn apart and that texts are neither cut off
 * nor pushed over the edge. `brokenWords` measures the text where the browser has laid it out, so
 * a flow first waits for something on the page and then expects an empty list.
 */
import assert from 'node:assert/strict';
import { flow } from './harness';

/** Words that go on in the next line without a hyphen. */
function brokenWords(): string[] {
  // Runs inside the page: `evaluate` sends just the source of this function, so it can use nothing
  // else from this module.
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  const broken: string[] = [];
  while (texts.nextNode()) {
    const text = texts.currentNode as Text;
    // A soft hyphen is not a letter, so it splits a word into two pieces. A break between them is
    // allowed, and only one within a piece is reported.
    for (const { 0: word, index } of text.data.matchAll(/\p{L}+/gu)) {
      const range = document.createRange();
      // A hyphen that the browser has put before a letter counts as part of it.
      range.setStart(text, text.data[index - 1] === '\u00ad' ? index + 1 : index);
      range.setEnd(text, index + word.length);
      // Pieces of one line can differ by fractions of a pixel, hence the rounding. More than one
      // height means more than one line.
      const lines = [...range.getClientRects()].map(({ top }) => Math.round(top));
      if (new Set(lines).size > 1) broken.push(word);
    }
  }
  return broken;
}

flow('a narrow phone breaks no German word', { as: 'employee', language: 'de-DE' }, async (one) => {
  const { page, sandbox, open, shot } = one;
  await page.setViewportSize({ width: 360, height: 780 });

  await page.getByRole('tab', { name: /^Arbeit/ }).click();
  await page.getByText('Wählen', { exact: true }).click();
  await page.getByRole('button', { name: 'Abwesenheit hinzufügen' }).click();
  assert.deepEqual(await page.evaluate(brokenWords), []);
  await shot('favourites');

  await open('MyForms');
  await page.getByText('Abwesenheitsantrag').first().click();
  // The box is null for an element that is not visible, so the text must be on show by now.
  const copy = (await page.getByText('Kopieren').boundingBox())!;
  assert.deepEqual(await page.evaluate(brokenWords), []);
  // The card ends 16 points before the screen, and its content as many before the card.
  assert.ok(copy.x + copy.width <= 360 - 32);
  await shot('form');

  // Set before the punch page opens, which then has to offer work away from the premises.
  await sandbox('surroundings', { position: { longitude: 120.6, latitude: 31.2, address: 'Elsewhere' } });
  await open('ClockNew');
  await page.getByRole('button', { name: 'Außendienst' }).waitFor();
  assert.deepEqual(await page.evaluate(brokenWords), []);
  await shot('punch');

  await page.setViewportSize({ width: 320, height: 780 });
  await open('LocationClock');
  const hint = (await page.getByText('Es zählt die Zeit des Servers').boundingBox())!;
  assert.ok(hint.x >= 0 && hint.x + hint.width <= 320);
  await shot('older punch page');
});

flow(
  'a narrow phone shows the shifts of a store in full',
  { as: 'manager' },
  async ({ page, open, shot }) => {
    await page.setViewportSize({ width: 320, height: 780 });
    await open('StandardPreviewShoplists');
    await page.getByText('Riverside store').click();
    for (const text of ['Early shift', '06:30-14:30']) {
      const shown = page.getByText(text, { exact: true }).filter({ visible: true }).first();
      await shown.waitFor();
      // Text that is cut off is wider than its box. The text serves as the message, to tell which
      // of the two failed.
      assert.ok(await shown.evaluate((box) => box.scrollWidth <= box.clientWidth), text);
    }
    await shot('store');
  },
);
