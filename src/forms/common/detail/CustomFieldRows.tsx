/*
 * Turns a submitted form's two lists of custom fields into rows of label and value. The list names
 * fix the order: the rows of the second follow those of the first. A field of type `NOTICE` leaves
 * the plain row and becomes either a read-only tick box or nothing.
 */
import { StyleSheet, View } from 'react-native';
import type { Fields } from '@/core/read';
import { CheckMark } from '@/ui/controls/CheckMark';
import { AppText } from '@/ui/controls/text';
import { DetailRow } from '@/ui/lists/DetailRow';
import { textSize, vars } from '@/ui/theme';

const NOTICE = '8';

function CustomFieldRow({ field }: { field: Fields }) {
  const [label, value] = [field.text('FieldText'), field.text('FieldValue')];
  if (field.text('FieldType') !== NOTICE) return <DetailRow label={label} value={value} />;
  // A notice without a tick box asked for no answer, so it gets no row at all, not even its label.
  if (!field.flag('IsShowCheckBox')) return null;
  // The answer is text: exactly 'true' ticks the box, and an empty value leaves it unticked.
  const isTicked = value === 'true';
  return (
    <DetailRow label={label} stacked>
      <View accessible aria-checked={isTicked} aria-disabled role="checkbox" style={styles.consent}>
        <CheckMark checked={isTicked} />
        <AppText style={styles.remark}>{field.text('FieldValueRemark')}</AppText>
      </View>
    </DetailRow>
  );
}

/** A submitted form's `CustomFields`, then its `CustomFieldsForExplain`, inside a `Card`. */
export function CustomFieldRows({ form }: { form: Fields }) {
  return ['CustomFields', 'CustomFieldsForExplain'].flatMap((list) =>
    form.rows(list, (field, nth) => <CustomFieldRow field={field} key={`${list} ${nth}`} />),
  );
}

const styles = StyleSheet.create({
  consent: { flexDirection: 'row', gap: 10 },
  remark: { flex: 1, fontSize: textSize.body, lineHeight: 21, color: vars.$title_text_color },
});
