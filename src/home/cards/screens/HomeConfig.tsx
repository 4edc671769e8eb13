/*
 * Lets a person choose which cards the home page shows and in which order. The tenant's cards are
 * put in order by arrangeCards and stand as the list until the first change; from then on the
 * edited copy in state counts. SortableRows gives back a new order, and a press on a row turns its
 * flag. Only save writes the list, tells the caller whether anything differs, and closes the page.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { StorageError } from '@/core/db';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { SwitchImage } from '@/ui/forms/SwitchCard';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { cardStyle, textSize, vars } from '@/ui/theme';
import { Loaded } from '../components/HomeCard';
import { SortableRows } from '../components/SortableRows';
import { useOfferedCards } from '../components/useOfferedCards';
import { arrangeCards, type CardEntry, HomeCardConfig } from '../services/homeCards';
import '../texts';

/** Cards that a later version of the app may show keep their place and are left out here. */
const cards: Readonly<Record<string, { title: string; text: string } | undefined>> = {
  C010010: { title: 'mobile.module.home.mytime', text: 'mobile.module.home.mytimetitle' },
  S010020: { title: 'mobile.module.home.functions.s010020', text: 'mobile.module.home.myscheduletitle' },
  S010030: { title: 'mobile.module.home.leavebalance', text: 'mobile.module.home.leavebalancetitle' },
  S010080: { title: 'mobile.module.home.functions.s010080', text: 'mobile.module.home.myabnormaltitle' },
};

/**
 * Only for ids that cards knows; any other would throw here. The list is filtered by cards before
 * it reaches the rows, and CardRow relies on that too.
 */
const titleOf = ({ id }: CardEntry) => t(cards[id]!.title);

/**
 * Order counts as well as the flags: the same two cards the other way round are a change. The
 * lengths are compared first, so that b[i] exists for each place in a.
 */
const isSame = (a: readonly CardEntry[], b: readonly CardEntry[]) =>
  a.length === b.length && a.every(({ id, flag }, i) => id === b[i]!.id && flag === b[i]!.flag);

/** Which cards the home page shows, and in which order. */
export default function HomeConfig({ navigation, route }: ScreenProps<'HomeConfig'>) {
  const { bottom } = useInsets();
  const offered = useOfferedCards();
  // Undefined until there is an answer. It stays next to the edited list because save compares the
  // two.
  const before = offered.data && arrangeCards(offered.data);
  // Undefined means that nothing has been touched, so a newer answer still shows. After the first
  // change the person's list wins over whatever is loaded. Edits make new lists and new entries
  // instead of changing the old ones, or the comparison with before would find no difference.
  const [changed, setChanged] = useState<CardEntry[]>();
  const list = changed ?? before;
  // Set by the row being dragged and given to the ScrollView, which stops scrolling until the row
  // is let go.
  const [isHeld, setHeld] = useState(false);

  const save = () => {
    try {
      // Without a list there is nothing to store, and the page just closes.
      if (list) HomeCardConfig.saveData(list);
    } catch (error) {
      // The person has been told, and can try again.
      if (error instanceof StorageError) return;
      throw error;
    }
    // Reached only when storing has not failed. The first argument is true if the list is as it
    // was, so the caller can skip its work; a card switched off and on again counts as unchanged.
    // With no list at all, two empty ones are compared, which also gives true.
    route.params?.callback?.(isSame(list ?? [], before ?? []), list ?? []);
    navigation.goBack();
  };

  return (
    <View style={styles.page}>
      <Header
        actions={[{ title: t('mobile.module.common.save'), onPress: save }]}
        onBack={() => navigation.goBack()}
        title={t('mobile.module.home.homeconfig')}
      />
      <ScrollView contentContainerStyle={{ paddingBottom: bottom }} scrollEnabled={!isHeld}>
        <AppText style={styles.hint}>{t('mobile.module.home.touchmove')}</AppText>
        <Loaded content={{ ...offered, data: list }}>
          {(entries) => {
            // SortableRows must see only the cards that can be drawn, while entries keeps all of
            // them for saving.
            const shown = entries.filter(({ id }) => cards[id]);
            return (
              <View style={styles.list}>
                <SortableRows
                  items={shown}
                  nameOf={titleOf}
                  onHold={setHeld}
                  onSort={(sorted) => {
                    // Puts the sorted cards back among those left out. Each place that held a
                    // known card takes the next sorted one, and the rest stay put. With X unknown,
                    // A, X, B, C sorted to C, A, B becomes C, X, A, B. Sorting neither adds nor
                    // drops a card, so the iterator lasts exactly as long as there are places to
                    // fill.
                    const next = sorted.values();
                    setChanged(entries.map((entry) => (cards[entry.id] ? next.next().value! : entry)));
                  }}
                >
                  {(entry) => (
                    <CardRow
                      entry={entry}
                      isLast={entry === shown.at(-1)}
                      onPress={() =>
                        setChanged(
                          entries.map((one) => (one.id === entry.id ? { ...one, flag: !one.flag } : one)),
                        )
                      }
                    />
                  )}
                </SortableRows>
              </View>
            );
          }}
        </Loaded>
      </ScrollView>
    </View>
  );
}

interface RowProps {
  entry: CardEntry;
  isLast: boolean;
  onPress: () => void;
}

/**
 * The whole row is the switch; SwitchImage only pictures the flag. The handle for dragging is
 * added beside it by SortableRows, so a press here does not start a drag.
 */
function CardRow({ entry, isLast, onPress }: RowProps) {
  return (
    <>
      <Touchable
        accessibilityLabel={t('mobile.module.home.homeconfig.show', { card: titleOf(entry) })}
        accessibilityRole="switch"
        aria-checked={entry.flag}
        onPress={onPress}
        style={styles.row}
      >
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={styles.title}>
            {titleOf(entry)}
          </AppText>
          <AppText numberOfLines={1} style={styles.text}>
            {t(cards[entry.id]!.text)}
          </AppText>
        </View>
        <SwitchImage isOn={entry.flag} />
      </Touchable>
      {!isLast && <DividerLine style={styles.line} />}
    </>
  );
}

/**
 * A row fills the fixed height that SortableRows gives it, on which the reckoning of places while
 * dragging rests. The line is placed absolutely so that it neither adds to that height nor takes
 * room beside the switch and the handle.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$page_ground_color },
  hint: {
    marginHorizontal: 2 * vars.$page_horizontal_space,
    marginTop: 16,
    marginBottom: 10,
    fontSize: textSize.note,
    lineHeight: 18,
    color: vars.$quiet_text_color,
  },
  list: cardStyle,
  row: { flex: 1, height: '100%', flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, marginStart: vars.$page_horizontal_space, marginEnd: 12 },
  title: { fontSize: textSize.large, lineHeight: 22, fontWeight: '600', color: vars.$title_text_color },
  text: { fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
  line: {
    position: 'absolute',
    start: vars.$page_horizontal_space,
    end: 0,
    bottom: 0,
    backgroundColor: vars.$hairline_color,
  },
});
