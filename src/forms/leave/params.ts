export interface LeaveParams {
  /** The shift that the leave is for. */
  data?: { ShiftDate?: string; TimeFrom?: string; TimeTo?: string };
  /** The day of an attendance exception that the leave is to settle. */
  ExceptionDate?: string;
  /** Called once the form has been taken. */
  refreshListCallback?(): void;
}
