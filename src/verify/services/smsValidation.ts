import { smsTarget } from './phoneTarget';

/** As long as a code itself is good for. */
const EFFECTIVE_MS = 5 * 60 * 1000;

let last: { mobile: string; at: number } | undefined;

/** This number, as `smsTarget` gives it, has just passed a check by SMS code. */
export function updateLatestSMSValidationState(mobile: string): void {
  last = { mobile, at: Date.now() };
}

/** The back end does not count it any more. */
export function forgetSMSValidation(): void {
  last = undefined;
}

/** The number passed such a check a moment ago and need not do so again. */
export function checkSMSValidationIsEffective(areaCode: string, mobile: string): boolean {
  const { number } = smsTarget(areaCode, mobile);
  return last !== undefined && last.mobile === number && Date.now() - last.at < EFFECTIVE_MS;
}
