import { addUrlParams, getCompanyCode } from '@/core/common';
import { AppConfig } from '@/core/config';
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';

const INDEX = '/public/h5/index.html';

/** Pages of the second performance system, by module code. */
const managerPages: Record<string, string> = {
  s010502: 'tqvChina-ability',
  s010503: 'tqvChina-myPerformance',
  s010508: 'pdp-target-audit',
  s010512: 'year-end-peformance-review',
  s010513: 'star-grade-calibration',
};

const spmPages: Record<string, string> = {
  s010180: 'commission-calculation',
  s010509: 'spm-index',
  s010420: 'dynamic-list',
  s010200: 'individual-performance',
  s010190: 'team-performance',
  s010390: 'target-setting',
};

/** These two read the person from their address. */
const withQuery = ['s010420', 's010390'];

const employee = () => fieldsOf(session.loginResponseData?.userInfo);
const spmUrl = () => fieldsOf(session.companyResponseData?.verEight).text('spmUrl');

/** Who is signed in, as the performance and the BI pages are told it. */
export const startUpRecord = () => ({
  sessionId: session.loginResponseData?.SessionId,
  language: AppConfig.appLanguage,
  companyCode: getCompanyCode(),
  userName: employee().text('EmpName'),
  empId: employee().text('EmpID'),
});

/** Empty where the tenant hasn't the system that the page belongs to. */
export function performanceAddress(code: string): string {
  const ofManager = managerPages[code];
  const base = ofManager
    ? fieldsOf(session.companyResponseData?.originConfig?.performanceManagerAddress).text('configValue')
    : spmUrl();
  const hash = ofManager ?? spmPages[code];
  if (!base || !code) return '';
  if (!hash) return base;
  const { sessionId, ...person } = startUpRecord();
  return `${withQuery.includes(code) ? addUrlParams(base + INDEX, person) : base + INDEX}#/${hash}`;
}

export function attachmentPageAddress(): string {
  const { userName, empId, companyCode } = startUpRecord();
  const personId = session.loginResponseData?.PersonID ?? '';
  const department = { deptId: employee().text('DeptId'), deptName: employee().text('DeptName') };
  return (
    spmUrl() && addUrlParams(spmUrl() + INDEX, { userName, empId, companyCode, personId, ...department })
  );
}
