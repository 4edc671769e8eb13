import type { FaceMeasure } from './FaceDetectView.types';

const still: FaceMeasure = { size: 0.4, offset: 0, tilt: 0, turn: 0, mouth: 0 };

const moves: { until: number; face: FaceMeasure }[] = [
  { until: 1000, face: still },
  { until: 1700, face: { ...still, mouth: 0.5 } },
  { until: 2400, face: still },
  { until: 3100, face: { ...still, turn: 0.8 } },
];

/** The person before the simulated camera does all that a face check may ask for, again and again. */
export function simulatedMove(): FaceMeasure {
  const at = Date.now() % moves.at(-1)!.until;
  return moves.find(({ until }) => at < until)!.face;
}
