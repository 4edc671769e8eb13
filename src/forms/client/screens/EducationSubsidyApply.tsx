/*
 * Builds the screen on which an employee claims an education subsidy for one or more children.
 * applyScreen takes the whole description as data: start gives the first values, blocks draws the
 * rows, checks judges the form and send hands it in. Row helpers bound to the form's type draw the
 * total and the guide link, while those bound to the entry's type draw what repeats per child.
 */
import { t } from '@/core/i18n';
import { applyScreen, itemList, newItem, rowsFor } from '../../common/apply';
import { Attachments, uploads } from '../../common/attachments';
import { GuideLink } from '../components/ReadingLink';
import {
  type ChildEduItem,
  type EducationSubsidy,
  educationSubsidyChecks,
  submitEducationSubsidyApply,
} from '../services/educationSubsidy';
import { getSubsidyProjects, getTerms } from '../services/lookups';
import { subsidyTotal } from '../services/subsidyTotal';
import '../texts';

/**
 * Each call makes its own Attachments, so two children don't share photos, and each takes one file
 * at most. subsidyProject and term are left out because they stay undefined until an option is
 * picked.
 */
const newChild = (): ChildEduItem => ({
  name: '',
  school: '',
  grade: '',
  subsidyAmount: '',
  remark: '',
  files: new Attachments({ limit: 1, upload: uploads.gateway }),
});

const Guide = () => <GuideLink page="EducationSubsidyRemark" />;

const row = rowsFor<EducationSubsidy>();
const child = rowsFor<ChildEduItem>();
const required = true;
/**
 * School, grade and remark share these settings, so a change here moves all three limits.
 */
const lines = { multiline: true, maxLength: { older: 800, newer: 200 } };

export default applyScreen<EducationSubsidy, undefined>({
  title: 'mobile.module.education.apply.title',
  help: ['mobile.module.education.apply.tips1', 'mobile.module.education.apply.tips2'],
  start: () => ({ children: [newItem(newChild())] }),
  blocks: [
    [
      row.value({
        title: 'mobile.module.education.apply.amount',
        // Worked out from the entries rather than stored: amounts of 1500.5 and 20,5 show as
        // 1521.00.
        value: ({ children }) => subsidyTotal(children),
      }),
    ],
    itemList<EducationSubsidy, ChildEduItem>('children', {
      title: (number) => `${t('mobile.module.languageSubsidy.formInfo')} ${number}`,
      fresh: newChild,
      rows: [
        child.text('name', { title: 'mobile.module.common.name', required, maxLength: 20 }),
        child.option('subsidyProject', {
          title: 'mobile.module.education.apply.item',
          required,
          load: getSubsidyProjects,
        }),
        child.text('school', { title: 'mobile.module.education.apply.school', required, ...lines }),
        child.text('grade', { title: 'mobile.module.education.apply.grade', required, ...lines }),
        child.option('term', { title: 'mobile.module.education.apply.semester', required, load: getTerms }),
        child.text('subsidyAmount', {
          title: 'mobile.module.education.apply.amount',
          required,
          keyboardType: 'decimal-pad',
          maxLength: 20,
        }),
        child.text('remark', { title: 'mobile.module.common.remark', ...lines }),
        child.files('files', { required }),
      ],
    }),
    row.own(Guide),
  ],
  checks: educationSubsidyChecks,
  send: submitEducationSubsidyApply,
  success: 'mobile.module.education.apply.success',
});
