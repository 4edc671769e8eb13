import type { Page } from 'playwright-core';
import { sample, sampleFile } from '../sandbox/files/samples';
import { wordingIn } from './wording';

/** Adds sample pictures from the album to the attachment list on show. */
export async function attach(page: Page, names: string[] = [sample.note], language?: string): Promise<void> {
  await page
    .getByRole('button', { name: wordingIn(language).whole('Add attachment') })
    .last()
    .click();
  await chooseFromAlbum(page, names, language);
}

/** Answers the sheet that offers camera and album. */
export async function chooseFromAlbum(
  page: Page,
  names: string[] = [sample.note],
  language?: string,
): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: wordingIn(language).whole('Choose from album') }).click();
  await (await chooser).setFiles(
    names.map((name) => {
      const { mime, content } = sampleFile(name)!;
      return { name, mimeType: mime, buffer: content };
    }),
  );
}
