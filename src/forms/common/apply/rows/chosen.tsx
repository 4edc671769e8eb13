// biome-ignore-all lint/correctness/noComponentHookFactories: called once for each table, never while rendering
import { getYYYYMMDDFormat, getYYYYMMDDhhmmFormat, getYYYYMMFormat } from '@/core/dates';
import { OptionCard } from '@/ui/forms/OptionCard';
import { SwitchCard } from '@/ui/forms/SwitchCard';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { pick } from '@/ui/pickers/pick';
import { pickDate, pickDateTime, pickMonth, pickTime } from '@/ui/pickers/pickDate';
import { type Form, type Loader, useValues } from '../Form';
import {
  type Derived,
  derive,
  frameOf,
  type KeyOf,
  type Row,
  type RowOptions,
  rowOf,
  type Wording,
  word,
  write,
} from '../Row';

export interface PressOptions<V> extends RowOptions<V> {
  /** The empty text asks for a choice. */
  value(values: V): string;
  /** In place of the usual prompt. */
  placeholder?: Wording<V>;
  /** Opens a picker or a page, and sets what was chosen. A failure is shown. */
  onPress?(form: Form<V>): unknown;
  onClear?(form: Form<V>): void;
}

/**
 * Wraps the options in a card that subscribes to the form's entries. The options go to rowOf as
 * well, so that their `when` reaches the row and decides whether it is drawn. Without `onPress` or
 * `onClear` the card gets no handler at all, which makes a row that only shows its value.
 */
export function pressRow<V>(options: PressOptions<V>) {
  const { onPress, onClear } = options;
  return rowOf<V>(function PressRow({ form }) {
    const { isLocked, ...shown } = useValues(form, (values) => ({
      ...frameOf(options, values),
      detailText: options.value(values),
      placeholder: word(options.placeholder, values),
    }));
    // Awaiting inside the try catches a handler that throws at once as well as one whose promise
    // rejects; without it a rejection would go unhandled.
    const press = async () => {
      try {
        await onPress?.(form);
      } catch (error) {
        showError(error);
      }
    };
    return (
      <OptionCard
        {...shown}
        disabled={isLocked}
        onClear={onClear && (() => onClear(form))}
        onPress={onPress && press}
      />
    );
  }, options);
}

/**
 * Each mode pairs a picker with the function that turns the stored text into the shown one. A time
 * is shown exactly as it is stored, because `String` returns a string unchanged.
 */
const dateModes = {
  date: { open: pickDate, show: getYYYYMMDDFormat },
  dateTime: { open: pickDateTime, show: getYYYYMMDDhhmmFormat },
  month: { open: pickMonth, show: getYYYYMMFormat },
  time: { open: pickTime, show: String },
};

export interface DateOptions<V> extends RowOptions<V> {
  mode?: keyof typeof dateModes;
  placeholder?: Wording<V>;
  /** Where the wheels start while the row is empty; by default now. */
  initial?: Derived<V, string | undefined>;
  min?: Derived<V, string | undefined>;
  max?: Derived<V, string | undefined>;
  clearable?: boolean;
}

/**
 * Builds on pressRow and overrides its `value`, `onClear` and `onPress`; the spread comes first so
 * that these win.
 */
export function dateRow<V>(key: KeyOf<V, string>, options: DateOptions<V>) {
  const { open, show } = dateModes[options.mode ?? 'date'];
  return pressRow<V>({
    ...options,
    // An empty entry skips the formatter and gives "", which makes the card ask for a choice.
    value: (values) => (values[key] ? show(values[key] as string) : ''),
    onClear: options.clearable ? (form) => write(form, key, '') : undefined,
    // The start value and both bounds are worked out at the tap, so a bound that depends on
    // another entry follows its latest value.
    async onPress(form) {
      const { values } = form;
      const date = await open({
        title: word(options.title, values),
        value: (values[key] as string) || derive(options.initial, values),
        min: derive(options.min, values),
        max: derive(options.max, values),
      });
      // A picker that gives nothing back leaves the entry as it was.
      if (date) write(form, key, date);
    },
  });
}

export interface Choice {
  id: string;
  label: string;
}

export type ChoiceOptions<V, T> = RowOptions<V> & {
  clearable?: boolean;
  placeholder?: Wording<V>;
  /** The id that the picker opens on while the row is empty. */
  initial?: Derived<V, string | undefined>;
} & (
    | { options(values: V): readonly T[]; load?: undefined; lazy?: undefined }
    /** Asked for when the form opens, or with `lazy` at the first tap. A tap after a failure asks again. */
    | { load: Loader<T>; lazy?: boolean }
  );

/**
 * `K` stays a type parameter of its own so that the options have the type of that one entry, with
 * any fields beyond `id` and `label`. The whole chosen option is stored, not just its id.
 */
export function optionRow<V, K extends KeyOf<V, Choice | undefined>>(
  key: K,
  options: ChoiceOptions<V, NonNullable<V[K]> & Choice>,
): Row<V> {
  const chosenIn = (values: V) => values[key] as Choice | undefined;
  const row = pressRow<V>({
    ...options,
    value: (values) => chosenIn(values)?.label ?? '',
    onClear: options.clearable ? (form) => write(form, key, undefined) : undefined,
    async onPress(form) {
      const offered = options.load
        ? await withLoading(() => form.choices(options.load))
        : options.options(form.values);
      // Read after the list has arrived, so that a change made during the wait counts. A stored
      // choice wins over `initial`.
      const selected = chosenIn(form.values)?.id ?? derive(options.initial, form.values);
      const choice = await pick({
        title: word(options.title, form.values),
        options: offered,
        label: ({ label }) => label,
        // Compared by id, since a reloaded list may hold new objects for the same options.
        isSelected: ({ id }) => id === selected,
      });
      if (choice) write(form, key, choice);
    },
  });
  // Only a list that isn't lazy is announced to FormRows, which asks for it when the form opens.
  // Fixed options and lazy lists give an empty array.
  return { ...row, loads: options.load && !options.lazy ? [options.load] : [] };
}

/**
 * The new state comes from the card and is written as it is, not toggled from the stored one.
 */
export function switchRow<V>(key: KeyOf<V, boolean>, options: RowOptions<V>) {
  return rowOf<V>(function SwitchRow({ form }) {
    const { isLocked, ...shown } = useValues(form, (values) => ({
      ...frameOf(options, values),
      switchState: values[key] as boolean,
    }));
    return <SwitchCard {...shown} disabled={isLocked} onPress={(isOn) => write(form, key, isOn)} />;
  }, options);
}
