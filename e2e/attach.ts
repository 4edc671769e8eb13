import type { Page } from 'playwright-core';
import { sample, sampleFile } from '../sandbox/files/samples';

/** Adds sample pictures from the album to the attachment list on show. */
export async function attach(page: Page, names: string[] = [sample.note]): Promise<void> {
  await page.getByRole('button', { name: 'Add attachment' }).last().click();
  await chooseFromAlbum(page, names);
}

/** Answers the sheet that offers camera and album. */
export async function chooseFromAlbum(page: Page, names: string[] = [sample.note]): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Choose from album' }).click();
  await (await chooser).setFiles(
    names.map((name) => {
      const { mime, content } = sampleFile(name)!;
      return { name, mimeType: mime, buffer: content };
    }),
  );
}
