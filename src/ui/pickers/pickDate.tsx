/*
 * Asks for a date, a time or parts of them with one wheel per part, and resolves to a text in the
 * mode's format, or to undefined. The wheels share one date as their state: dateWheels derives
 * them from it on each drawing, a turn changes one part of it, and confirming writes it out. The
 * exported functions differ only in their mode.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { parseWallTime } from '@/core/dates';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { type Abortable, present } from '@/ui/overlays/present';
import {
  type DatePart,
  type DatePickerMode,
  type DateRules,
  datePickerType,
  hasWeekday,
  setPart,
  startOf,
  wheelsFor,
  withinLimits,
  writeDate,
} from './dateWheels';
import { PickerSheet } from './PickerSheet';
import { useChoice } from './useChoice';
import { Wheel } from './Wheel';
import '@/ui/texts';

export interface DateOptions extends Abortable {
  title?: string;
  /** Where the wheels start; by default now. */
  value?: string;
  /** Written like the answer. By default two years before and after this one. */
  min?: string;
  /**
   * A day without a time counts to its end, so "2026-04-10" still allows 18:00 on that day.
   */
  max?: string;
  /** By default the tenant's. */
  minuteStep?: number;
}

const captions: Record<DatePart, string> = {
  year: 'mobile.module.overtime.datepickeryear',
  month: 'mobile.module.common.month',
  date: 'mobile.module.common.cnday',
  hour: 'mobile.module.overtime.datepickerhour',
  minute: 'mobile.module.overtime.datepickerminute',
};
/**
 * In the order of dayjs's day(), where Sunday is 0.
 */
const weekdays = ['sunday', 'monday', 'tuesday', 'wednesday', 'thurday', 'friday', 'saturday'];
const YEARS_AROUND = 2;

const twoDigits = (value: number) => String(value).padStart(2, '0');

function rulesOf(mode: DatePickerMode, { value, min, max, minuteStep }: DateOptions): DateRules {
  const now = dayjs().year();
  // A value from long ago stays on offer, or confirming would change it unnoticed.
  const years = [value, min, max].map((text) => parseWallTime(text ?? '')?.year() ?? now);
  // A step of 0 or one that is no number falls through to the next source and at last to 5, since
  // no minutes could be counted with it.
  return {
    mode,
    min,
    max,
    minYear: Math.min(now - YEARS_AROUND, ...years),
    maxYear: Math.max(now + YEARS_AROUND, ...years),
    minuteStep: minuteStep || Number(session.companyResponseData?.verNine?.timeControllerTimeInterval) || 5,
  };
}

interface Props extends Pick<DateOptions, 'title' | 'value'> {
  rules: DateRules;
  onAnswer: (value: string) => void;
  onCancel: () => void;
}

function DatePicker({ title, value, rules, onAnswer, onCancel }: Props) {
  // Fixed while the sheet is open: its minute stays on offer, so after a turn from 08:37 to 08:45
  // the 37 can still be chosen.
  const [start] = useState(() => startOf(value, rules));
  const [date, setDate, newest] = useChoice(() => start);
  const wheels = wheelsFor(date, start, rules);
  const day = `${writeDate(date, datePickerType.dateMode)}  ${t(`mobile.consts.week.${weekdays[date.day()]}`)}`;
  // A turn of one wheel can pass a limit through another part: from 2026-03-20 with April 10 as
  // the last day, turning to April gives April 20, which withinLimits brings back to April 10.
  return (
    <PickerSheet
      captions={wheels.map(({ part }) => t(captions[part]))}
      isFigure
      onCancel={onCancel}
      onConfirm={() => onAnswer(writeDate(newest.current, rules.mode))}
      summary={hasWeekday(rules.mode) ? day : undefined}
      title={title}
    >
      {wheels.map(({ part, values, chosen }) => (
        <Wheel
          index={values.indexOf(chosen)}
          items={values.map(twoDigits)}
          key={part}
          label={t(captions[part])}
          onChange={(index) => setDate((now) => withinLimits(setPart(now, part, values[index]!), rules))}
        />
      ))}
    </PickerSheet>
  );
}

const picker =
  (mode: DatePickerMode) =>
  (options: DateOptions = {}): Promise<string | undefined> =>
    present<string>(
      (answer, cancel) => (
        <DatePicker
          onAnswer={answer}
          onCancel={cancel}
          rules={rulesOf(mode, options)}
          title={options.title}
          value={options.value}
        />
      ),
      options,
    );

/** "2026-03-08" */
export const pickDate = picker(datePickerType.dateMode);
/** "09:30" */
export const pickTime = picker(datePickerType.timeMode);
/** "2026-03-08 09:30" */
export const pickDateTime = picker(datePickerType.dateTimeMode);
/** "2026-03" */
export const pickMonth = picker(datePickerType.yearMonthMode);
/** "03-08" */
export const pickMonthDay = picker(datePickerType.monthDayMode);
