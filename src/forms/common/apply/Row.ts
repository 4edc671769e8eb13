import { type ComponentType, memo } from 'react';
import { t } from '@/core/i18n';
import type { Form, Loader } from './Form';

/** Fixed, or worked out from the entries. */
export type Derived<V, T> = T | ((values: V) => T);

/** A text key, or a function that gives the finished text. */
export type Wording<V> = string | ((values: V) => string | undefined);

/** The entries of a form that can hold a `T`. */
export type KeyOf<V, T> = { [K in keyof V]-?: V[K] extends T ? K : never }[keyof V] & string;

export interface RowOptions<V> {
  title: Wording<V>;
  /** Only the mark: what is refused, and in which order, the form's checks say. */
  required?: Derived<V, boolean>;
  when?(values: V): boolean;
  locked?: Derived<V, boolean>;
  note?: Wording<V>;
}

export interface Row<V> {
  View: ComponentType<{ form: Form<V> }>;
  when?(values: V): boolean;
  /** The lists to ask for when the form opens. */
  loads?: readonly Loader<unknown>[];
}

export const derive = <V, T>(given: Derived<V, T>, values: V): T =>
  typeof given === 'function' ? (given as (values: V) => T)(values) : given;

export const word = <V>(wording: Wording<V> | undefined, values: V): string | undefined =>
  typeof wording === 'string' ? t(wording) : wording?.(values);

export const frameOf = <V>(options: RowOptions<V>, values: V) => ({
  title: word(options.title, values),
  note: word(options.note, values),
  isRequired: derive(options.required ?? false, values),
  isLocked: derive(options.locked ?? false, values),
});

export const rowOf = <V>(View: Row<V>['View'], { when }: Pick<Row<V>, 'when'> = {}): Row<V> => ({
  View: memo(View),
  when,
});

export const write = <V>(form: Form<V>, key: keyof V, value: unknown) =>
  form.set({ [key]: value } as Partial<V>);
