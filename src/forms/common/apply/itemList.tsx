// biome-ignore-all lint/correctness/noComponentHookFactories: called once for each table, never while rendering
import { memo, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { FormSection } from '@/ui/forms/FormSection';
import { vars } from '@/ui/theme';
import { type Form, useValues } from './Form';
import { BareRows, loadsOf } from './FormRows';
import { type KeyOf, type Row, rowOf, type Wording, word, write } from './Row';
import '../texts';
import '@/forms/texts';

/** The key keeps a picked value, a photo and a text with their item while others are deleted. */
export type Item<I> = I & { key: number };

let keys = 0;

export const newItem = <I,>(values: I): Item<I> => ({ ...values, key: ++keys });

interface Options<V, I> {
  /** Of the item at this place, counted from 1. */
  title(number: number): string;
  fresh(values: V): I;
  rows: readonly Row<I>[];
  /** In place of "Add". */
  addTitle?: Wording<V>;
  /** How many must stay; none unless given. */
  min?: number;
  max?: number;
}

/** A card of rows for each item of a list, with "delete" on each and "add" below. */
export function itemList<V, I>(key: KeyOf<V, readonly Item<I>[]>, options: Options<V, I>): Row<V> {
  const { rows, min = 0, max = Number.POSITIVE_INFINITY } = options;
  const itemsIn = (values: V) => values[key] as readonly Item<I>[];

  function formOfItem(form: Form<V>, itemKey: number): Form<I> {
    let last: Item<I>;
    return {
      get values() {
        // A deleted item's rows read it once more before they go.
        last = itemsIn(form.values).find((item) => item.key === itemKey) ?? last;
        return last;
      },
      set: (part) =>
        write(
          form,
          key,
          itemsIn(form.values).map((item) => (item.key === itemKey ? { ...item, ...part } : item)),
        ),
      subscribe: form.subscribe,
      choices: form.choices,
    };
  }

  const ItemCard = memo(function ItemCard(props: {
    form: Form<V>;
    itemKey: number;
    title: string;
    canGo: boolean;
  }) {
    const { form, itemKey, title } = props;
    const item = useMemo(() => formOfItem(form, itemKey), [form, itemKey]);
    const remove = () =>
      write(
        form,
        key,
        itemsIn(form.values).filter((other) => other.key !== itemKey),
      );
    const end = props.canGo && (
      <Button
        label={t('mobile.apply.deleteitem', { title })}
        onPress={remove}
        size="small"
        style={styles.remove}
        textStyle={styles.danger}
        title={t('mobile.module.common.delete')}
        variant="text"
      />
    );
    return (
      <FormSection end={end} title={title}>
        <BareRows form={item} rows={rows} />
      </FormSection>
    );
  });

  const row = rowOf<V>(function ItemList({ form }) {
    const itemKeys = useValues(form, (values) => itemsIn(values).map((item) => item.key));
    const add = () => write(form, key, [...itemsIn(form.values), newItem(options.fresh(form.values))]);
    return (
      <>
        {itemKeys.map((itemKey, at) => (
          <ItemCard
            canGo={itemKeys.length > min}
            form={form}
            itemKey={itemKey}
            key={itemKey}
            title={options.title(at + 1)}
          />
        ))}
        {itemKeys.length < max && (
          <Button
            onPress={add}
            style={styles.add}
            title={word(options.addTitle, form.values) ?? t('mobile.module.common.add')}
            variant="tinted"
          />
        )}
      </>
    );
  });
  return { ...row, loads: loadsOf(rows) };
}

const styles = StyleSheet.create({
  remove: { marginVertical: -7, paddingHorizontal: 4 },
  danger: { color: vars.$danger_text_color },
  add: { marginTop: 12, marginHorizontal: vars.$page_horizontal_space },
});
