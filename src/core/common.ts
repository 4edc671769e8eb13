import { getConfig } from '@/core/db';
import { device } from '@/core/device';
import { type CompanyResponse, type ModuleGroup, session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

const tenant = new CompanyHelper();

export const getCompanyCode = () => tenant.getCompanyCode();

/** The festival icon kept on this phone; '' when there is none. */
export const readIconInfo = () => getConfig('iconCode')?.value ?? '';

/** The picture of a festival icon code such as "1-2019"; '' for a festival that the app has no icon for. */
export function parseIconData(code: string): string {
  const [kind, year, ...rest] = code.split('-');
  if (year !== '2019' || rest.length > 0) return '';
  const newYear = kind === '1';
  if (device.isIos) return `${newYear ? `chinaNewYear${year}` : 'default'}1024×1024`;
  return newYear ? `china_new_year${year}` : 'icon_launcher';
}

/** Which customer's variant of a module the tenant uses; 1 is the standard. */
export function getVersionId(versions: CompanyResponse['version'], moduleCode: string): number {
  return Number(versions?.findLast((item) => item.moduleCode === moduleCode)?.companyCode) || 1;
}

/** Whether forms of that type run on the new workflow. To-dos and store support never do. */
export function getNewWorkflowParams(formType: string): boolean {
  if (formType === 'Others') return false;
  const forms = session.companyResponseData?.verEight?.workflowForm ?? [];
  return forms.some(({ FormType, IsUseNewWorkflow }) => FormType === formType && IsUseNewWorkflow);
}

/** A list as back ends send it: an empty one may come as a text, and an entry may be missing. */
export const listOf = <T>(list: readonly (T | null)[] | '' | null | undefined): T[] =>
  Array.isArray(list) ? list.filter((one) => one != null) : [];

/** How many there are: some back ends send texts, or less than nothing. */
export function toCount(value: unknown): number {
  const count = Math.floor(Number(value));
  return count > 0 && Number.isFinite(count) ? count : 0;
}

export function findModuleList(
  groups: readonly ModuleGroup[] | undefined,
  groupId: string,
): ModuleGroup['ModuleList'] {
  return groups?.find((group) => group.groupId === groupId)?.ModuleList ?? [];
}

const option = (name: string) => session.companyResponseData?.originConfig?.[name]?.configEnable;

/** Shown unless the tenant has switched it off; feedback needs a tenant to go to. */
export const isDisplayAppHelpAndFeedback = () =>
  session.companyResponseData !== undefined && option('appHelpAndFeedback') !== false;

/** Whether the tenant's approvals go by task levels, the newer workflow. */
export const isDD = () => option('taskLevelWorkflow') ?? false;

/** Whether the tenant's e-signature needs certificates of the CFCA. */
export const isCFCA = () => option('electronicSignatureCFCA') ?? false;

/** Adds query items in the record's order, before a "#". */
export function addUrlParams(address: string, params: Record<string, string | number>): string {
  const [, base = '', fragment = ''] = /^([^#]*)(.*)$/s.exec(address) ?? [];
  const items = Object.entries(params).map(
    ([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`,
  );
  const joint = !base.includes('?') ? '?' : /[?&]$/.test(base) ? '' : '&';
  return base + joint + items.join('&') + fragment;
}

/** Services that a tenant doesn't have come without an address. */
export const checkHttp = (address: string | null | undefined) => /^https?:\/\/[^/]/i.test(address ?? '');

/** The image source of a picture that the back end sends as Base64. */
export const convertBase64ToImage = (data: string) => ({ uri: `data:image/jpeg;base64,${data}` });
