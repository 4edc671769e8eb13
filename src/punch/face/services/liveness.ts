import { t } from '@/core/i18n';
import type { FaceDetectEvent, FaceMeasure } from '@/punch/camera/FaceDetectView.types';
import { PunchService } from '@/punch/core';
import '../../texts';

/** What the person is told to do. */
export type LivenessStatus =
  | 'default'
  | 'face_initial_failed'
  | 'no_face'
  | 'multi_face'
  | 'face_center'
  | 'stayaway_screen'
  | 'stayclose_screen'
  | 'face_camera'
  | 'face_camera_keep'
  | 'mouth_open'
  | 'mouth_open_keep'
  | 'mouth_close'
  | 'mouth_close_keep'
  | 'turn_left'
  | 'turn_left_keep'
  | 'turn_right'
  | 'turn_right_keep'
  | 'face_validated';

export function instructionFor(status: LivenessStatus): string {
  if (status === 'face_camera_keep') return t('mobile.module.facelandmarker.facecamerakeep');
  return String(PunchService.getMediaPipeFaceDetectionPrompts()[status]);
}

/** See `FaceMeasure` for the units. */
const limits = {
  minSize: 0.25,
  maxSize: 0.5,
  center: 0.6,
  tilt: 0.1,
  mouthOpen: 0.2,
  mouthClosed: 0.16,
  turned: 0.6,
  straight: 0.3,
};

const ACTION_MS = 5000;
/** A head that turns may be out of sight for a moment. */
const LOST_MS = 500;

interface Step {
  ask: LivenessStatus;
  keep: LivenessStatus;
  isDone(face: FaceMeasure): boolean;
  /** How long it has to stay done. */
  ms: number;
}

const look = (ms: number): Step => ({
  ask: 'face_camera',
  keep: 'face_camera_keep',
  isDone: ({ turn, tilt }) => turn < limits.straight && tilt < limits.tilt,
  ms,
});

const mouth: Step[] = [
  {
    ask: 'mouth_open',
    keep: 'mouth_open_keep',
    isDone: (face) => face.mouth > limits.mouthOpen,
    ms: 150,
  },
  {
    ask: 'mouth_close',
    keep: 'mouth_close_keep',
    isDone: (face) => face.mouth < limits.mouthClosed,
    ms: 150,
  },
];

/** Whoever mixes up the sides before a mirrored picture has moved as well. */
const turn = (side: 'left' | 'right'): Step => ({
  ask: `turn_${side}`,
  keep: `turn_${side}_keep`,
  isDone: (face) => face.turn > limits.turned,
  ms: 300,
});

/** The order is drawn anew each time, so that no recording fits. */
function drawSteps(random: () => number): Step[] {
  const side = turn(random() < 0.5 ? 'left' : 'right');
  const moves = random() < 0.5 ? [...mouth, side] : [side, ...mouth];
  return [look(650), ...moves, look(500)];
}

function misplaced({ size, offset }: FaceMeasure): LivenessStatus | undefined {
  if (size > limits.maxSize) return 'stayaway_screen';
  if (size < limits.minSize) return 'stayclose_screen';
  return offset > limits.center ? 'face_center' : undefined;
}

/** Finds out whether a living person is before the camera, by what it asks of him. */
export class LivenessCheck {
  private steps: Step[] = [];
  private asked = 0;
  private doneSince: number | undefined;
  private seenAt = 0;

  constructor(private readonly random: () => number = Math.random) {
    this.start();
  }

  start(): void {
    this.steps = drawSteps(this.random);
    this.ask();
  }

  private ask(): void {
    this.asked = Date.now();
    this.doneSince = undefined;
  }

  /** Takes what the camera sees now, and returns what the person is to do. */
  see({ detectFaceCount, face }: FaceDetectEvent): LivenessStatus {
    const now = Date.now();
    const [step] = this.steps;
    if (!step) return 'face_validated';
    if (detectFaceCount !== 1 || !face) {
      this.doneSince = undefined;
      if (now - this.seenAt < LOST_MS) return step.ask;
      // Somebody else may come back.
      this.start();
      return detectFaceCount > 1 ? 'multi_face' : 'no_face';
    }
    this.seenAt = now;
    const isLooking = step.ask === 'face_camera';
    if (!isLooking && now - this.asked > ACTION_MS) {
      this.start();
      return 'face_camera';
    }
    const place = isLooking ? misplaced(face) : undefined;
    if (place || !step.isDone(face)) {
      this.doneSince = undefined;
      return place ?? step.ask;
    }
    this.doneSince ??= now;
    if (now - this.doneSince < step.ms) return step.keep;
    this.steps.shift();
    this.ask();
    return this.steps[0]?.ask ?? 'face_validated';
  }
}
