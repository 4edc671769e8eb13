const ignore = (..._values: unknown[]): void => {};

/** Where screens report their use. No analytics service is connected, so nothing is recorded. */
export const AnalyticsFacade = {
  onPageBegin: ignore as (page: string) => void,
  onPageEnd: ignore as (page: string) => void,
  onEvent: ignore,
  onCCEvent: ignore,
  onEventWithLabel: ignore,
  onEventWithParameters: ignore,
  onEventWithCounter: ignore,
  profileSignInWithPUID: ignore,
  profileSignInWithPUIDWithProvider: ignore,
  profileSignOff: ignore,
};
