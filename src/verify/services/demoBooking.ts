/*
 * Checks the form for booking a demonstration and sends it to the booking service. `isComplete`
 * judges the whole form and relies on `bookingPhoneProblem` for the phone, so both agree on which
 * numbers will do. `bookDemo` checks nothing itself: its caller has to do that first.
 */
import { t } from '@/core/i18n';
import { post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { orUnclear } from '@/core/outcome';
import { ValidationUtils } from '@/core/validation';
import { isHomeArea, phoneProblem } from './phoneTarget';
import '../texts';

export interface DemoBooking {
  companyName: string;
  applicant: string;
  email: string;
  area: string;
  phone: string;
  code: string;
}

/** What the booking service keeps of an address. */
export const EMAIL_LENGTH = 25;

/** The key of what is wrong with the phone that a code should go to. */
export function bookingPhoneProblem(area: string, phone: string): string | undefined {
  const problem = phoneProblem(area, phone);
  // The stricter check applies only at home: "1380000000" passes `phoneProblem` with its ten
  // digits but fails here for area "86". Abroad, digits are enough.
  if (problem || !isHomeArea(area) || ValidationUtils.isValidPhoneNumber(phone.trim())) return problem;
  return 'mobile.module.forgetpsd.verify.phone';
}

export function isComplete({ companyName, applicant, email, area, phone, code }: DemoBooking): boolean {
  return (
    companyName.trim() !== '' &&
    applicant.trim() !== '' &&
    ValidationUtils.isCommonValidEmail(email) &&
    bookingPhoneProblem(area, phone) === undefined &&
    ValidationUtils.isAllNumber(code)
  );
}

export function bookDemo({ companyName, applicant, email, phone }: DemoBooking): Promise<unknown> {
  // The checks ignore spaces around the phone, so they have to go before it is sent.
  const body = { companyName, applicant, email, telePhone: phone.trim() };
  const booked = post(UrlCatalog.reservationExperience(), body, 'reservationExperience');
  return orUnclear(booked, t('mobile.module.login.demonstrate.unclear'));
}
