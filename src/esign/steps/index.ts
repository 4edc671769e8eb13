/** Pages that lead on step by step, which the wallets have too. */
export { CodePage } from './CodePage';
export { ResultPage } from './ResultPage';
export { returnTo } from './returning';
