/*
 * Takes in the forms of the client's own module: resignation, congratulation, pregnancy, training
 * and children's education. Each application reads the submitted data, checks it field by field,
 * and hands a newly built record to the book of forms. Amounts and dates that follow from other
 * fields are worked out again here and compared with what the app sent. Chosen options are stored
 * by their label, so a form can be shown without another lookup. For pregnancy, the last form can
 * also be read back to fill in the next one.
 */
import { addDays } from '../data/times';
import { file, itemsOf } from '../forms/book';
import type { FormKind } from '../forms/kind';
import { type Fields, refuse, type SignedInCall } from '../wire/endpoint';
import { childrenSubsidy, congratulation, pregnancy, resignation, trainingSubsidy } from './kinds';
import { optionOf } from './lookups';
import {
  amount,
  entries,
  expectValue,
  matching,
  optionalDay,
  optionalText,
  photos,
  requiredDay,
  requiredText,
  saveDataOf,
} from './saveData';
import { subsidyTypes } from './subsidyTypes';

/**
 * The arguments are complete before this runs, so a field that is refused leaves no form behind.
 */
function handIn(call: SignedInCall, kind: FormKind<Fields>, data: Fields) {
  const { id, number } = file(call, kind, { data });
  return { processInstanceId: id, formNo: number };
}

export function applyToResign(call: SignedInCall) {
  const data = saveDataOf(call);
  // The account may be empty but otherwise has digits only. The phone number is empty or has the
  // shape "+1 5550100": a plus sign, digits, one space, digits.
  return handIn(call, resignation, {
    resignationDate: requiredDay(data, 'resignationDate'),
    reasonLabel: optionOf('lookup-RESIGNATION_REASON', data.reason).label,
    accountName: matching(data, 'accountName', /^\d*$/),
    bankName: optionalText(data, 'bankName'),
    linkName: optionalText(data, 'linkName'),
    telePhone: matching(data, 'telePhone', /^(\+\d+ \d+)?$/),
    remark: optionalText(data, 'remark'),
    files: photos(call, data, 0),
  });
}

export function applyForCongratulation(call: SignedInCall) {
  const data = saveDataOf(call);
  const type = subsidyTypes.find(({ id }) => id === data.eventTypeId);
  // A subtype without an isValid flag is on offer; only an explicit false takes it off.
  const subType = type?.children.find(({ id, isValid = true }) => isValid && id === data.eventTypeDetailId);
  if (!type || !subType) return refuse('This occasion is not on offer.', '该补助类型不可申请。');
  // The funds are set by the subsidy type, not by the applicant. The app sends them along, and
  // they must agree with the table.
  expectValue(data, 'subsidyCompanyFund', subType.company);
  expectValue(data, 'subsidyEmployeeFund', subType.employee);
  expectValue(data, 'employeeId', call.person.employeeId);
  // Gifts go with the type Marriage and subtype codes up to 2. In other cases, the three gift
  // fields must be sent empty.
  if (type.code !== 'Marriage' || Number(subType.code) > 2)
    for (const name of ['gift', 'GiftId', 'giftLocation']) expectValue(data, name, '');
  return handIn(call, congratulation, {
    eventTypeLabel: type.name,
    eventTypeDetailLabel: subType.name,
    dateEvent: requiredDay(data, 'dateEvent'),
    subsidyCompanyFund: subType.company,
    subsidyEmployeeFund: subType.employee,
    gift: data.GiftId === '' ? '' : optionOf('lookup-TQVGIFT', data.GiftId).label,
    giftLocation: optionalText(data, 'giftLocation'),
    appliedPersonName: requiredText(data, 'appliedPersonName'),
    relationshipLabel: optionOf('lookup-RELATION', data.relationshipId).label,
    requestBirthDate: requiredDay(data, 'requestBirthDate'),
    files: photos(call, data, 1),
  });
}

