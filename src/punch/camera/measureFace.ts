import type { Point } from 'react-native-vision-camera';
import type { Face } from 'react-native-vision-camera-face-detector';
import type { FaceMeasure } from './FaceDetectView.types';

const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);
const middle = (line: Point[]) => line[Math.floor(line.length / 2)];

function gapOfLips({ contours }: Pick<Face, 'contours'>): number {
  const { UPPER_LIP_TOP: lip = [], UPPER_LIP_BOTTOM = [], LOWER_LIP_TOP = [] } = contours ?? {};
  const [upper, lower] = [middle(UPPER_LIP_BOTTOM), middle(LOWER_LIP_TOP)];
  const [first, last] = [lip[0], lip.at(-1)];
  return upper && lower && first && last ? distance(upper, lower) / distance(first, last) : 0;
}

type Seen = Pick<Face, 'bounds' | 'frameWidth' | 'frameHeight' | 'yawAngle' | 'rollAngle' | 'contours'>;

/** Some phones give the picture lying on its side, or mirrored: only what is the same in all of them counts. */
export function measureFace(face: Seen): FaceMeasure {
  const { bounds, frameWidth, frameHeight, yawAngle, rollAngle } = face;
  const fromMiddle = (start: number, length: number, whole: number) =>
    Math.abs((2 * start + length) / whole - 1);
  return {
    size: Math.max(bounds.width, bounds.height) / Math.max(frameWidth, frameHeight),
    offset: Math.max(
      fromMiddle(bounds.x, bounds.width, frameWidth),
      fromMiddle(bounds.y, bounds.height, frameHeight),
    ),
    tilt: Math.abs(rollAngle) / 90,
    // From here on less than half of the other cheek is to be seen.
    turn: Math.min(1, Math.abs(yawAngle) / 45),
    mouth: gapOfLips(face),
  };
}
