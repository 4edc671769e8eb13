import { LocalStore, writeCopy } from '@/core/db';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

/** The group of the functions that the person wants at hand. */
export const COMMON = 'localcommon';

/** Functions that the person has put together, kept on this phone. */
interface FunctionGroup {
  groupId: string;
  ModuleList: { Id: string }[];
}

/** Undefined while nobody's name is known: nothing is kept for nobody. */
function owner() {
  const loginName = session.loginResponseData?.userInfo?.LoginName;
  return loginName ? { loginName, companyCode: new CompanyHelper().getCompanyCode() } : undefined;
}

function parse<T>(text: string): T | undefined {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** The person's common functions, in place of those before. Throws when the phone can't keep them. */
export function setLocalCommon({ groupId, ModuleList }: FunctionGroup): void {
  const own = owner();
  if (!own) return;
  LocalStore.write((tx) =>
    tx.upsert('LocalCommon', own, { groupId, ModuleList: JSON.stringify(ModuleList) }),
  );
}

export function getLocalCommon(): FunctionGroup[] {
  const own = owner();
  if (!own) return [];
  return LocalStore.where('LocalCommon', own).map(({ groupId, ModuleList }) => ({
    groupId,
    ModuleList: parse<FunctionGroup['ModuleList']>(ModuleList) ?? [],
  }));
}

/** The features of a tenant on the mobile platform, as they were last time. */
export function setCustomFunctionData(groups: readonly object[]): void {
  const own = owner();
  if (own) writeCopy((tx) => tx.upsert('CustomFunctionSchema', own, { value: JSON.stringify(groups) }));
}

export function getCustomFunctionData<T>(): T[] | undefined {
  const own = owner();
  const row = own && LocalStore.first('CustomFunctionSchema', own);
  return row && parse<T[]>(row.value);
}
