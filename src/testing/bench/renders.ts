import { settle } from '../backEnd';
import { watchRenders } from './devToolsHook';

/** How often components of that name render because of `action`, first renders included. */
export async function countRenders(component: string, action: () => unknown): Promise<number> {
  await settle();
  let count = 0;
  watchRenders((name) => {
    if (name === component) count += 1;
  });
  try {
    await action();
    await settle();
  } finally {
    watchRenders(undefined);
  }
  return count;
}
