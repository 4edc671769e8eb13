/*
 * Checks which quick taps a control must ignore because it has only just come under the finger,
 * and which it must still take. `tap` sends a press with a place, the time of the touch and the
 * time at which the phone handles it, while a mocked `performance.now` stands for the phone's
 * clock. Times within a test are milliseconds from its own start, which `begin` moves on before
 * each one. Most cases tap once, render something new and tap again, then count the calls of a
 * mock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { AppFrame } from '@/ui/layout/AppFrame';
import { FailedState } from '@/ui/layout/LoadState';
import { Notice } from '@/ui/layout/Notice';
import { Dialog } from '@/ui/overlays/Dialog';
import { WaitingOverlay } from '@/ui/overlays/WaitingOverlay';
import { hideLoading, showLoading } from '@/ui/overlays/waiting';
import { Wheel } from '@/ui/pickers/Wheel';
import { Button } from './Button';
import { StepSlider } from './StepSlider';
import { AppText } from './text';
import { Touchable } from './touchable';

interface Place {
  x?: number;
  y?: number;
}

/**
 * Grows from test to test and isn't set back, so taps remembered from an earlier test lie too far
 * in the past to matter.
 */
let start = 0;
const ticks = jest.spyOn(performance, 'now');
/**
 * The touches' clock and the phone's have different zero points, as they may on a device. In the
 * first test, 250 ms in, a touch is stamped 20,250 while `performance.now` gives 7,020,250, so
 * code that compared the two directly would fail here.
 */
const passTime = (until: number) => ticks.mockReturnValue(7e6 + start + until);
/** What is rendered next has been there for a second when the test's time begins. */
function begin() {
  start += 20_000;
  // One second before the test's zero, so what is rendered first is no newcomer when the first tap
  // arrives.
  passTime(-1000);
}
beforeEach(begin);

/** `at` counts from the test's start; `handled` is when a busy phone gets to it. */
function tap(text: string, at: number, { x = 100, y = 100 }: Place = {}, handled = at) {
  // The phone's clock shows when the tap is handled; when the finger came down is told by
  // `nativeEvent.timestamp` alone.
  passTime(handled);
  const nativeEvent = { pageX: x, pageY: y, timestamp: start + at };
  // Hidden elements are included, since some tests tap what a dialog has covered.
  const target = screen.getByText(text, { includeHiddenElements: true });
  fireEvent.press(target, { nativeEvent, timeStamp: 5e12 + start + handled });
}

const refuse = jest.fn();
afterEach(() => refuse.mockClear());

function Page({ link = false }) {
  const [isOpen, setOpen] = useState(false);
  const answer = link ? (
    <AppText onPress={refuse}>Refuse</AppText>
  ) : (
    <Button onPress={refuse} title="Refuse" />
  );
  // The `View` around the answer matters: without it React would keep the first button and change
  // its title, and nothing new would have come up.
  return isOpen ? <View>{answer}</View> : <Button onPress={() => setOpen(true)} title="Open" />;
}

describe('the second tap of a double tap does not press what the first one opened', () => {
  test.each([100, 250, 390])('%i ms later', (gap) => {
    for (const link of [false, true]) {
      render(<Page link={link} />);
      tap('Open', 0);
      // 8 to the right and 6 up: a second tap seldom lands on the very same point, and this still
      // has to count as the same place.
      tap('Refuse', gap, { x: 108, y: 94 });
      // Still refused, even at 590 ms for the longest gap; the tap half a second after it is the
      // first to count.
      tap('Refuse', gap + 200);
      expect(refuse).not.toHaveBeenCalled();
      tap('Refuse', gap + 700);
      expect(refuse).toHaveBeenCalledTimes(1);
      refuse.mockClear();
      screen.unmount();
      // Both kinds of answer run within one test, so the second needs a fresh start of its own.
      begin();
    }
  });

  test('on a phone that was busy with opening it', () => {
    render(<Page />);
    tap('Open', 0);
    // The finger came down at 200, though the phone got to it at 900. The earlier time decides, or
    // a slow phone would let the double tap through.
    tap('Refuse', 200, {}, 900);
    expect(refuse).not.toHaveBeenCalled();
  });
});

