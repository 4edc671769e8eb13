/*
 * Draws one row of a single-choice list and hands a press to the parent with the entry's id and
 * text. The row holds no state, so the tick moves when the parent passes a new `isSelect`.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '@/ui/media/icon';
import { AppText, DividerLine } from './text';
import { Touchable } from './touchable';

interface CategoryCheckRowProps {
  rowData: { text: string; subCategoryId: string };
  isSelect?: boolean;
  /**
   * Also called for the row that is already chosen; a parent that minds the repeat has to compare
   * the id.
   */
  onItemPress?: (subCategoryId: string, text: string) => void;
}

/** One entry of a pick list, with a tick when it is the chosen one. */
export function CategoryCheckRow({ rowData, isSelect, onItemPress }: CategoryCheckRowProps) {
  // The fallback to false gives screen readers a definite "not checked" where `isSelect` is left
  // out.
  return (
    <>
      <Touchable
        accessibilityLabel={rowData.text}
        accessibilityRole="radio"
        aria-checked={isSelect ?? false}
        onPress={() => onItemPress?.(rowData.subCategoryId, rowData.text)}
        style={styles.row}
      >
        <AppText numberOfLines={1} style={styles.text}>
          {rowData.text}
        </AppText>
        {isSelect && <Icon name="pitch_on" size={20} />}
      </Touchable>
      <DividerLine />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 68,
    paddingHorizontal: 18,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: '#fff',
  },
  text: { flex: 1, marginEnd: 12, fontSize: 17, fontWeight: 'bold' },
});
