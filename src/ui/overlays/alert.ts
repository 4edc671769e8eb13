export interface AlertView {
  /** The alert is up; the back key does nothing meanwhile. */
  isShow: boolean;
  show(): void;
}

let view: AlertView | undefined;

/** Tells the user that the login is no longer valid; its one button leads to a new login. */
export const AlertManager = {
  register(alert: AlertView): void {
    view = alert;
  },

  unregister(): void {
    view = undefined;
  },

  show(): void {
    if (!view) return;
    view.show();
    view.isShow = true;
  },

  getAlertView: (): AlertView | undefined => view,
};
