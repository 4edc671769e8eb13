/*
 * Runs the attachment code from picking through upload and submit to viewing and download. The
 * upload tests give `Attachments` hand-made uploads whose order, timing and failures they control,
 * or the ones from `uploads`. The rendered ones press the buttons while `images.next` or a mock of
 * `pickImages` decides what the picker gives. Helpers that need no screen, such as `readFiles` and
 * `fitToSize`, are checked against fixed results.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import * as net from '@/core/net/request';
import { documents } from '@/host/documents/index.testing';
import { safeFileName } from '@/host/documents/safeFileName';
import * as host from '@/host/images';
import { fitToSize } from '@/host/images/fitToSize';
import { dataOf, images, photo } from '@/host/images/index.testing';
import type { RawImage } from '@/host/images/types';
import { command, renderInApp, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { AttachmentList, AttachmentStrip, Attachments, readFiles, uploads } from '.';

withBackEnd();

const picked = (...names: string[]) => names.map((name) => ({ ...photo(name), data: dataOf(name) }));
/**
 * `findByRole` waits for the button, since a sheet may open only after the press before it.
 */
const press = async (name: string) => {
  const button = await screen.findByRole('button', { name });
  await act(async () => void fireEvent.press(button));
};
async function choose(next: typeof images.next) {
  images.next = next;
  await press('Add attachment');
  await press('Choose from album');
  await settle();
}

test('ids stay with their images, whatever order they come in and whatever is deleted meanwhile', async () => {
  const answers: (() => void)[] = [];
  const files = new Attachments({
    limit: 3,
    // `unshift` puts the newest first, so the uploads answer in the order c, b, a. The id is the
    // last letter of the path, which tells whose it is.
    upload: ({ path }) => new Promise<string>((resolve) => answers.unshift(() => resolve(path.slice(-1)))),
  });
  files.add(picked('a', 'b', 'c', 'd'));
  const ids = files.ids();
  // Removed while `ids()` waits. The id of 'a' then finds no item with its key, and the result is
  // read from the items that are left.
  files.remove(files.items[0]!.key);
  for (const answer of answers) answer();
  expect(await ids).toEqual(['b', 'c']);
});

test('a failed upload keeps the others, stops the submit, and goes up alone at the next try', async () => {
  await signIn();
  const files = new Attachments({ upload: uploads.api });
  await renderInApp(<AttachmentList attachments={files} />);
  await choose([photo('a')]);
  // Set once 'a' is up, so the three faults all meet 'b': as it is added, in the retry by `ids()`,
  // and at the press on its tile. The last `ids()` gets it through, which makes 1 + 3 + 1 = 5
  // requests.
  await command('fault', { match: 'SaveAttachment', kind: 'status', status: 500, times: 3 });
  await choose([photo('b')]);
  await act(() => expect(files.ids()).rejects.toMatchObject({ refused: true }));
  await press('Upload photo 2 again');
  await settle();
  expect(new Set(await files.ids()).size).toBe(2);
  expect(await requests('SaveAttachment')).toHaveLength(5);
});

test('a photo for many work items goes up a few times at once, and a try that fails keeps what has arrived', async () => {
  let [running, most, sent] = [0, 0, 0];
  const post = jest.spyOn(net, 'post').mockImplementation(async () => {
    const nth = ++sent;
    most = Math.max(most, ++running);
    await new Promise((done) => setTimeout(done));
    running -= 1;
    if (nth === 5) throw new Error('timed out');
    return nth;
  });
  const upload = uploads.perWorkItem(20);
  const [photoOfAll] = picked('a');
  await expect(upload(photoOfAll!, 0)).rejects.toThrow('timed out');
  expect([most, sent]).toEqual([3, 6]);
  // Six were sent and the fifth failed, so five results are kept. This try sends the 15 that are
  // left, and 6 + 15 = 21.
  expect(new Set(await upload(photoOfAll!, 0)).size).toBe(20);
  expect(sent).toBe(21);
  post.mockRestore();
});

