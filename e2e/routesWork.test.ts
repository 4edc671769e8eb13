/*
 * Passes the imported work routes to the shared walk on load.
 */
import { walk } from './routes/walk';
import { work } from './routes/work';

walk(work);
