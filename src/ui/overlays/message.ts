import { AppConfig } from '@/core/config';

type MessageType = 'success' | 'warning' | 'error';

export interface Notice {
  message: string;
  alertType: MessageType;
  /** Milliseconds that the notice stays once it has come in. */
  duration: number;
}

/** What draws the notices; `clear` takes one away without animation. */
interface MessageBarView {
  show(notice: Notice): void;
  hide(): void;
  clear(): void;
}

let bar: MessageBarView | undefined;
let current: Notice | undefined;

export const MessageBarManager = {
  registerMessageBar(view: MessageBarView): void {
    bar = view;
    if (current) bar.show(current);
  },

  unregisterMessageBar(): void {
    bar = undefined;
    current = undefined;
  },

  /** A newer notice takes the place of the one on show. One that comes before the bar waits for it. */
  showAlert(notice: Notice): void {
    current = notice;
    bar?.show(notice);
  },

  hideAlert(): void {
    if (bar) bar.hide();
    else current = undefined;
  },

  isShowMessage: (): boolean => current !== undefined,

  showNull(): void {
    current = undefined;
    bar?.clear();
  },

  /** The bar reports that a notice has left the screen. */
  gone(notice: Notice): void {
    if (notice === current) current = undefined;
  },
};

/** Tells the user how something went. Without a text nothing happens; errors always stay 10 s. */
export function showMessage(type: MessageType, text: string | undefined, duration?: number): void {
  if (!text) return;
  const stay = AppConfig.durationTime;
  MessageBarManager.showAlert({
    message: text,
    alertType: type,
    duration: type === 'error' ? stay.error : (duration ?? stay[type]),
  });
}

export const hideMessage = (): void => MessageBarManager.hideAlert();

/** Leaves alone any other notice that has taken its place. */
export function withdrawMessage(text: string): void {
  if (current?.message === text) hideMessage();
}

export const isShow = (): boolean => MessageBarManager.isShowMessage();
export const isErrorShown = (): boolean => current?.alertType === 'error';
export const showNull = (): void => MessageBarManager.showNull();
