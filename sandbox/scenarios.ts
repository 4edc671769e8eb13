import type { Surroundings } from './data/surroundings';

/** What a reset may ask for; everything else is the same in all of them. */
export interface Scenario {
  /** Two agreements of the company wait for everyone. */
  agreements?: true;
  /** Counts of the badges that differ from the usual ones. */
  badges?: Record<string, number | string>;
  /** Modules that are granted to nobody. */
  revoked?: string[];
  /** What the camera has to do for a punch at work, and for one elsewhere. */
  punchChecks?: Partial<Record<'inRange' | 'field', ('TakePhoto' | 'FaceDetection' | 'FaceRecognition')[]>>;
  /** Whoever punches does so with another phone than the one on record. */
  otherPhones?: true;
  /** The company forbids offline punches. */
  onlineOnly?: true;
  /** What the company's services tell everybody: once, or for as long as they are closed. */
  notice?: 'once' | 'closed';
  /** The assistant and the customer service are there for everybody. */
  help?: true;
  /** The clocks of the beacon boxes that have one are wrong. */
  lateBoxes?: true;
  /** A newer release is in the stores, and the company wants it: at once, or within a week. */
  update?: 'now' | 'later';
  /** The canteen of `pages` wants a number of the person's own. */
  pass?: true;
  /** What is around the simulated phone, where that differs from the staff entrance. */
  surroundings?: Partial<Surroundings>;
  /** Nothing is granted, planned or counted. */
  empty?: true;
}

const all = {
  default: {},
  agreements: { agreements: true },
  calm: { badges: { needToSignQty: 4, myformChgQty: 2, myExceptionQty: 3, scheduleApproval: 1 } },
  busy: { badges: { needToSignQty: 150, myformChgQty: 12, myExceptionQty: 3, scheduleApproval: 1 } },
  revoked: {
    badges: { needToSignQty: 150, myformChgQty: 12, myExceptionQty: 3, scheduleApproval: 1 },
    revoked: ['S010070'],
  },
  badbadges: {
    badges: { needToSignQty: '7', myformChgQty: -2, myExceptionQty: 'many', scheduleApproval: 1 },
  },
  photo: { punchChecks: { inRange: ['TakePhoto'], field: ['TakePhoto'] } },
  face: { punchChecks: { inRange: ['FaceRecognition'], field: ['FaceRecognition'] } },
  otherphones: { otherPhones: true },
  onlineonly: { onlineOnly: true },
  lateboxes: { lateBoxes: true },
  notices: { notice: 'once' },
  closed: { notice: 'closed' },
  help: { help: true },
  update: { update: 'now' },
  updatelater: { update: 'later' },
  pass: { pass: true },
  empty: { empty: true },
} satisfies Record<string, Scenario>;

export const scenarios: Record<string, Scenario> & { default: Scenario } = all;
