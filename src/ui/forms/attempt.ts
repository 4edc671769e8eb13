import { hideMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';

/** Does what the person has asked for while they wait. False: it failed, and they know why. */
export async function attempt(work: () => Promise<unknown>): Promise<boolean> {
  // What went wrong the last time is over.
  hideMessage();
  try {
    await withLoading(work);
    return true;
  } catch (error) {
    showError(error);
    return false;
  }
}
