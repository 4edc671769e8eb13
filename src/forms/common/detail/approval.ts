import type { Wire } from '@/core/read';
import type { Tone } from '@/ui/theme';

/** One person's part in an approval. */
export interface Approver {
  personId: string;
  employeeId: string;
  name: string;
  photo: string;
  /** Acts for the one above, or was handed the task. */
  via?: 'AGENT' | 'TRANSFER';
  isWaiting: boolean;
  /** The status in the app's words. */
  word: string;
  /** The same in the back end's, where it sends any. */
  ownWord?: string;
  tone: Tone;
  /** "YYYY-MM-DD HH:mm", or ''. */
  at: string;
  comment: string;
  /** `ProcessHisApproversId`, which a sign-off sends back. */
  placeId?: string;
  /** The record as it came, for its attachments. */
  wire: Wire;
}

/** A task level, or a node of a workflow history. */
export interface Stage {
  title?: string;
  at?: string;
  /** That one approver is enough, or that all are needed. */
  note?: string;
  mark: 'approve' | 'verify' | 'reject' | 'none';
  approvers: Approver[];
}

/** A form's approval record, of either format. */
export interface Approval {
  stages: Stage[];
  /** Who matters at the form's present state. */
  faces: Approver[];
}

/** The person's own open task, if the form waits for him. */
export const waitingApprover = ({ stages }: Approval, personId: string | undefined): Approver | undefined =>
  stages.flatMap(({ approvers }) => approvers).find((one) => one.isWaiting && one.personId === personId);
