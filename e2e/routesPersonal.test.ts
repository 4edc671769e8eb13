/*
 * Passes the imported personal routes to the shared walk on load.
 */
import { personal } from './routes/personal';
import { walk } from './routes/walk';

walk(personal);
