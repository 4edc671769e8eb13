/*
 * Answers false without asking anything, so callers take the path without a prompt.
 */
import type { RatingHost } from './types';

export const showAPPStoreReview: RatingHost['showAPPStoreReview'] = async () => false;
