/*
 * Takes a filled leave from the press of the button to the back end. `press` runs the checks of
 * the variant first and then gives `useSubmit` a step that may stop for a caution, gathers the
 * photos and sends the request.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { emit } from '@/core/events';
import { handIn } from '@/core/handIn';
import { t } from '@/core/i18n';
import { beforeSending, type Outcome, outcomeOf, refused } from '@/core/outcome';
import { firstProblem } from '@/forms/common/apply/checks';
import type { Attachments } from '@/forms/common/attachments';
import { useSubmit } from '@/ui/forms/useSubmit';
import { inform } from '@/ui/overlays/confirm';
import { showMessage } from '@/ui/overlays/message';
import type { Filled } from '../services/draft';
import type { Variant } from '../variants/Variant';
import '../texts';

interface Afterwards {
  onTaken?(): void;
  leave(): void;
}

export function useLeaveSubmit(variant: Variant, photos: Attachments, { onTaken, leave }: Afterwards) {
  const { submit, isSubmitting } = useSubmit();
  // Changed in place and never replaced, so adding a subject causes no render, and what was
  // cautioned is remembered while the form stays mounted.
  const [cautioned] = useState(() => new Set<string>());

  async function caution(filled: Filled): Promise<boolean> {
    // Type and start date together make the key: a second press for the same pair goes through,
    // but another start date is checked again.
    const subject = `${filled.type.id} ${filled.span.startDate}`;
    if (!variant.caution || cautioned.has(subject)) return false;
    const message = await beforeSending(variant.caution(filled));
    if (!message) return false;
    cautioned.add(subject);
    void inform({ message, confirmText: t('mobile.module.clock.getit') });
    return true;
  }

  async function press(filled: Filled): Promise<void> {
    const problem = firstProblem(variant.checks, filled);
    if (problem) return showMessage('error', problem);
    Keyboard.dismiss();

    const send = async (): Promise<Outcome> => {
      // Asked before the photos, so a press that ends in a caution uploads nothing.
      if (await caution(filled)) return refused();
      const list = photos.options.upload ? await photos.ids() : photos.images.map(({ data }) => data);
      const { url, body } = variant.request(filled, list);
      return outcomeOf(await handIn(url, body));
    };
    await submit(send, {
      success: t('mobile.module.leaveapply.leaveapplysuccess'),
      unknown: t('mobile.leave.unknown'),
      onTaken() {
        emit('REFRESH_CORNER_EVENT', true);
        onTaken?.();
      },
      leave,
    });
  }

  return { press, isSubmitting };
}