export function reportPregnancy(call: SignedInCall) {
  const data = saveDataOf(call);
  if (!call.person.female) refuse('This form is for female employees.', '此表单仅限女性员工。');
  const expectedDeliverDate = requiredDay(data, 'expectedDeliverDate');
  // Both dates are counted back from the expected delivery: 196 days are 28 weeks, which leaves 12
  // of 40, and 27 days are one short of four weeks. The app has to arrive at the same dates.
  expectValue(data, 'date12WeeksPregnancy', addDays(expectedDeliverDate, -196));
  expectValue(data, 'date36WeeksPregnancy', addDays(expectedDeliverDate, -27));
  // The status is stored as an id as well as a label, because lastPregnancy returns the id.
  return handIn(call, pregnancy, {
    expectedDeliverDate,
    pregnancyStatus: data.pregnancyStatus,
    pregnancyStatusLabel: optionOf('lookup-Pregnancy_YesNo', data.pregnancyStatus).label,
    actualDeliverDate: optionalDay(data, 'actualDeliverDate'),
    gestationEndDate: optionalDay(data, 'gestationEndDate'),
    linkName: optionalText(data, 'linkName'),
    files: photos(call, data, 1),
  });
}

export function lastPregnancy({ state, person }: SignedInCall) {
  // Takes the newest form that is waiting or approved; one with another status, such as a rejected
  // one, is passed over. The sort works on the array that filter made, not on the book's own.
  // Without such a form, the reply is null.
  const [last] = itemsOf(state, pregnancy, person)
    .filter(({ status }) => status === 'ACTIVE' || status === 'COMPLETED')
    .sort((a, b) => b.form.appliedAt.getTime() - a.form.appliedAt.getTime());
  if (!last) return null;
  const { expectedDeliverDate, pregnancyStatus, actualDeliverDate, gestationEndDate, linkName } = last.data;
  return {
    expectedDeliverDate,
    pregnancyStatus,
    actualDeliverDate,
    gestationEndDate,
    linkName: typeof linkName === 'string' ? linkName : '',
  };
}

export function applyForTraining(call: SignedInCall) {
  const courses = entries(saveDataOf(call, { isSubmit: true }), 'personBenefitTrainingItemViewList').map(
    (course) => {
      // The names stand in the order that the dates must follow: the settlement period lies within
      // the course.
      const names = ['courseStartDate', 'settlementStartDate', 'settlementEndDate', 'courseEndDate'];
      const days = names.map((name) => requiredDay(course, name));
      // The dates are compared with a sorted copy of themselves; sorting in place would make the
      // two sides equal. The same day twice is allowed, but a settlement that starts before the
      // course is refused.
      if (String(days) !== String([...days].sort())) refuse('The dates are out of order.', '日期顺序有误。');
      return {
        ...Object.fromEntries(names.map((name, at) => [name, days[at]])),
        courseLabel: optionOf('lookup-LANGUAGE', course.courseId).label,
        orgName: requiredText(course, 'orgName'),
        totalAmount: amount(course, 'totalAmount'),
        subsidyAmount: amount(course, 'subsidyAmount'),
        remark: optionalText(course, 'remark'),
        files: photos(call, course, 1),
      };
    },
  );
  return handIn(call, trainingSubsidy, { personBenefitTrainingItemViewList: courses });
}

export function applyForChildren(call: SignedInCall) {
  const data = saveDataOf(call, { isSubmit: true });
  expectValue(data, 'employeeId', call.person.employeeId);
  const children = entries(data, 'personBenefitChildEdu').map((child) => ({
    name: requiredText(child, 'name'),
    subsidyProject: optionOf('lookup-SUBSIDY_PROJECT', child.subsidyProjectId).label,
    school: requiredText(child, 'school'),
    grade: requiredText(child, 'grade'),
    term: optionOf('lookup-TERM', child.termId).label,
    subsidyAmount: amount(child, 'subsidyAmount'),
    remark: optionalText(child, 'remark'),
    files: photos(call, child, 1, 1),
  }));
  // Adds up in whole cents, since fractions would drift: 0.1 + 0.2 isn't exactly 0.3, but 10 + 20
  // gives 30 and thus "0.30". The total in the data has to be text with two decimals, so "0.3"
  // wouldn't match.
  const cents = children.reduce((total, child) => total + Math.round(child.subsidyAmount * 100), 0);
  expectValue(data, 'subsidyAmount', (cents / 100).toFixed(2));
  return handIn(call, childrenSubsidy, { subsidyAmount: cents / 100, personBenefitChildEdu: children });
}
