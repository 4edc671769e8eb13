/*
 * Checks that measureFace gives the same measures for one face in two orientations, and that
 * missing lips count as a closed mouth. The second face is the first with x and y swapped in
 * frame, bounds and contours, and with its yaw negated.
 */
import { measureFace } from './measureFace';

type Seen = Parameters<typeof measureFace>[0];
type Point = { x: number; y: number };

/** A face as an upright phone sees it, 480 by 640, with its mouth a little open. */
const contours: Record<string, Point[]> = {
  UPPER_LIP_TOP: [
    { x: 200, y: 400 },
    { x: 240, y: 390 },
    { x: 280, y: 400 },
  ],
  UPPER_LIP_BOTTOM: [{ x: 240, y: 396 }],
  LOWER_LIP_TOP: [{ x: 240, y: 420 }],
};
const upright: Seen = {
  frameWidth: 480,
  frameHeight: 640,
  bounds: { x: 120, y: 160, width: 240, height: 288 },
  yawAngle: 27,
  rollAngle: -9,
  contours,
};
/** The same, from a phone whose sensor lies on its side. */
const lying: Seen = {
  ...upright,
  frameWidth: 640,
  frameHeight: 480,
  bounds: { x: 160, y: 120, width: 288, height: 240 },
  yawAngle: -27,
  contours: Object.fromEntries(
    Object.entries(contours).map(([name, line]) => [name, line.map(({ x, y }) => ({ x: y, y: x }))]),
  ),
};

test.each([
  ['upright', upright],
  ['lying on its side and mirrored', lying],
])('a picture %s gives the same measures', (_, face) => {
  // For the upright face: size 288 / 640, offset 1 - (2 * 160 + 288) / 640 from the vertical as
  // the horizontal gives 0, tilt 9 / 90, turn 27 / 45, mouth 24 / 80.
  const { size, offset, tilt, turn, mouth } = measureFace(face);
  expect(size).toBeCloseTo(0.45);
  expect(offset).toBeCloseTo(0.05);
  expect(tilt).toBeCloseTo(0.1);
  expect(turn).toBeCloseTo(0.6);
  expect(mouth).toBeCloseTo(0.3);
});

test('a face whose lips were not found has its mouth closed', () => {
  expect(measureFace({ ...upright, contours: undefined }).mouth).toBe(0);
});
