/** Agreements that a person reads or has to accept; the pages are routes. */
export { checkPrivacyProtocol } from './services/due';
export { openPrivacyPolicy } from './services/reading';
