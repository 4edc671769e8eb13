import { type Found, useLatest } from '@/core/latest';
import { showError } from '@/ui/overlays/showError';

/** A card's answer: the last one at once, the new one as soon as it is there. */
export function useCard<Out>(
  name: string,
  load: (redisFlag: 0 | 1, tag: string) => Promise<Out>,
  onData?: (data: Out) => void,
): Found<Out> & { reload(isFresh?: boolean): Promise<void> } {
  return useLatest(name, {
    keepAs: `home.${name}`,
    load: (_, { isFresh, tag }) => load(isFresh ? 1 : 0, tag),
    onData,
    // The card says it as well, and a message over the punch button would be in the way.
    onError: (error, isFresh) => isFresh && showError(error),
  });
}
