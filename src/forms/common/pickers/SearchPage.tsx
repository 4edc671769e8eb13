/*
 * Lists entries under a search field and reports the tapped one, then closes. The caller supplies
 * the matching rule and decides what closing means. The typed query is the only state; the matches
 * are worked out again on each render.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { allRows } from '@/core/paged';
import { SearchField } from '@/ui/controls/SearchField';
import { DividerLine } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { ListRow } from '@/ui/lists/ListRow';
import { PagedList } from '@/ui/lists/PagedList';
import '../texts';

interface Props {
  title?: string;
  entries: readonly string[];
  /**
   * Also called with '' before anything is typed, so it should accept that if the full list is to
   * show at first.
   */
  matches(entry: string, query: string): boolean;
  emptyTitle: string;
  /** With its place among all entries, and among the matches. */
  onChoose(entry: string, position: number, index: number): void;
  onClose(): void;
}

export function SearchPage({ title, entries, matches, emptyTitle, onChoose, onClose }: Props) {
  const [query, setQuery] = useState('');
  const search = t('mobile.module.workhourreport.search');
  // The position is taken before filtering. With A, B, AB and the query "B", AB has position 2 but
  // index 1. It is also the row's key, which equal entries couldn't provide.
  const rows = entries
    .map((entry, position) => ({ entry, position }))
    .filter(({ entry }) => matches(entry, query));
  return (
    <Screen
      ground="white"
      onBack={onClose}
      scroll={false}
      title={title ?? search}
      top={<SearchField maxLength={50} onChangeText={setQuery} placeholder={search} value={query} />}
    >
      <PagedList
        canRefresh={false}
        empty={{ emptyTitle }}
        ItemSeparatorComponent={DividerLine}
        paged={allRows(rows, ({ position }) => String(position))}
        renderRow={({ entry, position }, index) => (
          <ListRow
            arrow={false}
            onPress={() => {
              // The choice is reported before the page closes, so a caller that also listens for
              // closing hears of the choice first.
              onChoose(entry, position, index);
              onClose();
            }}
            title={entry}
          />
        )}
      />
    </Screen>
  );
}
