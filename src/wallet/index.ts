/** What other features use of the pass service. */
export { getFlexiModulesAsync, needsPassAccount } from './pass/passAccount';
