/*
 * Lets a person find a project code and hands its position back to the screen that asked. With no
 * search text it lists the recommended codes above all codes, and otherwise the matches, followed
 * by a few suggestions once the search was submitted. Submitted texts go into searchHistory, which
 * lives outside the page, so the copy in state is read again after each change.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { allRows } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { SearchField } from '@/ui/controls/SearchField';
import { DividerLine } from '@/ui/controls/text';
import { EmptyState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { ListRow } from '@/ui/lists/ListRow';
import { PagedList } from '@/ui/lists/PagedList';
import { type ListedCode, searchCodes, searchHistory } from './projectCodes';
import '../texts';

const SUGGESTED = 4;

/**
 * The group becomes part of the row's key, so a code may stand under two titles at once without a
 * clash.
 */
const under = (key: string, codes: readonly ListedCode[]) =>
  codes.map((code) => ({ ...code, group: t(key) }));

function idleRows(codes: ListedCode[], recommended: readonly string[]) {
  // Recommended codes that aren't in the list drop out, and the last one comes first: with A, B
  // and C recommended and B unknown, the rows are C, A.
  const recent = recommended.flatMap((wanted) => codes.find(({ code }) => code === wanted) ?? []).reverse();
  return [
    ...under('mobile.module.mine.feedback.willrecomm', recent),
    ...under('mobile.module.common.all', codes),
  ];
}

function resultRows(codes: ListedCode[], matches: ListedCode[], isSubmitted: boolean) {
  // Typing alone brings no suggestions. With three codes in all there are none either; with four
  // or more, the first four of the full list are shown, whether or not they match.
  const suggested = isSubmitted && codes.length >= SUGGESTED ? codes.slice(0, SUGGESTED) : [];
  return [
    ...under('mobile.module.onbusiness.searchresulttitle', matches),
    ...under(
      matches.length > 0
        ? 'mobile.module.onbusiness.searchresulttitleS'
        : 'mobile.module.onbusiness.searchresulttitleF',
      suggested,
    ),
  ];
}

export default function ProjectCodeSearchPage({
  navigation,
  route: { params },
}: ScreenProps<'ProjectCodeSearchPage'>) {
  // Text and flag are one state, so typing after a submit takes the suggestions away in the same
  // step.
  const [{ text, isSubmitted }, setSearch] = useState({ text: '', isSubmitted: false });
  const [history, setHistory] = useState(searchHistory.all);
  const readHistory = () => setHistory(searchHistory.all());
  // Also called from the history page with a text picked there, which then counts as submitted. An
  // empty text is neither searched nor remembered.
  const submit = (wanted: string) => {
    if (!wanted) return;
    setSearch({ text: wanted, isSubmitted: true });
    searchHistory.add(wanted);
    readHistory();
  };
  // The copy matters, since reverse works in place and would turn round the array held in state.
  const openHistory = () =>
    navigation.navigate('SearchHistoryPage', {
      searchHistoryData: [...history].reverse(),
      onPick: submit,
      onChange: readHistory,
    });

  // The position is fixed before any filtering, so it still points into projectCodeData when the
  // row comes from a search.
  const codes = (params?.projectCodeData ?? []).map((code, position) => ({ code, position }));
  // Blank text gives undefined and not an empty list, which tells an idle page from a search
  // without matches.
  const matches = text.trim() ? searchCodes(codes, text) : undefined;
  const rows = matches
    ? resultRows(codes, matches, isSubmitted)
    : idleRows(codes, params?.recommendCodeArray ?? []);
  const nothingFound = (
    <EmptyState
      text={t('mobile.module.onbusiness.resultemptydetailtext')}
      title={t('mobile.module.onbusiness.resultemptytitle')}
    />
  );

  const header = () => {
    // With no matches but some suggestions the list isn't empty, so its own empty view stays away
    // and the notice has to stand above the rows.
    if (matches) return matches.length === 0 && rows.length > 0 ? nothingFound : undefined;
    if (history.length === 0) return undefined;
    return <ListRow onPress={openHistory} title={t('mobile.module.onbusiness.searchhistorytitle')} />;
  };

  return (
    <Screen
      ground="white"
      onBack={() => navigation.goBack()}
      scroll={false}
      title={t('mobile.module.detail.projectcode')}
      top={
        <SearchField
          maxLength={50}
          onChangeText={(typed) => setSearch({ text: typed, isSubmitted: false })}
          onSubmit={submit}
          placeholder={t('mobile.module.onbusiness.searchbarplaceholdertext')}
          value={text}
        />
      }
    >
      <PagedList
        canRefresh={false}
        empty={nothingFound}
        groupOf={({ group }) => group}
        header={header()}
        ItemSeparatorComponent={DividerLine}
        paged={allRows(rows, ({ group, position }) => `${group} ${position}`)}
        renderRow={({ code, position }) => (
          <ListRow
            arrow={false}
            onPress={() => {
              navigation.goBack();
              // Runs after going back, and passes the position, not the code, so the caller must
              // look it up in the list it sent.
              params.onPick?.(position);
            }}
            title={code}
          />
        )}
      />
    </Screen>
  );
}
