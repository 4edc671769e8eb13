import { useSyncExternalStore } from 'react';
import { getRevision, watchTexts } from './translate';

/**
 * Renders again when the texts change. The navigator does so for every screen; only a memoised component that stays
 * mounted under the language settings needs it too.
 */
export const useTexts = (): number => useSyncExternalStore(watchTexts, getRevision);
