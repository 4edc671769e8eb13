/*
 * Builds the screen for claiming a subsidy on language courses, one list entry per course. The
 * description given to applyScreen joins the row helpers, the total and the service's checks and
 * send function. newCourse supplies both the entry the form opens with and those added later. The
 * guide link sits below the list and touches no form value.
 */
import { getNowFormatDate } from '@/core/dates';
import { t } from '@/core/i18n';
import { applyScreen, itemList, newItem, rowsFor } from '../../common/apply';
import { Attachments, uploads } from '../../common/attachments';
import { GuideLink } from '../components/ReadingLink';
import {
  type CourseItem,
  type LanguageSubsidy,
  languageSubsidyChecks,
  submitLanguageSubsidyForm,
} from '../services/languageSubsidy';
import { getCourseLanguages } from '../services/lookups';
import { subsidyTotal } from '../services/subsidyTotal';
import '../texts';

/**
 * A function and not a constant, because each entry needs its own Attachments and a date read when
 * it is added. courseLanguage is left out and stays undefined until picked.
 */
function newCourse(): CourseItem {
  // Read once, so the four dates agree even when midnight passes in between. Equal dates pass the
  // checks, which want no end before its start and the claimed period within the course, so an
  // untouched entry has valid dates.
  const today = getNowFormatDate();
  return {
    courseOrganization: '',
    courseStartDate: today,
    courseEndDate: today,
    courseTotalAmount: '',
    settlementPeriodStartDate: today,
    settlementPeriodEndDate: today,
    subsidyAmount: '',
    remark: '',
    files: new Attachments({ upload: uploads.gateway }),
  };
}

const Guide = () => <GuideLink page="LanguageApplicationGuidePage" />;

const row = rowsFor<LanguageSubsidy>();
const course = rowsFor<CourseItem>();
const required = true;

export default applyScreen<LanguageSubsidy, undefined>({
  title: 'mobile.module.languageSubsidy.title',
  start: () => ({ courses: [newItem(newCourse())] }),
  blocks: [
    [
      row.value({
        title: 'mobile.module.education.apply.amount',
        // Sums the subsidyAmount of the entries, not courseTotalAmount: a course costing 1200.50
        // with 12.50 claimed adds 12.50.
        value: ({ courses }) => subsidyTotal(courses),
      }),
    ],
    itemList<LanguageSubsidy, CourseItem>('courses', {
      // The education form uses the same heading key, so a new wording changes both.
      title: (number) => `${t('mobile.module.languageSubsidy.formInfo')} ${number}`,
      fresh: newCourse,
      rows: [
        course.option('courseLanguage', {
          title: 'mobile.module.languageSubsidy.language',
          required,
          load: getCourseLanguages,
        }),
        course.text('courseOrganization', {
          title: 'mobile.module.languageSubsidy.Institution',
          required,
          multiline: true,
          maxLength: { older: 800, newer: 999 },
        }),
        course.date('courseStartDate', { title: 'mobile.module.languageSubsidy.courseStart', required }),
        course.date('courseEndDate', { title: 'mobile.module.languageSubsidy.courseEnd', required }),
        course.text('courseTotalAmount', {
          title: 'mobile.module.languageSubsidy.totalTuition',
          required,
          keepPoint: 2,
        }),
        course.date('settlementPeriodStartDate', {
          title: 'mobile.module.languageSubsidy.settlementStart',
          required,
        }),
        course.date('settlementPeriodEndDate', {
          title: 'mobile.module.languageSubsidy.settlementEnd',
          required,
        }),
        course.text('subsidyAmount', {
          title: 'mobile.module.languageSubsidy.subsidyAmount',
          required,
          keepPoint: 2,
        }),
        course.text('remark', {
          title: 'mobile.module.common.remark',
          multiline: true,
          maxLength: { older: 800, newer: 200 },
        }),
        course.files('files', { required }),
      ],
    }),
    row.own(Guide),
  ],
  checks: languageSubsidyChecks,
  send: submitLanguageSubsidyForm,
  success: 'mobile.module.languageSubsidy.applySuccess',
});
