import '@/core/events';
import type { FormDetailParams } from './params';

declare module '@/core/events' {
  interface AppEvents {
    /** The open detail screen is to show this form instead. */
    refreshFormDetailByPush: FormDetailParams;
    SubmitExceptionFormAgain: boolean;
  }
}