describe('what comes up late', () => {
  const choose = jest.fn();
  // A function, so that each call gives new elements; rendered after `page`, the list is mounted
  // afresh.
  const list = () => (
    <View>
      <WaitingOverlay />
      <Button onPress={choose} title="Day off" />
    </View>
  );
  const page = (
    <View>
      <Button title="Home" />
      <Button onPress={choose} title="Set shift" />
      <WaitingOverlay />
    </View>
  );
  afterEach(() => {
    act(hideLoading);
    choose.mockClear();
  });

  /** The waiting overlay takes it, at the moment it begins. */
  function tapOverlay(at: number, { x = 100, y = 100 }: Place = {}) {
    // The overlay is asked at the start of a touch and not at a press, so its responder is called
    // directly.
    passTime(at);
    const nativeEvent = { pageX: x, pageY: y, timestamp: start + at };
    screen.getByTestId('waiting').props.onStartShouldSetResponder({ nativeEvent });
  }

  // The columns are expected presses, when the list shows, when it is tapped, and where. 390 ms
  // after it has come up is too soon, however long ago the first tap was, while 410 ms is enough.
  // A tap 50 lower is no repeat of the first and counts at once.
  test.each<[string, number, number, number, Place]>([
    ['half a second after the first tap', 0, 250, 470, {}],
    ['after a long wait', 0, 9000, 9390, {}],
    ['once it has been there for a while', 1, 250, 660, {}],
    ['elsewhere', 1, 250, 470, { y: 150 }],
  ])('a tap %s presses it %i times', (_, presses, shown, at, place) => {
    render(page);
    tap('Set shift', 0);
    // The first tap has itself called `choose`, which must not be counted.
    choose.mockClear();
    passTime(shown);
    render(list());
    tap('Day off', at, place);
    expect(choose).toHaveBeenCalledTimes(presses);
  });

  test('is not pressed on a phone that handles both taps late', () => {
    render(page);
    tap('Home', -900, { y: 300 });
    tap('Set shift', 0, {}, 350);
    choose.mockClear();
    passTime(850);
    render(list());
    // Handled 500 ms after the list came up, which would be enough, but the finger came down at
    // 1000, just 150 ms after it. The tap on Home, handled without delay, gives the two clocks a
    // pair of times to be compared by.
    tap('Day off', 1000, {}, 1350);
    expect(choose).not.toHaveBeenCalled();
  });

  test('is pressed a second later, also after a night in which the touches’ clock stood still', () => {
    const night = 8 * 3600_000;
    render(page);
    tap('Set shift', 0);
    choose.mockClear();
    // The touches' clock has moved on by one second, the phone's by a second and eight hours. A
    // difference between them kept from before the night would now be wrong by those eight hours.
    tap('Home', 1000, {}, 1000 + night);
    passTime(1500 + night);
    render(list());
    tap('Day off', 2500, {}, 2500 + night);
    expect(choose).toHaveBeenCalledTimes(1);
  });

  test('is not pressed where the person has tapped the waiting overlay', () => {
    render(page);
    tap('Set shift', 0);
    choose.mockClear();
    act(() => void showLoading());
    // A tap on the overlay presses nothing, yet its place is remembered like that of any other
    // tap.
    tapOverlay(600, { y: 300 });
    passTime(900);
    render(list());
    tap('Day off', 1100, { y: 300 });
    expect(choose).not.toHaveBeenCalled();
  });

  test.each(['Set shift', 'Home'])('after %s, the next tap after the waiting overlay counts', (first) => {
    render(page);
    tap(first, 0);
    choose.mockClear();
    act(() => void showLoading());
    tapOverlay(500);
    act(hideLoading);
    // Just 200 ms after the tap on the overlay, but this button was there before it and has not
    // come up anew.
    tap('Set shift', 700);
    expect(choose).toHaveBeenCalledTimes(1);
  });

  test('rows that scrolling has brought take taps at once', () => {
    render(<AppFrame>{page}</AppFrame>);
    tap('Set shift', 0);
    choose.mockClear();
    // Scrolling takes a touch away from the control, which then gets this event. After it the new
    // row is pressed a mere 100 ms after it has appeared.
    fireEvent(screen.getByText('Set shift'), 'touchCancel');
    passTime(900);
    render(list());
    tap('Day off', 1000);
    expect(choose).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['of a page', <FailedState key="page" onRetry={choose} />],
    ['beside a notice', <Notice action={{ title: 'Try again', onPress: choose }} key="notice" text="Old" />],
  ])('another try %s that has failed at once can be made again', (_, failure) => {
    render(failure);
    tap('Try again', 0);
    passTime(300);
    // Rendered anew at 300 and tapped at 450, which another button would refuse. Trying again is
    // exempt, for the person wants the same thing once more.
    render(failure);
    tap('Try again', 450);
    expect(choose).toHaveBeenCalledTimes(2);
  });
});

