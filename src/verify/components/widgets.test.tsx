/*
 * Exercises the widgets of the verification flow, mostly by rendering them and acting as a person
 * would: pressing, typing, putting the phone to sleep. Two small host components supply the state
 * that a hook or a controlled pair of fields needs. Timers and the clock are faked around each
 * test, so a countdown moves just when a test advances the time or sets the clock. Requests are
 * plain functions that resolve or throw, which lets a test choose between a refusal and a missing
 * answer.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { Text } from 'react-native';
import { RequestError } from '@/core/net/types';
import { phone } from '@/host/app/index.testing';
import { SmsCodeInput } from '@/ui/forms/verifyCode';
import { AppFrame } from '@/ui/layout/AppFrame';
import { CodeCheck } from './CodeCheck';
import { type GraphicCodeHandle, GraphicCodeInput } from './GraphicCodeInput';
import { NewPasswordFields } from './NewPasswordFields';
import { type PrivacyConsentHandle, PrivacyConsentModal } from './PrivacyConsentModal';
import { slideProgress } from './SlideVerifyBar';
import { useSentCode } from './useSentCode';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The act wrapper gets the state changes of the ticks drawn before the next expectation looks at
 * the screen.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

function Field({ send }: { send: () => Promise<unknown> }) {
  const { field } = useSentCode({ send });
  return <SmsCodeInput {...field} />;
}

describe('asking for a code', () => {
  // The async act waits until `send` has settled, so on return the countdown is running or the
  // failure has been handled.
  const sent = async (send = async () => {}) => {
    render(<Field send={send} />);
    await act(async () => fireEvent.press(screen.getByText('Get code')));
  };

  // The wait is 61 s and the label shows the seconds left, rounded up, less one. After 1 s there
  // are 60 left, shown as 59; after 60 s the label is at 0 and the button still disabled; at 61 s
  // the wait ends.
  test('the next one can be asked for after a minute', async () => {
    await sent();
    pass(1);
    expect(screen.getByText('Resend (59s)')).toBeTruthy();
    pass(59);
    expect(screen.getByRole('button')).toBeDisabled();
    pass(1);
    expect(screen.getByRole('button')).toBeEnabled();
    expect(screen.getByText('Resend')).toBeTruthy();
  });

  test('time in the background counts, though timers stand still there', async () => {
    await sent();
    pass(10);
    // Moving the clock fires no timer, so the wake-up has to bring the label up to date: 61 - 10 -
    // 45 leaves 6 s, shown as 5.
    jest.setSystemTime(Date.now() + 45_000);
    act(() => phone.wake(45));
    expect(screen.getByText('Resend (5s)')).toBeTruthy();
    jest.setSystemTime(Date.now() + 3_600_000);
    act(() => phone.wake(3600));
    expect(screen.getByText('Resend')).toBeTruthy();
  });

  // With the clock an hour back, the rest is far above 61 s. The next tick therefore sets a new
  // deadline 61 s ahead, which the second `pass` uses up exactly.
  test('nobody waits an hour because the clock was set back', async () => {
    await sent();
    jest.setSystemTime(Date.now() - 3_600_000);
    pass(1);
    pass(61);
    expect(screen.getByText('Resend')).toBeTruthy();
  });

  // A failed send never starts the countdown, so the button keeps its first title instead of
  // "Resend".
  test('after a failure it can be tried again at once', async () => {
    await sent(async () => {
      throw new RequestError({ text: 'no' });
    });
    expect(screen.getByText('Get code')).toBeEnabled();
  });

  test('the field takes digits only, and can be emptied', async () => {
    render(<Field send={async () => {}} />);
    const field = screen.getByLabelText('Enter the code');
    // The cases run on one field, each building on the last: "12a" is refused whole and leaves
    // "12", blanks are dropped from "123 456", and the empty text passes although it holds no
    // digit.
    for (const [typed, shown] of [
      ['12', '12'],
      ['12a', '12'],
      ['123 456', '123456'],
      ['', ''],
    ]) {
      fireEvent.changeText(field, typed);
      expect(field.props.value).toBe(shown);
    }
  });
});

test('after three wrong codes a picture has to be read as well; other failures are not counted', async () => {
  const check = jest.fn(async () => {
    throw new RequestError({ text: 'no', refused: true });
  });
  const proof = { label: '', account: '138', problem: () => undefined, send: async () => {}, check };
  const passed = jest.fn();
  render(
    <AppFrame>
      <CodeCheck onBack={() => {}} onPassed={passed} proof={proof} sendsAtOnce title="" />
    </AppFrame>,
  );
  await act(async () => {});
  expect(screen.getByText('Resend (60s)')).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText('Enter the code'), '123456');
  const tryIt = () => act(async () => fireEvent.press(screen.getByText('Next')));
  // This answer is used up first and isn't a refusal. The loop's three tries thus count as two
  // wrong codes, and the fourth try brings the third refusal and the picture.
  check.mockRejectedValueOnce(new RequestError({ text: 'no answer' }));
  for (let i = 0; i < 3; i++) await tryIt();
  expect(screen.queryByLabelText('Text in the picture')).toBeNull();
  await tryIt();
  expect(screen.getByLabelText('Text in the picture')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Next' })).toBeDisabled();
  // The keyboard's own submit key goes round the disabled button, so it must be held back as well:
  // the number of checks stays at 4.
  await act(async () => fireEvent(screen.getByLabelText('Enter the code'), 'submitEditing'));
  expect(check).toHaveBeenCalledTimes(4);
  expect(passed).not.toHaveBeenCalled();
});

test('the code of the picture is read in either case, and a new picture undoes it', () => {
  const verdict = jest.fn();
  const input = createRef<GraphicCodeHandle>();
  render(<GraphicCodeInput isVerifySuccess={verdict} ref={input} />);
  const code = () =>
    screen
      .UNSAFE_getAllByType('RNSVGTSpan' as never)
      .map(({ props }) => (props as { content: string }).content)
      .join('');
  const read = code();
  // Swaps the case of each letter and leaves digits as they are. The U+2006 blanks joined in below
  // must be ignored too.
  const swapped = read.replace(/./g, (one) =>
    one === one.toLowerCase() ? one.toUpperCase() : one.toLowerCase(),
  );
  fireEvent.changeText(screen.getByLabelText('Text in the picture'), [...swapped].join('\u2006'));
  expect(verdict).toHaveBeenLastCalledWith(true);
  // Drawing the component again with the same props must keep the picture, or the text already
  // typed would stop matching.
  screen.rerender(<GraphicCodeInput isVerifySuccess={verdict} ref={input} />);
  expect(code()).toBe(read);
  act(() => input.current?.onPress());
  expect(code()).not.toBe(read);
  expect(verdict).toHaveBeenLastCalledWith(false);

  // A correct reading is the last verdict before the unmount, so the fresh component has to report
  // false by itself.
  fireEvent.changeText(screen.getByLabelText('Text in the picture'), code());
  screen.unmount();
  render(<GraphicCodeInput isVerifySuccess={verdict} />);
  expect(verdict).toHaveBeenLastCalledWith(false);
});

// The expected values imply a travel of about 300 on a bar 335 wide: 150 gives 0.5, and 30 back
// from the end gives 0.9. Progress stays between 0 and 1, and right to left turns the sign of the
// movement round.
test.each([
  ['half way', 0, 150, false, 0.5],
  ['past the end', 0, 500, false, 1],
  ['back from the end', 1, -30, false, 0.9],
  ['the wrong way', 0, -50, false, 0],
  ['right to left', 0, -300, true, 1],
])('a slide %s', (_, from, dx, isRTL, progress) => {
  expect(slideProgress(from, dx, 335, isRTL)).toBeCloseTo(progress);
});

test('only an agreement goes on, with what the login needs', () => {
  const agreed = jest.fn();
  const dialog = createRef<PrivacyConsentHandle<object>>();
  render(
    <>
      <Text>login</Text>
      <PrivacyConsentModal
        onPressAgree={agreed}
        onPressServiceAgreement={() => {}}
        onPressWebPrivacyAct={() => {}}
        ref={dialog}
      />
    </>,
  );
  act(() => dialog.current?.open('otherLogin', { weburl: 'x' }));
  fireEvent.press(screen.getByText('Not now'));
  expect(agreed).not.toHaveBeenCalled();
  // Opened without parameters on purpose: the `weburl` of the dismissed request must not turn up
  // in this agreement, hence the empty object.
  act(() => dialog.current?.open('firstLogin'));
  fireEvent.press(screen.getByText('Agree and continue'));
  expect(agreed.mock.calls).toEqual([['firstLogin', {}]]);
});

function NewPassword() {
  const [value, setValue] = useState({ newPassword: '', repeated: '' });
  return <NewPasswordFields onChange={setValue} value={value} />;
}

test('a password manager may fill in a new password and its repetition at once', () => {
  render(<NewPassword />);
  const fields = ['Enter a new password', 'Enter it again'].map((label) => screen.getByLabelText(label));
  // Both changes fall into one act, before a new render. A second change built from the values
  // last drawn would put the first field back to empty.
  act(() => {
    for (const field of fields) fireEvent.changeText(field, 'Marigold7');
  });
  expect(fields.map(({ props }) => props.value)).toEqual(['Marigold7', 'Marigold7']);
  // One eye looks at both.
  fireEvent.press(screen.getByRole('switch'));
  expect(fields.map(({ props }) => props.secureTextEntry)).toEqual([false, false]);
});
