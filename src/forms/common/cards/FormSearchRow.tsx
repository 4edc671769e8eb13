/*
 * Draws one search result as a card: the form's number with the searched word passed along for
 * highlighting, and below it the form's kind and application date. Number and date are read from
 * the item's `formDetail`, the kind from the item itself.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { fieldsOf } from '@/core/read';
import { AppText, HighlightText } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { textSize, vars } from '@/ui/theme';
import { kindName, kindOf } from '../kinds';
import { dateOf, numberOf } from '../kinds/formFields';
import type { FormItem } from '../params';
import '@/forms/texts';

interface Props {
  item: FormItem;
  /** What was searched for. */
  word: string;
  onPress(item: FormItem): void;
}

export function FormSearchRow({ item, word, onPress }: Props) {
  const form = fieldsOf(item.formDetail);
  // A kind may have a name of its own for search. Without one, or when `kindOf` finds no kind, the
  // row falls back to `kindName`.
  const nameKey = kindOf(item)?.searchName;
  const date = `${t('mobile.module.myform.search.requesttime')} ${dateOf(form, 'ApplyDate')}`;
  return (
    <Card onPress={() => onPress(item)}>
      <View style={styles.number}>
        <AppText style={styles.quiet}>{t('mobile.module.common.formnumber')}</AppText>
        <HighlightText fullText={numberOf(form)} mapText={word} />
      </View>
      <AppText style={styles.quiet}>{`${nameKey ? t(nameKey) : kindName(item)} / ${date}`}</AppText>
    </Card>
  );
}

const styles = StyleSheet.create({
  number: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8, marginBottom: 4 },
  quiet: { fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
});