function AskingForm() {
  const [isAsking, setAsking] = useState(true);
  return (
    <AppFrame>
      <Button onPress={refuse} title="Submit" />
      <Dialog confirm={{ title: 'OK', onPress: () => setAsking(false) }} visible={isAsking} />
    </AppFrame>
  );
}

describe('what a dialog has covered', () => {
  // The dialog is closed at 400, when the late tap on OK is handled. 200 ms after that is too soon
  // and 350 ms is enough, a shorter wait than for something new, because the button had been there
  // before.
  test.each([
    ['is not pressed by a tap from before anybody could see it', 0, 600, {}],
    ['is pressed by those who know what lies there as soon as they see it', 1, 750, {}],
    ['is pressed at once elsewhere', 1, 500, { y: 200 }],
  ])('%s', (_, presses, at, place) => {
    render(<AskingForm />);
    tap('OK', 0, {}, 400);
    tap('Submit', at, place);
    expect(refuse).toHaveBeenCalledTimes(presses);
  });
});

test('a slider that has come under the finger keeps its value', () => {
  render(<Page />);
  tap('Open', 0);
  render(<StepSlider label="Share" max={10} onChange={() => {}} value={0} />);
  // The slider must turn the touch down at its very start, since its value would otherwise follow
  // the finger.
  const takes = (at: number) => {
    passTime(at);
    const nativeEvent = { pageX: 100, pageY: 100, timestamp: start + at };
    return screen.getByLabelText('Share').props.onStartShouldSetResponder({ nativeEvent });
  };
  expect([takes(200), takes(700)]).toEqual([false, true]);
});

// A press by key or screen reader brings no place and no touch time, so it can't be taken for the
// second half of a double tap.
test.each([
  ['elsewhere', () => tap('Refuse', 120, { y: 160 })],
  [
    'by a key or a screen reader',
    () => fireEvent.press(screen.getByText('Refuse'), { timeStamp: start + 120 }),
  ],
])('what has just opened takes a quick press %s', (_, press) => {
  render(<Page />);
  tap('Open', 0);
  press();
  expect(refuse).toHaveBeenCalledTimes(1);
});

test('a control that was there takes every tap, however quick', () => {
  const press = jest.fn();
  render(
    <View>
      {['1', '2'].map((key) => (
        <Touchable key={key} onPress={() => press(key)}>
          <AppText>{key}</AppText>
        </Touchable>
      ))}
    </View>,
  );
  // Taps at 0, 80, 160 and 240 ms, on two keys 44 apart. None may be lost, since neither key has
  // just come up.
  for (const [i, key] of ['1', '1', '2', '1'].entries()) tap(key, i * 80, { x: key === '1' ? 100 : 144 });
  expect(press.mock.calls.flat()).toEqual(['1', '1', '2', '1']);
});

// Touches and screen readers stamp their events by different clocks, so the later press may carry
// the smaller time. The press 100 ms after the first is dropped in each row, but a jump in either
// direction must not block the next one.
test.each([
  ['a touch', 90_000, 95_000],
  ['a press by a screen reader', 1.8e12, 95_000],
  ['a touch, and then one by a screen reader', 95_000, 1.8e12],
])('a button that presses once still hears a finger after %s', (_, first, second) => {
  const press = jest.fn();
  render(<Button onPress={press} title="Punch" />);
  for (const timeStamp of [first, first + 100, second])
    fireEvent.press(screen.getByText('Punch'), { timeStamp });
  expect(press).toHaveBeenCalledTimes(2);
});

test('taps turn a wheel on, though another choice lies under the finger each time', () => {
  const choose = jest.fn();
  render(<Wheel index={0} items={['a', 'b', 'c', 'd']} label="Letter" onChange={choose} />);
  // The taps are 120 ms apart in one place, as if the wheel had turned under a resting finger.
  // Each has to choose its own letter: 1, 2 and 3.
  for (const [i, letter] of ['b', 'c', 'd'].entries()) tap(letter, i * 120);
  expect(choose.mock.calls.flat()).toEqual([1, 2, 3]);
});
