/*
 * Passes the imported access routes to the shared walk on load.
 */
import { access } from './routes/access';
import { walk } from './routes/walk';

walk(access);
