/*
 * Checks which version text the about screen shows for a release that the back end reports, with
 * the answer to `checkNewestVersion` replaced for each case.
 */
import { screen } from '@testing-library/react-native';
import { command, renderScreen, signIn, withBackEnd } from '@/testing';

withBackEnd();

test.each([
  ['27.0.0', 'New version 27.0.0'],
  ['26.6.3', 'Up to date'],
])(
  'about the release %s people read "%s", also while nobody is told of it unasked',
  async (version, text) => {
    await signIn();
    // `appVersionEnable` is false in both cases, so the differing texts can only come from the
    // version number.
    const data = { appVersionNum: version, appVersionEnable: false };
    await command('fault', {
      match: 'checkNewestVersion',
      kind: 'status',
      status: 200,
      text: JSON.stringify({ result: true, data }),
    });
    // Rendered last, because the screen asks for updates as soon as it mounts and the prepared
    // answer must be in place by then.
    await renderScreen('AboutUs');
    expect(await screen.findByText(text)).toBeTruthy();
  },
);
