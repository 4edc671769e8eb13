/*
 * Passes the imported forms routes to the shared walk on load.
 */
import { forms } from './routes/forms';
import { walk } from './routes/walk';

walk(forms);
