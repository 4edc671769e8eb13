/*
 * Looks up the tone in which a form's status is shown.
 */
import type { Tone } from '@/ui/theme';

const tones: Readonly<Record<string, Tone | undefined>> = {
  ACTIVE: 'warning',
  COMPLETING: 'warning',
  WAITING: 'warning',
  REJECT: 'danger',
  REFUSE: 'danger',
  SUBMITFAIL: 'danger',
  CANCEL: 'neutral',
  // A shift offer that is over.
  '1': 'neutral',
};

/**
 * An unlisted status counts as a success: "REJECT" gives "danger", an unknown word "success", an
 * empty text "neutral".
 */
export const statusTone = (status: string): Tone => (status ? (tones[status] ?? 'success') : 'neutral');
