/*
 * Opens the routes of the work tours on spoiled replies.
 */
import { work } from './routes/work';
import { walkSpoiled } from './spoiled/walk';

walkSpoiled(work);
