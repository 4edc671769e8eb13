/** What other features use of the person's own page. */
export { logout } from './services/logout';
