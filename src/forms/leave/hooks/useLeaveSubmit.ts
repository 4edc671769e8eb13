import { useState } from 'react';
import { Keyboard } from 'react-native';
import { randomRange } from '@/core/crypto';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { postOnceAnswer } from '@/core/net';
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
  const [visit] = useState(() => ({
    cautioned: new Set<string>(),
    /** Forms whose answer was lost. The same one goes out under the same id, so that the back end can know it. */
    unanswered: new Map<string, string>(),
  }));

  async function caution(filled: Filled): Promise<boolean> {
    const subject = `${filled.type.id} ${filled.span.startDate}`;
    if (!variant.caution || visit.cautioned.has(subject)) return false;
    const message = await beforeSending(variant.caution(filled));
    if (!message) return false;
    visit.cautioned.add(subject);
    void inform({ message, confirmText: t('mobile.module.clock.getit') });
    return true;
  }

  async function press(filled: Filled): Promise<void> {
    const problem = firstProblem(variant.checks, filled);
    if (problem) return showMessage('error', problem);
    Keyboard.dismiss();

    let sent: string | undefined;
    const send = async (): Promise<Outcome> => {
      if (await caution(filled)) return refused();
      const list = photos.options.upload ? await photos.ids() : photos.images.map(({ data }) => data);
      const { url, body } = variant.request(filled, list);
      sent = JSON.stringify(body);
      const id = visit.unanswered.get(sent) ?? randomRange(32);
      visit.unanswered.set(sent, id);
      return outcomeOf(await postOnceAnswer(url, body, id));
    };
    const outcome = await submit(send, {
      success: t('mobile.module.leaveapply.leaveapplysuccess'),
      unknown: t('mobile.leave.unknown'),
      onTaken() {
        emit('REFRESH_CORNER_EVENT', true);
        onTaken?.();
      },
      leave,
    });
    if (sent && outcome.is !== 'unknown') visit.unanswered.delete(sent);
  }

  return { press, isSubmitting };
}
