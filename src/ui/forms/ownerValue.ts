import { useState } from 'react';

/**
 * For inputs that hold a text of their own: runs `take` whenever the owner draws them anew, but not
 * when they draw themselves, so that what stands in the field is what the owner has.
 */
export function useOwnersDrawing<P extends object>(props: P, take: (props: P) => void): void {
  const [seen, setSeen] = useState(props);
  if (props === seen) return;
  setSeen(props);
  take(props);
}