test('photos that failed together on a weak line go up one after the other', async () => {
  let underWay = 0;
  const files = new Attachments({
    async upload({ path }) {
      underWay += 1;
      await new Promise((later) => setTimeout(later, 5));
      // Looked at halfway, when all that were added together have started: each of the three sees
      // 3 and fails. `ids()` then repeats them in turn, and each sees 1.
      const isAlone = underWay === 1;
      await new Promise((later) => setTimeout(later, 5));
      underWay -= 1;
      if (!isAlone) throw new Error('No time left');
      return path;
    },
  });
  const photos = picked('a', 'b', 'c');
  files.add(photos);
  expect(await files.ids()).toEqual(photos.map(({ path }) => path));
});

test('a submit waits a minute for a silent server; the next one has what arrived meanwhile, sent once', async () => {
  jest.useFakeTimers();
  const answers: (() => void)[] = [];
  const upload = jest.fn(({ path }) => new Promise<string>((done) => answers.push(() => done(path))));
  const files = new Attachments({ upload });
  const photos = picked('a', 'b');
  files.add(photos);
  const tell = jest.fn();
  files.ids().catch(tell);
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  expect(tell).toHaveBeenCalledWith(
    expect.objectContaining({ refused: true, text: expect.stringMatching(/still/) }),
  );
  answers[1]!();
  // 'b' has been answered, 'a' has not. The first `ids()` gave up, but its uploads went on, so
  // this one joins them and `upload` stays at two calls.
  const next = files.ids();
  answers[0]!();
  expect(await next).toEqual(photos.map(({ path }) => path));
  expect(upload).toHaveBeenCalledTimes(2);
});

// `ids()` hands on what was stored as an id without looking at it, so an answer that holds none
// has to become a rejection here.
test.each([{}, null, false, ''])('an upload that is answered with %j has failed', async (answer) => {
  jest.spyOn(net, 'post').mockResolvedValueOnce(answer);
  await expect(uploads.api(picked('a')[0]!, 0)).rejects.toThrow();
});

test.each([
  ['cloud', 'saveAttachment', { index: 0 }],
  ['gateway', 'upload-app', { index: 0, sessionId: expect.any(String) }],
  ['gatewayBare', 'upload-app', expect.not.objectContaining({ index: 0 })],
] as const)('held back until the submit, then sent by %s', async (way, path, body) => {
  await signIn();
  // With `uploadAt: 'submit'` adding sends nothing, and `ids()` starts the upload. The position
  // then goes as the number 0, where an upload at adding gets the string '0'.
  const files = new Attachments({ upload: uploads[way], uploadAt: 'submit' });
  files.add(picked('a'));
  expect(files.items[0]?.state).toBe('held');
  expect(await files.ids()).toEqual([expect.stringMatching(/\.jpg$/)]);
  expect(await requests(path)).toMatchObject([{ body }]);
});

// The last column counts the images after the pick, 'a' included. One GIF turns down the whole
// pick, so 1 is left; a broken photo is skipped alone and 'b' joins, which makes 2.
test.each([
  ['a GIF', [photo('b'), photo('c', 'image/gif')], /Only JPG and PNG/, 1],
  ['a broken photo', [photo('broken'), photo('b')], /could not be read/, 2],
  ['no access', 'refused' as const, /Photos are not allowed/, 1],
])('a pick with %s says so, and the others stay', async (_, next, text, count) => {
  const files = new Attachments();
  files.add(picked('a'));
  await renderInApp(<AttachmentList attachments={files} />);
  await choose(next);
  expect(screen.getByText(text)).toBeTruthy();
  expect(files.images).toHaveLength(count);
});

test.each([
  ['ios', 'Choose from album', false],
  ['ios', 'Take a photo', true],
  ['android', 'Choose from album', true],
] as const)('%s, "%s": whether a form can go out before the photo has come', async (os, source, isFree) => {
  jest.replaceProperty(Platform, 'OS', os);
  // Replaced as soon as the promise below is made, since its executor runs at once. Calling it
  // later plays the arrival of the photo.
  let arrive = (_: RawImage[]) => {};
  jest.spyOn(host, 'pickImages').mockReturnValue(
    new Promise((resolve) => {
      arrive = resolve;
    }),
  );
  const files = new Attachments();
  await renderInApp(<AttachmentList attachments={files} />);
  const mayGoOn = () => screen.queryByText('Attachment', { includeHiddenElements: false }) !== null;
  await press('Add attachment');
  await press(source);
  expect(mayGoOn()).toBe(isFree);
  await act(async () => arrive([photo('a')]));
  await settle();
  expect([files.images.length, mayGoOn()]).toEqual([1, true]);
  // Puts back `Platform.OS` as well as the picker.
  jest.restoreAllMocks();
});

