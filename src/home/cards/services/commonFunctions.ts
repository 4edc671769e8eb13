import type { RouteParams } from '@/core/routes';
import { COMMON } from '@/home/services/localFunctions';

type Groups = RouteParams['CommonFunctionsEditor']['dataSource'];
export type CommonFunction = Groups[number]['ModuleList'][number];

export const SLOTS = 4;

/** The functions at hand, and all others. Changing them leaves the lists that they came from as they were. */
export interface Functions {
  common: readonly CommonFunction[];
  others: readonly CommonFunction[];
}

export function divide(groups: Groups): Functions {
  const all = groups.filter(({ groupId }) => groupId !== COMMON).flatMap(({ ModuleList }) => ModuleList);
  const chosen = groups.findLast(({ groupId }) => groupId === COMMON)?.ModuleList ?? [];
  // Chosen some time ago; since then the name may have changed, with the language for one.
  const common = chosen.map((own) => all.find(({ Id }) => Id === own.Id) ?? own);
  return { common, others: without(all, common) };
}

const without = (list: readonly CommonFunction[], gone: readonly CommonFunction[]) =>
  list.filter(({ Id }) => !gone.some((one) => one.Id === Id));

export function add({ common, others }: Functions, item: CommonFunction): Functions {
  if (common.length >= SLOTS) return { common, others };
  return { common: [...common, item], others: without(others, [item]) };
}

export function remove({ common, others }: Functions, item: CommonFunction): Functions {
  return { common: without(common, [item]), others: [...others, item] };
}
