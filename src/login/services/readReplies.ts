import { fieldsOf, isRecord, readList, readRecord, readRows, type Wire } from '@/core/read';
import type { CompanyResponse, LoginModes, UserInfo } from '@/core/session';

/** The record with these fields as texts; those that hold nothing are left out. All other fields pass. */
function withTexts(value: unknown, names: readonly string[]): Wire {
  const record = { ...readRecord(value) };
  const fields = fieldsOf(value);
  for (const name of names.filter((one) => one in record && typeof record[one] !== 'string')) {
    if (fields.text(name)) record[name] = fields.text(name);
    else delete record[name];
  }
  return record;
}

export const readEmployee = (reply: unknown): UserInfo =>
  withTexts(reply, [
    'LoginName',
    'EmpID',
    'EmpName',
    'EnglishName',
    'HeadImgUrl',
    'Position',
    'DeptName',
    'Gender',
    'BirthDay',
    'CardNum',
  ]);

/** Undefined for what tells nothing about the modes. */
export function readLoginModes(reply: unknown): LoginModes | undefined {
  if (!isRecord(reply)) return undefined;
  const modes: LoginModes = withTexts(reply, [
    'commonMode',
    'mobileMode',
    'mobileModeApp',
    'thirdMode',
    'thirdModeApp',
    'loginPriority',
    'twoFactorValidation',
  ]);
  if ('thirdUrls' in reply) {
    modes.thirdUrls = readRows(reply.thirdUrls, (row) =>
      row.has('loginUrl')
        ? { ...row.wire, loginUrl: row.text('loginUrl'), displayName: row.text('displayName') }
        : undefined,
    );
  }
  // Unless passwords were ruled out, they are the way in where no other is named.
  if (!modes.commonMode && modes.mobileMode !== 'Y' && modes.thirdMode !== 'Y') modes.commonMode = 'Y';
  return modes;
}

export function readConfiguration(reply: unknown): CompanyResponse {
  if (!isRecord(reply)) throw new Error('not a configuration');
  const configuration = { ...reply };
  if ('version' in reply) configuration.version = readList(reply.version).filter(isRecord);
  const { verEight } = reply;
  if (isRecord(verEight) && 'workflowForm' in verEight) {
    const workflowForm = readRows(verEight.workflowForm, (row) => ({
      ...row.wire,
      FormType: row.text('FormType'),
      IsUseNewWorkflow: row.flag('IsUseNewWorkflow'),
    }));
    configuration.verEight = { ...verEight, workflowForm };
  }
  return configuration;
}