test('nobody has to wait for a photo that doesn’t come', async () => {
  jest.spyOn(host, 'pickImages').mockReturnValue(new Promise(() => {}));
  const files = new Attachments();
  await renderInApp(<AttachmentList attachments={files} />);
  await press('Add attachment');
  await press('Choose from album');
  await screen.findByText(/iCloud/, undefined, { timeout: 5000 });
  await press('Cancel');
  jest.restoreAllMocks();
  await choose([photo('b')]);
  expect(files.images).toHaveLength(1);
});

// The columns are the number of images, the route's `rowID`, the position reported and the counter
// afterwards. Deleting the last of three leaves two, so position 2 comes down to 1, shown as 2/2.
// Deleting the only one leaves the screen.
test.each([
  [3, '1', 1, '2/2'],
  [3, 2, 2, '2/2'],
  [2, 0, 0, '1/1'],
  [2, 1, 1, '1/1'],
  [1, 0, 0, undefined],
])('of %i images, deleting the one at %p', async (count, rowID, position, counter) => {
  const deleteIndex = jest.fn();
  const attachParamsS = { attViewUriArr: ['a', 'b', 'c'].slice(0, count) };
  const app = await renderScreen('ShowImageForAttachmentDetail', { rowID, attachParamsS, deleteIndex });
  await press('Delete');
  expect(deleteIndex.mock.calls).toEqual([[position]]);
  if (counter) expect(screen.getByText(counter)).toBeTruthy();
  else expect(app.routes()).toEqual(['Opener']);
});

test('files are known by their last extension in any case, images first', () => {
  const files = [
    { fileName: 'scan.PDF', name: 'Scan', fileUrl: 'u' },
    null,
    { fileName: 'a.b.png', fileUrl: 'v' },
  ];
  expect(readFiles({ formDetail: { newPersonnelData: { files } } })).toEqual([
    { url: 'v', title: 'a.b.png', type: 'png' },
    { url: 'u', title: 'Scan', type: 'pdf' },
  ]);
});

test('a document opens in the viewer, or says why not', async () => {
  const url = 'https://files/1?sign=x';
  const files = readFiles({ AttachmentOtherTypeList: [{ url, title: 'Plan', type: 'DOCX' }] });
  await renderInApp(<AttachmentStrip files={files} />);
  await press('Plan');
  expect(documents.viewed).toEqual([{ url, name: 'Plan.docx', mime: 'application/msword' }]);
  documents.offline = true;
  await press('Plan');
  expect(await screen.findByText(/could not be downloaded/)).toBeTruthy();
});

test.each([
  ['../../SQLite/zarn.db', 'zarn.db'],
  ['..', 'file'],
  ['病假 证明?.pdf', '病假 证明_.pdf'],
])('a download named %p is stored as %p', (name, stored) => expect(safeFileName(name)).toBe(stored));

// With its longer side cut to 2048, the screenshot would be only about 111 wide. It gets 412x7632
// instead, about as many pixels as 1536x2048: 3.14 million.
test.each([
  ['a photo', 3000, 4000, '1536x2048'],
  ['a wide photo', 3840, 2160, '2048x1152'],
  ['a long screenshot', 1080, 20_000, '412x7632'],
])('%s keeps enough of its size to be read', async (_, width, height, path) => {
  const encode = async (...size: number[]) => ({ path: size.slice(0, 2).join('x'), data: 'x' });
  expect((await fitToSize({ width, height }, 800, encode)).path).toBe(path);
});

test('an image shrinks until it fits, in its proportions', async () => {
  const encode = async (width: number, height: number, quality: number) => ({
    path: `${width}x${height}`,
    data: 'x'.repeat(width * height * quality),
  });
  // The data grows with area and quality, so a smaller image is lighter. Both sides end at 0.4 of
  // their length; with a limit of 1 it gives up instead of shrinking on.
  const size = { width: 3000, height: 4000 };
  expect((await fitToSize(size, 800, encode)).path).toBe('1200x1600');
  await expect(fitToSize(size, 1, encode)).rejects.toThrow();
});
