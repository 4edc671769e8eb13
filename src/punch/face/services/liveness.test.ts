/*
 * Drives `LivenessCheck` with invented measurements under a fake clock. `show` moves the clock on,
 * lets a `person` function answer the last instruction, feeds the answer to `see` and collects the
 * instructions as they change. The tests then compare that list with what a willing person, an
 * unwilling one or an empty picture should bring about.
 */
import type { FaceDetectEvent, FaceMeasure } from '@/punch/camera/FaceDetectView.types';
import { LivenessCheck, type LivenessStatus } from './liveness';

/**
 * Meets the looking step and its placement limits, and counts as a closed mouth too (0.05 is below
 * 0.16). Tests therefore change just the measure they are about.
 */
const still: FaceMeasure = { size: 0.4, offset: 0.1, tilt: 0.02, turn: 0.1, mouth: 0.05 };
const one = (face: Partial<FaceMeasure> = {}): FaceDetectEvent => ({
  detectFaceCount: 1,
  face: { ...still, ...face },
});

/** Does what is asked, as somebody does who reads it first. */
const willing = (asked: LivenessStatus): FaceDetectEvent => {
  // The prefix also matches the `_keep` statuses, so the move is held until its time is over.
  // `mouth_close` falls through to the still face.
  if (asked.startsWith('mouth_open')) return one({ mouth: 0.4 });
  if (asked.startsWith('turn')) return one({ turn: 0.8 });
  return one();
};

// The check compares `Date.now()` with a `seenAt` that starts at 0. With a clock near 0, an empty
// picture would count as a short loss of sight at first, not as `no_face`.
beforeEach(() => jest.useFakeTimers({ now: 1_900_000_000_000 }));
afterEach(() => jest.useRealTimers());

/** Shows the check somebody for so long; returns all that was asked, once each time. */
function show(
  check: LivenessCheck,
  ms: number,
  person: (asked: LivenessStatus) => FaceDetectEvent,
  look = 100,
): LivenessStatus[] {
  const asked: LivenessStatus[] = [];
  let last: LivenessStatus = 'default';
  for (let passed = 0; passed < ms && last !== 'face_validated'; passed += look) {
    jest.advanceTimersByTime(look);
    last = check.see(person(last));
    if (last !== asked.at(-1)) asked.push(last);
  }
  return asked;
}

// Both draws get the same number: 0.9 gives the right side with the turn first, 0.1 the left side
// with the mouth first. Sorting leaves the order out of the comparison.
test.each([
  [0.9, ['mouth_open', 'mouth_close', 'turn_right']],
  [0.1, ['mouth_open', 'mouth_close', 'turn_left']],
])('whoever does all that is asked passes, on slow phones too (drawn: %d)', (drawn, moves) => {
  for (const look of [40, 400]) {
    const asked = show(new LivenessCheck(() => drawn), 10_000, willing, look);
    expect(asked.at(-1)).toBe('face_validated');
    expect(asked.filter((status) => moves.includes(status)).sort()).toEqual([...moves].sort());
  }
});

test.each<[string, (asked: LivenessStatus) => FaceDetectEvent]>([
  ['a photograph', () => one()],
  ['a photograph of a laugh', () => one({ mouth: 0.5 })],
  ['somebody who only turns the head', (asked) => one({ turn: asked.startsWith('turn') ? 0.9 : 0.1 })],
])('%s never passes', (_, person) => {
  // An action not done within five seconds starts the check over, so a minute holds several
  // rounds.
  const asked = show(new LivenessCheck(), 60_000, person);
  expect(asked).not.toContain('face_validated');
  expect(asked.length).toBeGreaterThan(3);
});

test('another person can’t finish what one has begun', () => {
  const check = new LivenessCheck(() => 0.9);
  // Turns the head but keeps the mouth shut, so the check is left waiting at `mouth_open`. The
  // face is then gone for 300 ms, under the limit of 500, and after that for long enough to start
  // over.
  show(check, 3000, (asked) => willing(asked.startsWith('mouth') ? 'default' : asked));
  expect(show(check, 300, () => ({ detectFaceCount: 0 }))).not.toContain('no_face');
  expect(show(check, 700, () => ({ detectFaceCount: 0 })).at(-1)).toBe('no_face');
  expect(show(check, 10_000, willing)[0]).toMatch('face_camera');
});

test.each<[LivenessStatus, FaceDetectEvent]>([
  ['stayaway_screen', one({ size: 0.7 })],
  ['stayclose_screen', one({ size: 0.1 })],
  ['face_center', one({ offset: 0.8 })],
  ['face_camera', one({ turn: 0.5 })],
  ['face_camera', one({ tilt: 0.4 })],
  ['multi_face', { detectFaceCount: 2, face: still }],
  ['no_face', { detectFaceCount: 0 }],
])('says "%s" until the face is where it should be', (status, seen) => {
  const check = new LivenessCheck();
  expect(show(check, 2000, () => seen)).toEqual([status]);
  expect(show(check, 10_000, willing).at(-1)).toBe('face_validated');
});
