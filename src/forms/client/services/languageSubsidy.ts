/*
 * Checks and sends a claim for one or more language courses. The checks run from missing entries
 * through amounts to the order of the dates, and each stage looks at all the courses. On
 * submission each course is turned into the gateway's field names, its amounts are converted from
 * text, and the list is sent as one request.
 */
import { UrlCatalog } from '@/core/net/catalogue';
import {
  type Check,
  type Choice,
  type Item,
  need,
  positiveAmount,
  positiveAmountProblem,
  sendToGateway,
} from '../../common/apply';
import type { Attachments } from '../../common/attachments';
import '../texts';

export interface CourseItem {
  courseLanguage?: Choice;
  courseOrganization: string;
  /**
   * The four dates are plain strings and are compared as such, so they must share one format that
   * sorts by time.
   */
  courseStartDate: string;
  courseEndDate: string;
  courseTotalAmount: string;
  settlementPeriodStartDate: string;
  settlementPeriodEndDate: string;
  subsidyAmount: string;
  remark: string;
  files: Attachments;
}

export interface LanguageSubsidy {
  courses: Item<CourseItem>[];
}

/**
 * Picks the keys of CourseItem that end in "Date", so inOrder can't be given an amount or a remark
 * by mistake. A new field with that ending joins by itself.
 */
type DateKey = Extract<keyof CourseItem, `${string}Date`>;

/**
 * Gives a truthy or falsy value, not strictly a boolean, which is enough for every(). Texts of
 * blanks only count as empty.
 */
const isFilled = (course: CourseItem) =>
  course.courseLanguage &&
  [course.courseOrganization, course.courseTotalAmount, course.subsidyAmount].every((text) => text.trim()) &&
  course.files.items.length > 0;

/**
 * The tuition is judged before the subsidy, so a course with both wrong reports the tuition.
 */
const amountProblem = (course: CourseItem) =>
  positiveAmountProblem(course.courseTotalAmount, 'mobile.module.languageSubsidy.totalTuitionRequired') ??
  positiveAmountProblem(course.subsidyAmount, 'mobile.module.languageSubsidy.subsidyAmountRequired');

/**
 * Builds a check that holds if no course has the first date after the second. Equal dates pass, so
 * a course of one day is fine. The comparison is by text: '03-09' <= '03-10' holds, but without
 * the padding '3-9' <= '3-10' doesn't.
 */
const inOrder = (first: DateKey, second: DateKey, key: string) =>
  need<LanguageSubsidy>(({ courses }) => courses.every((course) => course[first] <= course[second]), key);

/**
 * An empty list is refused explicitly, because every() is true for it. Of several wrong amounts,
 * the first course's is reported. The date checks together demand course start <= claim start <=
 * claim end <= course end. A course from 1 March to 30 June with a claim from 15 February passes
 * the first of them and fails the second.
 */
export const languageSubsidyChecks: Check<LanguageSubsidy>[] = [
  need(
    ({ courses }) => courses.length > 0 && courses.every(isFilled),
    'mobile.module.education.apply.emptyerr',
  ),
  ({ courses }) => courses.map(amountProblem).find(Boolean),
  inOrder('courseStartDate', 'courseEndDate', 'mobile.module.languageSubsidy.courseEndReuqired'),
  inOrder('courseStartDate', 'settlementPeriodStartDate', 'mobile.module.languageSubsidy.settlementReuqired'),
  inOrder('settlementPeriodEndDate', 'courseEndDate', 'mobile.module.languageSubsidy.settlementReuqired'),
  inOrder(
    'settlementPeriodStartDate',
    'settlementPeriodEndDate',
    'mobile.module.languageSubsidy.settlementEndReuqired',
  ),
];

/**
 * Leaves out the word "Period" from the claim's dates and sends the language as courseId. The
 * amounts are converted without any handling of bad text here, so amountProblem has to have passed
 * before.
 */
const courseBody = async (course: CourseItem) => ({
  courseId: course.courseLanguage?.id,
  orgName: course.courseOrganization,
  courseStartDate: course.courseStartDate,
  courseEndDate: course.courseEndDate,
  settlementStartDate: course.settlementPeriodStartDate,
  settlementEndDate: course.settlementPeriodEndDate,
  subsidyAmount: positiveAmount(course.subsidyAmount),
  totalAmount: positiveAmount(course.courseTotalAmount),
  remark: course.remark,
  files: await course.files.ids(),
  trainingMainId: '',
});

export async function submitLanguageSubsidyForm({ courses }: LanguageSubsidy) {
  // The courses wait for their attachment ids at the same time, yet the list keeps their order.
  // One failure rejects the whole, before anything is sent.
  const personBenefitTrainingItemViewList = await Promise.all(courses.map(courseBody));
  const saveData = {
    id: '',
    processInstanceId: '',
    unitId: '',
    employeeId: '',
    personBenefitTrainingItemViewList,
  };
  return sendToGateway(UrlCatalog.submitLanguageSubsidyForm(), saveData, { isSubmit: true });
}
