// biome-ignore-all lint/correctness/noComponentHookFactories: called once for each table, never while rendering
import { useCallback } from 'react';
import { RowFrame } from '@/ui/forms/RowFrame';
import { AttachmentList, type Attachments } from '../../attachments';
import { CustomFieldList, type CustomFields, hasRow } from '../../custom';
import { useValues } from '../Form';
import { frameOf, type KeyOf, type RowOptions, rowOf, write } from '../Row';
import { type Choice, type ChoiceOptions, dateRow, optionRow, pressRow, switchRow } from './chosen';
import { areaRow, phoneRow, textRow } from './typed';

function filesRow<V>(key: KeyOf<V, Attachments>, options: Partial<Omit<RowOptions<V>, 'locked'>> = {}) {
  const filesIn = (values: V) => values[key] as Attachments;
  return rowOf<V>(
    function FilesRow({ form }) {
      const { files, title, note, isRequired } = useValues(form, (values) => ({
        ...frameOf({ title: () => undefined, ...options }, values),
        files: filesIn(values),
      }));
      return (
        <RowFrame note={note}>
          <AttachmentList attachments={files} required={isRequired} title={title} />
        </RowFrame>
      );
    },
    { when: (values) => filesIn(values).limit > 0 && (options.when?.(values) ?? true) },
  );
}

function customRow<V>(key: KeyOf<V, CustomFields>) {
  const fieldsIn = (values: V) => values[key] as CustomFields;
  return rowOf<V>(
    function CustomRows({ form }) {
      const change = useCallback(
        (update: (fields: CustomFields) => CustomFields) => write(form, key, update(fieldsIn(form.values))),
        [form],
      );
      return <CustomFieldList fields={useValues(form, fieldsIn)} onChange={change} />;
    },
    { when: (values) => fieldsIn(values).shown.some(hasRow) },
  );
}

/** The kinds of row, for a form with the entries `V`. Build a table once, outside any component. */
export const rowsFor = <V,>() => ({
  text: textRow<V>,
  area: areaRow<V>,
  phone: phoneRow<V>,
  date: dateRow<V>,
  option: <K extends KeyOf<V, Choice | undefined>>(
    key: K,
    options: ChoiceOptions<V, NonNullable<V[K]> & Choice>,
  ) => optionRow<V, K>(key, options),
  switch: switchRow<V>,
  /** With `onPress` a picker of the form's own; without, a value that is only shown. */
  value: pressRow<V>,
  files: filesRow<V>,
  custom: customRow<V>,
  own: rowOf<V>,
});
