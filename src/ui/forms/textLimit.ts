import { useEffect, useState } from 'react';
import { t } from '@/core/i18n';
import { showMessage } from '@/ui/overlays/message';
import { noteCorrection, renewCorrection, takeCorrection } from './correction';
import '@/ui/texts';

/** How a text is counted, and what is left of one that is too long. */
export interface Measure {
  count(text: string): number;
  cut(text: string, maxLength: number): string;
}

// Half of a surrogate pair is no character.
const firstOf = (text: string, length: number) => text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '');

export const everything: Measure = { count: (text) => text.length, cut: firstOf };

/** Blanks around the text don't count, but they are cut with it. */
export const trimmed: Measure = { count: (text) => text.trim().length, cut: firstOf };

/** No whitespace counts, and all of it stays up to the last character allowed. */
export const visibleOnly: Measure = {
  count: (text) => text.replace(/\s/g, '').length,
  cut: (text, maxLength) => firstOf(text, new RegExp(`^(?:\\s*\\S){0,${maxLength}}`).exec(text)![0].length),
};

const tooLong = () => t('mobile.module.onbusiness.maxlengthprompttext');

export const tellTooLong = () => showMessage('error', tooLong());

/** Cuts a text that is too long, and says so. */
function withinLimit(text: string, maxLength: number, measure: Measure, isSilent = false): string {
  if (measure.count(text) <= maxLength) return text;
  if (!isSilent) tellTooLong();
  return measure.cut(text, maxLength);
}

interface Limit {
  maxLength: number;
  measure: Measure;
  isSilent?: boolean;
  cutsAtOnce?: boolean;
}

/** Longer than between two letters: while a word is composed, its letters may be too many without the word being so. */
const PAUSE_MS = 3000;
/** More than any keyboard composes at once: so much is pasted, and can be cut at once. */
const PASTED_LENGTH = 100;

/**
 * For a field whose owner gets no more than the limit allows. Keyboards that compose words lose the word if its letters
 * change meanwhile, so the field itself keeps them all until it is left.
 */
export function useTextLimit(text: string, { maxLength, measure, isSilent, cutsAtOnce }: Limit) {
  /** Only while the field has the focus. */
  const [editing, setEditing] = useState<{ typed: string; kept: string }>();
  // If the text isn't the one that was kept, its owner has set another.
  const shown = editing?.kept === text ? editing.typed : text;

  useEffect(() => {
    if (isSilent || shown === text) return;
    // A second message might take the place of the submission's success.
    const timer = setTimeout(() => renewCorrection() && tellTooLong(), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [isSilent, shown, text]);

  return {
    shown,
    isFocused: editing !== undefined,
    focus: () => setEditing({ typed: text, kept: text }),
    leave() {
      if (!isSilent && shown !== text) tellTooLong();
      setEditing(undefined);
    },
    /** Returns what the owner gets. */
    keep(typed: string): string {
      takeCorrection();
      const isOpen = editing && !cutsAtOnce && typed.length - shown.length < PASTED_LENGTH;
      const kept = withinLimit(typed, maxLength, measure, isSilent || isOpen);
      if (editing) setEditing({ typed: isOpen ? typed : kept, kept });
      // Whoever submits at once has neither been told nor seen what is left.
      if (isOpen && !isSilent && kept !== typed) noteCorrection(tooLong());
      return kept;
    },
  };
}
