/*
 * Checks and sends one education claim that is made up of several entries, each with its own
 * amount and attachments. The checks judge the entries one by one. On submission each entry
 * becomes a record in the gateway's terms, and a total over all of them is added. The amounts stay
 * text as typed until then, so the conversion relies on the checks having passed.
 */
import { readTypedAmount } from '@/core/decimal';
import { t } from '@/core/i18n';
import { UrlCatalog } from '@/core/net/catalogue';
import { beforeSending } from '@/core/outcome';
import { session } from '@/core/session';
import { knownRecord } from '@/login';
import {
  type Check,
  type Choice,
  type Item,
  need,
  positiveAmountProblem,
  sendToGateway,
} from '../../common/apply';
import type { Attachments } from '../../common/attachments';
import { subsidyTotal } from './subsidyTotal';
import '../texts';

export interface ChildEduItem {
  name: string;
  subsidyProject?: Choice;
  school: string;
  grade: string;
  term?: Choice;
  /**
   * The text as typed. It is parsed separately for the check, for the entry's own record and for
   * the total.
   */
  subsidyAmount: string;
  /**
   * The one field of an entry that no check looks at, so it may be empty.
   */
  remark: string;
  files: Attachments;
}

export interface EducationSubsidy {
  children: Item<ChildEduItem>[];
}

/**
 * Gives the first problem of one entry: empty fields, then the amount, then missing attachments. A
 * good entry gives false rather than undefined, which is why the caller filters with Boolean.
 */
function childProblem({ name, subsidyProject, school, grade, term, subsidyAmount, files }: ChildEduItem) {
  // A choice not yet made yields undefined and a text of blanks trims to '', and both fail here.
  const isFilled = [name, subsidyProject?.id, school, grade, term?.id].every((text) => text?.trim());
  if (!isFilled) return t('mobile.module.education.apply.emptyerr');
  // The attachments are looked at only if the amount yields null or undefined, so a message about
  // the amount wins over one about files.
  return (
    positiveAmountProblem(subsidyAmount, 'mobile.module.languageSubsidy.subsidyAmountRequired') ??
    (files.items.length === 0 && t('mobile.module.education.apply.emptyerr'))
  );
}

/**
 * The first check is needed because an empty list has no entry that could report a problem. With
 * several faulty entries the last one speaks: if the first and the third fail, the third's message
 * is shown.
 */
export const educationSubsidyChecks: Check<EducationSubsidy>[] = [
  need(({ children }) => children.length, 'mobile.module.education.apply.emptyerr'),
  ({ children }) => children.map(childProblem).filter(Boolean).at(-1),
];

/**
 * Sends both label and id of the project and the term, under separate keys. isShowAdd is true
 * while the entry still has room for another attachment, and false once it is full.
 */
const childBody = async (child: ChildEduItem) => ({
  name: child.name,
  subsidyProject: child.subsidyProject?.label,
  school: child.school,
  grade: child.grade,
  term: child.term?.label,
  location: '',
  subsidyAmount: readTypedAmount(child.subsidyAmount).amount,
  remark: child.remark,
  files: await child.files.ids(),
  isShowAdd: child.files.room > 0,
  id: '',
  personId: session.loginResponseData?.PersonID,
  subsidyProjectId: child.subsidyProject?.id,
  termId: child.term?.id,
});

/**
 * Waits for the employee record before it reads the session, and for every entry before it sends.
 */
export async function submitEducationSubsidyApply({ children }: EducationSubsidy) {
  await beforeSending(knownRecord('employee'));
  const user = session.loginResponseData?.userInfo;
  // The entries are prepared side by side but keep the order of the form. If one entry's
  // attachments fail, Promise.all rejects and nothing is sent. The total is text: a sum of 150.5
  // goes as '150.50', a sum of 0 as '0'.
  const saveData = {
    id: '',
    processInstanceId: '',
    unitId: user?.DeptId ?? '',
    employeeId: user?.EmpID ?? '',
    personBenefitChildEdu: await Promise.all(children.map(childBody)),
    bankName: '',
    bankAccount: '',
    supportByOtherInst: false,
    institution: '',
    otherSubsidyAmount: '',
    subsidyAmount: subsidyTotal(children),
  };
  return sendToGateway(UrlCatalog.applyEducationSubsidyForm(), saveData, { isSubmit: true });
}
