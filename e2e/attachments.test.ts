import { sample } from '../sandbox/files/samples';
import { flow } from './harness';

flow(
  'a form’s images are swiped through, and one that is gone says so',
  { as: 'employee' },
  async ({ page, open }) => {
    const urlAtt = [sample.photo, 'gone.png'].map((id) => new URL(`/attachments/${id}`, page.url()).href);
    await open('ShowImageForFormDetail', { rowId: '0', urlAtt });
    await page.getByRole('img', { name: 'Image 1' }).first().waitFor({ state: 'attached' });
    await page.mouse.move(350, 400);
    await page.mouse.down();
    await page.mouse.move(40, 400, { steps: 8 });
    await page.mouse.up();
    await page.getByText('2/2').waitFor();
    await page.getByText('This image could not be loaded.').waitFor();
  },
);
