/*
 * Runs the feedback screens against a test back end and compares what arrives there with what was
 * entered. Most tests render a screen, act as a person would and then read the received feedback
 * or the open routes; two call the body builders directly. The helpers at the top find their
 * elements by English texts, so they depend on that language.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { emit } from '@/core/events';
import { session } from '@/core/session';
import { dataOf } from '@/host/images/index.testing';
import { command, quiet, renderScreen, settle, signIn, withBackEnd } from '@/testing';
import { startBackground } from '../background';
import { complaintBody, feedbackBody } from './feedback';

withBackEnd();
beforeEach(() => signIn().then(quiet));

const sent = () => command<Record<string, unknown>[]>('feedback');
const submitButton = () => screen.getByRole('button', { name: 'Submit' });
/**
 * One pattern covers the text areas of all three forms, whose labels begin differently.
 */
const type = (text: string) => fireEvent.changeText(screen.getByLabelText(/^(Tell us|Write your)/), text);

/**
 * The press returns before the request is done, so the tests wait before they look at the result.
 */
async function submit() {
  fireEvent.press(submitButton());
  await settle();
}

test('needs a type and ten characters; a failure keeps all, and the screenshot goes along', async () => {
  const app = await renderScreen('FeedNewback', { imageData: { filePath: 'file:///shot' } });
  type('Slow list 🐌');
  // The text is long enough here; what is missing is the type.
  expect(submitButton()).toBeDisabled();
  fireEvent.press(screen.getByText('Idea'));
  type('123456789');
  expect(submitButton()).toBeDisabled();
  type('Slow list 🐌');
  // One step down from the preset 5 gives the 4 expected below, while the untouched recommendation
  // stays at 10.
  fireEvent(screen.getByLabelText('How satisfied are you?'), 'accessibilityAction', {
    nativeEvent: { actionName: 'decrement' },
  });

  // The fault strikes once, so the same form can be sent again without typing anything anew.
  await command('fault', { match: 'Jira', kind: 'refuse', text: 'JIRA-500', times: 1 });
  await submit();
  expect(screen.getByText(/could not be sent/)).toBeTruthy();
  await new Promise((later) => setTimeout(later, 1000));
  await submit();
  expect(await sent()).toMatchObject([
    {
      summary: 'Idea-推荐值10-满意度4',
      description: 'Slow list 🐌',
      nps: 10,
      rating: 4,
      phoneNum: '+8613800000001',
      files: [{}],
    },
  ]);
  expect(app.routes()).toEqual(['Opener', 'FeedbackSuccess']);
});

test('a screenshot that cannot be attached is not dropped silently', async () => {
  await renderScreen('FeedNewback', { imageData: { filePath: 'file:///broken' } });
  expect(await screen.findByText(/screenshot could not be attached/)).toBeTruthy();
});

test('the open form takes the next screenshots, as many as it may hold, and keeps what was typed', async () => {
  // The background listener is what opens the form for the first screenshot; later ones reach the
  // open form directly.
  const stop = startBackground();
  const send = (name: string) => act(async () => emit('goToFeedbacK', { filePath: `file:///${name}` }));
  const photos = () => screen.queryAllByRole('button', { name: /^Photo \d/ }).length;
  const app = await renderScreen('Setting');
  await send('first');
  await screen.findByRole('button', { name: 'Photo 1' });
  type('The list is slow');
  // Two may look alike, and a browser's have no other name.
  for (const name of ['second', 'second', 'fourth', 'fifth']) await send(name);
  // One picture opened the form and four followed, which makes five, and the form was not opened a
  // second time.
  expect([app.routes(), photos()]).toEqual([['Opener', 'Setting', 'FeedNewback'], 5]);
  expect(screen.queryByText(/no room/)).toBeNull();
  await send('sixth');
  expect(screen.getByText(/no room/)).toBeTruthy();
  expect([photos(), screen.getByDisplayValue('The list is slow')]).toEqual([5, expect.anything()]);
  // Otherwise these listeners would still answer events in the tests that follow.
  stop();
});

test('each file keeps its own type, and what the person lacks is left out', () => {
  // With EmpName empty the user name has to come from elsewhere, and an empty phone number must
  // not be sent as an empty field.
  Object.assign(session.loginResponseData!.userInfo!, { phoneNumber: '', EmpName: '' });
  const images = ['jpeg', 'png'].map((kind) => ({ path: '', mime: `image/${kind}`, data: dataOf(kind) }));
  const feedback = { type: 'Other', text: 'text', nps: 0, rating: 0, images };
  // A fixed time makes the file names predictable: each adds its place in the list, so two files
  // from the same moment differ.
  const body = feedbackBody(feedback, 1700000000000);
  expect(body).toMatchObject({
    nps: 0,
    userName: 'Joy Lin',
    fileList: [{ filename: '1700000000000.jpeg' }, { filename: '1700000000001.png' }],
  });
  expect(body).not.toHaveProperty('phoneNum');
  expect(feedbackBody({ ...feedback, images: [] })).not.toHaveProperty('fileList');
});

// The last character takes two UTF-16 units, which makes 101 in all. A cut after 100 would halve
// it, so it is dropped whole and 99 letters remain.
test('a complaint’s summary never ends in half a character', () => {
  expect(complaintBody(`${'a'.repeat(99)}𠮷`).summary).toBe(`投诉建议 - ${'a'.repeat(99)}`);
});

test('a complaint reaches the back end without scores or area code', async () => {
  const app = await renderScreen('Suggestions');
  type('Too loud');
  await submit();
  expect(await sent()).toMatchObject([
    { type: 'suggestion', description: 'Too loud', phoneNum: '13800000001' },
  ]);
  expect(app.routes()).toEqual(['Opener']);
});

test('the older page wants all three answers and sends the comment as written', async () => {
  await renderScreen('Feedback');
  type('Très bien, merci !');
  fireEvent.press(screen.getByRole('radio', { name: '1 / 5' }));
  // The recommendation is still missing, so this press only brings up the message.
  await submit();
  expect(screen.getByText(/Please choose a face/)).toBeTruthy();
  fireEvent.press(screen.getByRole('radio', { name: '10 / 10' }));
  await new Promise((later) => setTimeout(later, 1000));
  await submit();
  // This page's scores arrive as strings, whereas the newer form sends numbers.
  expect(await sent()).toMatchObject([{ description: 'Très bien, merci !', rating: '1', nps: '10' }]);
});
