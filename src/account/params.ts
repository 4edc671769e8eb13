import type { Held } from '@/core/held';

export interface AccountRoad {
  /** Where it began: in the settings, at a login that wants a new password, or at the request for a phone number. */
  isComing: 'Safe' | 'Login' | 'tabBind';
  staffId: string;
}

export interface NewPasswordParams {
  userName: string;
  phoneNumber?: string;
  areaCode?: string;
  /** Has just passed its check. Without one, the phone's last check still counts. */
  code?: Held<string>;
  /** Called when the person comes back without a new password. */
  callback?: () => void;
}

export type BindParams = { from?: 'bind' | 'change' } | undefined;
