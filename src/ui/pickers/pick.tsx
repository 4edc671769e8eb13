/*
 * Shows a list of options in a sheet and resolves to what the user took, or to undefined on
 * cancelling. Both ways of asking share OptionList: with a single choice a tap answers at once,
 * with several a tap only ticks and the header's confirm answers. Ticks and rows go by the
 * option's position in the full list, so filtering neither loses nor mixes them.
 */
import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { SearchField } from '@/ui/controls/SearchField';
import { AppText, DividerLine } from '@/ui/controls/text';
import { useScreenSize } from '@/ui/layout/insets';
import { ListRow } from '@/ui/lists/ListRow';
import { type Abortable, present } from '@/ui/overlays/present';
import { Sheet } from '@/ui/overlays/Sheet';
import { SheetHeader } from '@/ui/overlays/SheetHeader';
import { textSize, vars } from '@/ui/theme';
import '../texts';

export interface PickOptions<T> extends Abortable {
  title?: string;
  options: readonly T[];
  /** By default the option itself, as a text. */
  label?: (option: T) => string;
  detail?: (option: T) => string | undefined;
  /**
   * Read once, when the list opens.
   */
  isSelected?: (option: T) => boolean;
  isDisabled?: (option: T) => boolean;
  /**
   * For a list without options; a search without a match has its own text.
   */
  emptyText?: string;
}

interface Props<T> extends PickOptions<T> {
  multiple?: boolean;
  /**
   * A list in both modes; a single choice comes as a list of one.
   */
  onAnswer: (chosen: T[]) => void;
  onCancel: () => void;
}

/**
 * A list of 12 options gets a search field, one of 11 doesn't.
 */
const SEARCH_FROM = 12;

/**
 * Kept outside OptionList, as a component made anew on each drawing would be mounted anew too.
 */
const Line = () => <DividerLine style={styles.line} />;

function OptionList<T>(props: Props<T>) {
  const {
    title,
    options,
    label = String,
    detail,
    isSelected,
    isDisabled,
    multiple,
    onAnswer,
    onCancel,
  } = props;
  const { height } = useScreenSize();
  const [query, setQuery] = useState('');
  // By position: two options may have the same label.
  const [chosen, setChosen] = useState(() =>
    options.flatMap((option, at) => (isSelected?.(option) ? [at] : [])),
  );
  // Counts all options, not the rows found, so the search field stays while typing narrows the
  // list.
  const isLong = options.length >= SEARCH_FROM;
  const wanted = query.trim().toLowerCase();
  // Positions are noted before filtering: when a search in 14 options finds the last two, their
  // rows keep 12 and 13, not 0 and 1.
  const rows = options
    .map((option, at) => ({ option, at, title: label(option), subtitle: detail?.(option) }))
    .filter((row) => `${row.title} ${row.subtitle ?? ''}`.toLowerCase().includes(wanted));
  // A new tick goes to the end, which doesn't matter, because confirming filters the options and
  // so restores their order.
  const toggle = (at: number) =>
    setChosen((now) => (now.includes(at) ? now.filter((other) => other !== at) : [...now, at]));

  return (
    <Sheet
      backdropPressToClose
      label={title}
      onDismiss={onCancel}
      // A long list keeps its height while it is filtered.
      panelStyle={isLong ? { height: height * 0.75 } : { maxHeight: height * 0.75 }}
      visible
    >
      <SheetHeader
        onCancel={onCancel}
        onConfirm={multiple ? () => onAnswer(options.filter((_, at) => chosen.includes(at))) : undefined}
        title={title}
      />
      {isLong && <SearchField onChangeText={setQuery} value={query} />}
      <FlatList
        data={rows}
        ItemSeparatorComponent={Line}
        initialNumToRender={20}
        keyboardShouldPersistTaps="handled"
        keyExtractor={({ at }) => String(at)}
        ListEmptyComponent={
          <AppText style={styles.empty}>
            {wanted ? t('mobile.ui.search.nothing') : (props.emptyText ?? t('mobile.ui.screen.empty'))}
          </AppText>
        }
        renderItem={({ item }) => (
          <ListRow
            checked={chosen.includes(item.at)}
            disabled={isDisabled?.(item.option)}
            mark={multiple ? 'checkbox' : 'radio'}
            onPress={() => (multiple ? toggle(item.at) : onAnswer([item.option]))}
            subtitle={item.subtitle}
            title={item.title}
          />
        )}
      />
    </Sheet>
  );
}

/**
 * The options go to present as well, for the part that Abortable adds.
 */
const ask = <T,>(options: PickOptions<T>, multiple: boolean) =>
  present<T[]>(
    (answer, cancel) => <OptionList {...options} multiple={multiple} onAnswer={answer} onCancel={cancel} />,
    options,
  );

/** Answers with the option that was tapped, or undefined. A long list can be searched. */
export const pick = async <T,>(options: PickOptions<T>): Promise<T | undefined> =>
  (await ask(options, false))?.[0];

/** Answers with the ticked options in the list's order, or undefined. */
export const pickMany = <T,>(options: PickOptions<T>): Promise<T[] | undefined> => ask(options, true);

const styles = StyleSheet.create({
  line: { marginStart: 16 },
  empty: { padding: 40, fontSize: textSize.body, color: vars.$quiet_text_color, textAlign: 'center' },
});
