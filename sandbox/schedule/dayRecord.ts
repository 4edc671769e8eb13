import type { Language } from '../data/text';
import type { State } from '../state';
import { entriesOn, shiftOn, type Worker } from './roster';
import { hoursOf, lengthOf, type Span, timesOf } from './shifts';

const span = ([startTime, endTime]: Span) => ({ startTime, endTime });

/** One day of one person, as most schedule endpoints answer it. */
export function dayRecord(state: State, worker: Worker, date: string, language: Language) {
  const shift = shiftOn(state, worker, date);
  const entries = entriesOn(state, worker, date);
  return {
    shiftDate: date,
    shiftName: shift?.name[language] ?? '',
    classCode: shift?.code ?? '',
    hours: shift ? hoursOf(shift) : -1,
    ...timesOf(shift),
    punchTimeList: (shift?.spans ?? []).map(([beginTime, endTime]) => ({ beginTime, endTime })),
    remark: shift?.remark?.[language] ?? '',
    isEvent: entries.length > 0 ? 'Y' : 'N',
    list: entries.map((entry) => ({
      type: entry.type,
      className: entry.name[language],
      ...span(entry.span),
      hours: entry.hours,
      unit: '1',
    })),
    taskList: (shift?.tasks ?? []).map((task) => ({
      taskName: task.name[language],
      ...span(task.span),
      hours: lengthOf(task.span),
    })),
    supports: shift?.support
      ? [{ supportUnitCode: shift.support.code, supportUnitName: shift.support.name[language] }]
      : [],
  };
}
