import { useEffect } from 'react';
import { FormSection } from '@/ui/forms/FormSection';
import { showError } from '@/ui/overlays/showError';
import { type Form, useValues } from './Form';
import type { Row } from './Row';

/** A list is a card of rows; a single row stands on the page as it is. */
export type Block<V> = readonly Row<V>[] | Row<V>;

interface Props<V> {
  form: Form<V>;
  rows: readonly Row<V>[];
}

const useShown = <V,>({ form, rows }: Props<V>) =>
  useValues(form, (values) => rows.map(({ when }) => when?.(values) ?? true));

export function BareRows<V>(props: Props<V>) {
  const shown = useShown(props);
  // biome-ignore lint/suspicious/noArrayIndexKey: the table is fixed
  return props.rows.map(({ View }, at) => shown[at] && <View form={props.form} key={at} />);
}

function RowCard<V>(props: Props<V>) {
  if (!useShown(props).includes(true)) return null;
  return (
    <FormSection>
      <BareRows {...props} />
    </FormSection>
  );
}

export const loadsOf = <V,>(blocks: readonly Block<V>[]) => blocks.flat().flatMap(({ loads = [] }) => loads);

/** Draws a form's table, and asks for its option lists side by side. */
export function FormRows<V>({ form, blocks }: { form: Form<V>; blocks: readonly Block<V>[] }) {
  useEffect(() => {
    let isOpen = true;
    Promise.all(loadsOf(blocks).map((load) => form.choices(load))).catch(
      (error) => isOpen && showError(error),
    );
    return () => {
      isOpen = false;
    };
  }, [form, blocks]);

  return blocks.map((block, at) => {
    const key = `block ${at}`;
    return 'View' in block ? (
      <BareRows form={form} key={key} rows={[block]} />
    ) : (
      <RowCard form={form} key={key} rows={block} />
    );
  });
}
