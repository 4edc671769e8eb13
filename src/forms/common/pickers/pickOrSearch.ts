import { NavigationService } from '@/core/navigation';
import { type PickOptions, pick } from '@/ui/pickers/pick';

const MOST_IN_A_SHEET = 15;

/** Like `pick`, but a long list gets a page of its own. */
export async function pickOrSearch<T>(choice: PickOptions<T>): Promise<T | undefined> {
  const { title, options, label = String } = choice;
  if (options.length <= MOST_IN_A_SHEET) return pick(choice);
  // A page that can't be loaded would never tell that it was closed.
  const page = await import('./screens/SearchDataView').catch(() => undefined);
  if (!page) return pick(choice);
  return new Promise((resolve) =>
    NavigationService.goToRouterName('SearchDataView', {
      title,
      searchData: options.map((option) => label(option)),
      searchPersonListCallBack: (_entry, _rowID, _fieldSelect, position) => resolve(options[position]),
      onClosed: () => resolve(undefined),
    }),
  );
}
