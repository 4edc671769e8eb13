import type { Screenshot } from '@/host/screenshots/types';

declare module '@/core/events' {
  interface AppEvents {
    IMAGE_WITH_SCREENSHOT: Screenshot;
    /** The person wants to send it with feedback. */
    goToFeedbacK: Screenshot;
    /** The address of the person's new photo. */
    updateActorCallBack: string;
  }
}
