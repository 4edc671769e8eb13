/*
 * Defines the form with which an employee appeals against an exception: its data, the fields that
 * a reply shows, and the forms that a new sandbox starts with. The timesheet reads these forms
 * back, finds them by date and planned time, and puts the corrected time in place of the punch
 * once the form is approved. The seeds are built from the roster, so that they fall on days with a
 * shift.
 */
import type { Text } from '../data/text';
import { addDays } from '../data/times';
import { attachmentLists, sample as samples } from '../files';
import { type Cast, defineKind, inEveryState } from '../forms/kind';
import { itemFields } from '../forms/replies';
import { shiftOn } from '../schedule/roster';
import { timesOf } from '../schedule/shifts';
import { exceptionKinds, reasons } from './catalogue';

export interface Appeal {
  name: Text;
  date: string;
  /**
   * Together with the date, this is the key by which the timesheet finds the appeal. For an
   * absence it has to be the first planned time of the day.
   */
  planned: string;
  /** Empty: there was no punch. */
  actual: string;
  /**
   * Either a bare time or a date and a time. The timesheet uses the last five characters, so the
   * text must end in HH:MM.
   */
  corrected: string;
  reason: Text;
  remark: Text;
}

/** The employee didn't punch out on that day, or on the last working day before it. */
function sample(cast: Cast, offset: number): Appeal {
  const date = cast.day(offset);
  const { endTime } = timesOf(shiftOn(cast.state, cast.employee, date));
  // Days without an end time are skipped one by one, down to an offset of -60, which ends the
  // recursion even if that day has none either. Below, the corrected time differs from the planned
  // one only if that ends in 0: 18:00 becomes 18:05, but 17:45 stays.
  if (!endTime && offset > -60) return sample(cast, offset - 1);
  return {
    name: exceptionKinds.M.name,
    date,
    planned: endTime,
    actual: '',
    corrected: endTime.replace(/0$/, '5'),
    reason: reasons[0]!.text,
    remark: { en: 'I helped a customer to her car.', zh: '送顾客去停车场。' },
  };
}

/**
 * Gives the seeds a correction that includes a date, as for someone who left after midnight.
 */
const pastMidnight = (appeal: Appeal): Appeal => ({
  ...appeal,
  corrected: `${addDays(appeal.date, 1)} 00:10`,
});

export const exception = defineKind<Appeal>({
  type: 'ExceptionHandlingprocess',
  name: { en: 'Exception appeal', zh: '异常申诉' },
  prefix: 'EX',
  record: 'history',
  fields: ({ data }, { language }) => ({
    ExceptionName: data.name[language],
    ExceptionDate: data.date,
    PlanPunchTime: data.planned,
    ActualPunchTime: data.actual,
    ModifiedPunchTime: data.corrected,
    Reason: data.reason[language],
    ReasonDetail: data.remark[language],
  }),
  reply(usual, { items }, call) {
    // A reply that already has a List stays as it is. Otherwise each item becomes one row of data,
    // and the files of all items are gathered into common lists, where the Set keeps a shared file
    // from showing twice.
    if (usual.formDetail.List) return usual;
    const data = items.map((item) => itemFields(item, call, false));
    const files = attachmentLists(call, [...new Set(items.flatMap((item) => item.files))]);
    return { ...usual, formDetail: { ...usual.formDetail, ...files, data } };
  },
  // The offsets lie five days apart, -2 for 0 and -7 for 1, so that the samples start their search
  // on different days.
  seeds: (cast) => [
    ...inEveryState((nth) => sample(cast, -2 - nth * 5), [samples.photo]),
    { stage: 'unsent', daysAgo: 2, data: sample(cast, -3) },
    {
      stage: 'approved',
      daysAgo: 24,
      children: [
        { data: sample(cast, -28), files: [samples.photo] },
        { data: pastMidnight(sample(cast, -25)) },
      ],
    },
  ],
});
