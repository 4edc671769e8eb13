/*
 * Tells which workflow a tenant uses for a form type, and which actions a person may take on it.
 * Rights are code strings; the check for signing looks in the same list that `rightsOf` gives out,
 * so the two agree.
 */
import type { Person } from '../data/people';
import { configurationOf, type Tenant } from '../data/tenants';
import type { SignType } from './workflow';

interface Configuration {
  verEight: { workflowForm?: { FormType: string; IsUseNewWorkflow: boolean }[] };
  originConfig: { taskLevelWorkflow?: { configEnable: boolean } };
}

/**
 * The cast names just the parts read here, and the compiler can't check it. Both outer sections
 * must exist; what is optional within them counts as off when absent.
 */
const configuration = (tenant: Tenant) => configurationOf(tenant, '') as unknown as Configuration;

export const usesNewWorkflow = (tenant: Tenant, type: string): boolean =>
  configuration(tenant).verEight.workflowForm?.some((one) => one.FormType === type && one.IsUseNewWorkflow) ??
  false;

/** The app's `isDD`. */
export const usesTaskLevels = (tenant: Tenant): boolean =>
  configuration(tenant).originConfig.taskLevelWorkflow?.configEnable ?? false;

/** The types with a right for each action. A trip counts as leave. */
const rightGroups: Record<string, string | undefined> = {
  PROCESSLEAVEFORM: '001',
  processTravelForm: '001',
  PROCESSBUSINESSTRAVELFORM: '001',
  PROCESSOVERTIMEFORM: '002',
  ExceptionHandlingprocess: '009',
  PROCESSCANCELFORM: '011',
};
const actions: Record<SignType, string> = { A: '001', R: '002', F: '003' };
/**
 * The right to agree to leave is 900110030, 001 and 001 joined: 900110030001001.
 */
const rightCode = (group: string, type: SignType) => `900110030${group}${actions[type]}`;

/**
 * Without the manager mark there are no rights at all. A manager gets twelve codes, a director
 * with that mark eight, since refusing is left out.
 */
export function rightsOf({ manager, loginName }: Person): string[] {
  const types: SignType[] = loginName === 'director' ? ['A', 'R'] : ['A', 'R', 'F'];
  const groups = manager ? ['001', '002', '009', '011'] : [];
  return groups.flatMap((group) => types.map((type) => rightCode(group, type)));
}

/** Forms without rights of their own can't be refused. */
export function maySign(person: Person, formType: string, type: SignType): boolean {
  // For a type outside the table the person isn't looked at: anyone may agree or send back.
  const group = rightGroups[formType];
  return group ? rightsOf(person).includes(rightCode(group, type)) : type !== 'F';
}
