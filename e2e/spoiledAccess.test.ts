/*
 * Opens the routes of the access tours on spoiled replies.
 */
import { access } from './routes/access';
import { walkSpoiled } from './spoiled/walk';

walkSpoiled(access);
