/*
 * Opens the routes of the personal tours on spoiled replies.
 */
import { personal } from './routes/personal';
import { walkSpoiled } from './spoiled/walk';

walkSpoiled(personal);
