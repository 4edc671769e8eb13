/*
 * Lets the user pick a date or time on wheels, one for each part that the mode asks for. `startOf`
 * turns the selected value into a date within the rules, and `wheelsFor` derives the wheels from
 * the date now chosen. A turned wheel reports an index into its values, `setPart` makes a new date
 * of it, and the wheels are derived afresh. The caller hears of the date only on confirming,
 * written in the form of the mode.
 */
import dayjs from 'dayjs';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import {
  type DatePart,
  type DatePickerMode,
  type DateRules,
  hasWeekday,
  setPart,
  startOf,
  wheelsFor,
  writeDate,
} from './dateWheels';
import { PickerSheet } from './PickerSheet';
import { Wheel } from './Wheel';
import '@/ui/texts';

export { datePickerType } from './dateWheels';

export interface DatePickerHandle {
  show(): void;
  hide(): void;
}

interface DatePickerProps {
  ref?: Ref<DatePickerHandle>;
  /** One of `datePickerType`; it also says how the value is written. */
  datePickerMode: DatePickerMode;
  title?: string;
  selectedValue?: string;
  minYear?: number;
  maxYear?: number;
  /** Open from the start. */
  showPicker?: boolean;
  onPickerConfirm: (value: string) => void;
  onPickerCancel?: () => void;
}

const captions: Record<DatePart, string> = {
  year: 'mobile.module.overtime.datepickeryear',
  month: 'mobile.module.common.month',
  date: 'mobile.module.common.cnday',
  hour: 'mobile.module.overtime.datepickerhour',
  minute: 'mobile.module.overtime.datepickerminute',
};
/**
 * In the order of dayjs `day()`, where 0 is Sunday.
 */
const weekdays = ['sunday', 'monday', 'tuesday', 'wednesday', 'thurday', 'friday', 'saturday'];

/**
 * 5 becomes `05`, while a year keeps its four digits.
 */
const twoDigits = (value: number) => String(value).padStart(2, '0');
/**
 * A function, so the session is read at each drawing and not once on import. A missing, zero or
 * non-numeric setting gives 5.
 */
const minuteStep = () => Number(session.companyResponseData?.verNine?.timeControllerTimeInterval) || 5;

/** Picks a date, a time or both. It is gone before `onPickerConfirm` is called. */
export function DatePickerModal({ ref, showPicker = false, ...props }: DatePickerProps) {
  const sheet = useRef<ModalHandle>(null);
  useImperativeHandle(ref, () => ({ show: () => sheet.current?.open(), hide: () => sheet.current?.close() }));
  useEffect(() => {
    if (showPicker) sheet.current?.open();
  }, [showPicker]);

  const year = dayjs().year();
  // Without limits the years run from two before the current one to two after: 2023 to 2027 in
  // 2025.
  const { datePickerMode: mode, selectedValue, minYear = year - 2, maxYear = year + 2 } = props;
  const rules: DateRules = { mode, minYear, maxYear, minuteStep: minuteStep() };
  const first = startOf(selectedValue, rules);
  // `from` remembers the selected value that the wheels were turned under. Once the prop differs,
  // this state is passed over during the same drawing, without an effect, and the first turn after
  // that replaces it.
  const [own, setOwn] = useState({ start: first, date: first, from: selectedValue });
  // A value that comes later, often the one just chosen, is where it opens next time.
  const { start, date } = own.from === selectedValue ? own : { start: first, date: first };

  const cancel = () => {
    sheet.current?.close();
    // Forgets the turned wheels; otherwise the next opening would show the date that was just
    // given up.
    setOwn({ start: first, date: first, from: selectedValue });
    props.onPickerCancel?.();
  };
  const confirm = () => {
    sheet.current?.close();
    // The state stays as it is here. If the caller passes the new value back as `selectedValue`,
    // `from` no longer matches and that value becomes the start.
    props.onPickerConfirm(writeDate(date, mode));
  };

  const wheels = wheelsFor(date, start, rules);
  // Mode 1 is used for the summary whatever the picker's own mode, which only decides whether the
  // line is shown.
  const weekday = `${writeDate(date, 1)}  ${t(`mobile.consts.week.${weekdays[date.day()]}`)}`;
  return (
    <PickerSheet
      captions={wheels.map(({ part }) => t(captions[part]))}
      onCancel={cancel}
      onConfirm={confirm}
      ref={sheet}
      summary={hasWeekday(mode) ? weekday : undefined}
      title={props.title}
    >
      {wheels.map(({ part, values, chosen }) => (
        <Wheel
          index={values.indexOf(chosen)}
          items={values.map(twoDigits)}
          key={part}
          label={t(captions[part])}
          onChange={(index) =>
            setOwn({ start, date: setPart(date, part, values[index]!), from: selectedValue })
          }
        />
      ))}
    </PickerSheet>
  );
}
