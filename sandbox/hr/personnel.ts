/*
 * Defines four kinds of personnel form: onboarding, departure, end of probation and personnel
 * change. They share `personnelKind`, which supplies the list fields, the seeds and the approval
 * record in list style. What is left to each is its wording, the key of its date, its files and
 * its detail. The details are mostly fixed sample text, picked in the caller's language when a
 * reply is built.
 */
import { departments } from '../data/people';
import type { Text } from '../data/text';
import { attachmentLists, fileUrl, sample } from '../files';
import type { Item } from '../forms/form';
import { defineKind, inEveryState } from '../forms/kind';
import type { Fields, SignedInCall } from '../wire/endpoint';

/** Whom the form is about, and from when it holds. These forms are filed on web pages. */
interface PersonnelChange {
  name: Text;
  employeeId: string;
  date: string;
}

interface Options {
  type: string;
  prefix: string;
  name: Text;
  /**
   * The key under which the date goes out, since it differs between the kinds.
   */
  dateField: string;
  files?: string[];
  detail(item: Item<PersonnelChange>, call: SignedInCall): Fields;
}

/**
 * Takes out the two options that are used here; the others pass to `defineKind` unchanged.
 */
const personnelKind = ({ dateField, files, ...kind }: Options) =>
  defineKind<PersonnelChange>({
    ...kind,
    record: 'list',
    // The list fields name the person the form is about, who is not its applicant. For a departure
    // the last key becomes `EffectDate`.
    fields: ({ data }, { language }) => ({
      TrueName: data.name[language],
      EmployeeId: data.employeeId,
      [dateField]: data.date,
    }),
    // The index keeps the samples apart: 2 gives the number M9021 and a date twelve days from
    // today.
    seeds: ({ day }) =>
      inEveryState(
        (nth) => ({ name: { en: 'Nina Zhou', zh: '周宁' }, employeeId: `M90${nth}1`, date: day(10 + nth) }),
        files,
      ),
  });

/**
 * Fixes the language once, so that the details can give both wordings side by side and get back
 * the right one.
 */
const wordsFor =
  ({ language }: SignedInCall) =>
  (en: string, zh: string) =>
    ({ en, zh })[language];

personnelKind({
  type: 'PROCESSENTRYAPPLICATIONFORM',
  prefix: 'EN',
  name: { en: 'Onboarding', zh: '入职' },
  dateField: 'AttendonDate',
  detail({ data }, call) {
    const say = wordsFor(call);
    // One block of a section: a text field for each pair of title and value, with the attachments
    // of the block beside them.
    const group = (files: string[], ...list: [string, string][]) => ({
      FieldInfoList: list.map(([Title, QASDefaultValue]) => ({ Title, QASDefaultValue, Type: 'text' })),
      ...attachmentLists(call, files),
    });
    // The former name is a string, so the reply carries that very word and not a missing field.
    const person = group(
      [sample.photo],
      [say('Name', '姓名'), data.name[call.language]],
      [say('First day', '入职日期'), data.date],
      [say('Former name', '曾用名'), 'undefined'],
    );
    const school = group(
      [sample.pdf],
      [say('School', '学校'), say('Lakeside College', '湖滨学院')],
      [say('Subject', '专业'), say('Retail management', '零售管理')],
    );
    return {
      EntryDatailList: [
        { Title: say('Person', '基本信息'), FieldList: [person] },
        { Title: say('Education', '教育经历'), FieldList: [school] },
      ],
    };
  },
});

personnelKind({
  type: 'PROCESSDISMISSIONFORM',
  prefix: 'DM',
  name: { en: 'Departure', zh: '离职' },
  dateField: 'EffectDate',
  files: [sample.note],
  // Nothing here depends on the item, so all departures read the same. Its name and date come from
  // the shared list fields, which a detail includes.
  detail(_, call) {
    const say = wordsFor(call);
    return {
      DimissionType: say('At own request', '主动离职'),
      DimissionReason: say('Moving away', '迁居'),
      CompanyName: call.tenant.name[call.language],
      EmpType: say('Full time', '全职'),
      ApplicantUnitName: departments.D100![call.language],
      Remark: say('Her family moves to Hangzhou at the end of the month.', '月底随家人迁往杭州。'),
    };
  },
});

personnelKind({
  type: 'PROCESSTRANSFERFORM',
  prefix: 'TF',
  name: { en: 'End of probation', zh: '转正' },
  dateField: 'ProBationDate',
  files: [sample.note, sample.pdf],
  // The files also go out as one string of addresses joined by commas, next to the attachment
  // lists that details get anyway.
  detail({ files }, call) {
    const say = wordsFor(call);
    return {
      JobName: say('Store associate', '门店店员'),
      PreJobName: say('Trainee', '实习店员'),
      EmpType: say('Full time', '全职'),
      ApplicantUnitName: departments.D100![call.language],
      Remark: say('Has passed all checks.', '各项考核均已通过。'),
      AttachmentUrl: files.map((id) => fileUrl(call, id)).join(','),
    };
  },
});

personnelKind({
  type: 'PROCESSADJUSTFORM',
  prefix: 'AD',
  name: { en: 'Personnel change', zh: '人事异动' },
  dateField: 'EffectDate',
  // Each row sets an old value against a new one. The post has no old value and sends it as empty
  // text, so the key is still there.
  detail(_, call) {
    const say = wordsFor(call);
    return {
      transactionItemsInfos: [
        {
          FieldsName: say('Department', '部门'),
          PreResultName: departments.D100![call.language],
          ResultName: departments.D200![call.language],
        },
        { FieldsName: say('Post', '岗位'), PreResultName: '', ResultName: say('Baker', '烘焙师') },
      ],
      AdjustType: say('Transfer', '调动'),
      Description: say('The bakery gets a second shift.', '烘焙部增开一个班次。'),
    };
  },
});
