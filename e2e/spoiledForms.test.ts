/*
 * Opens the routes of the form tours on spoiled replies.
 */
import { forms } from './routes/forms';
import { walkSpoiled } from './spoiled/walk';

walkSpoiled(forms);
