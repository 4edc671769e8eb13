/*
 * Ends a registration that has gone through: the points entry gets an event and is returned to,
 * while others see a success page that announces the person on leaving.
 */
import { emit } from '@/core/events';
import { hold } from '@/core/held';
import type { Navigation } from '@/core/routes';
import { returnTo } from '../steps/returning';
import type { Applicant } from './registration';

export interface Ending {
  navigation: Navigation;
  backAct?: string;
  successRoute?: 'BestSignRegisterSuccess' | 'BestSignRegisterSuccessNewUI';
}

/** The points entry has a wait of its own to show, in place of the success page. */
export const isForPoints = (backAct: string | undefined) => backAct === 'IntegralView';

export function finishRegistration(
  { name, phone, identity }: Applicant,
  { navigation, backAct, successRoute = 'BestSignRegisterSuccess' }: Ending,
): void {
  // The phone is called `mobile` from here on, and a bank card number is not passed along.
  const registered = { name, mobile: phone, identity };
  // The other branch replaces the current page, so going back from the success page doesn't lead
  // to a used code.
  if (isForPoints(backAct)) {
    emit('RegisterIntegral', registered);
    returnTo(navigation, backAct);
  } else navigation.replace(successRoute, { registered: hold(registered), backAct });
}
