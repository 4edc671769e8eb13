/*
 * Turns typing into paged searches. Each keystroke or submit restarts a single timer, and when it
 * runs out the word is stored together with a new round number, which makes up the query for
 * useFormPages. The text in the field and the word asked for are separate states, so the results
 * keep showing the last word asked for while typing goes on.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { SearchField } from '@/ui/controls/SearchField';
import { EmptyState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { PagedList } from '@/ui/lists/PagedList';
import { FormSearchRow } from '../cards/FormSearchRow';
import type { FormItem } from '../params';
import { type Cursor, useFormPages } from './formPages';
import '@/forms/texts';

const AFTER_TYPING_MS = 1000;
const AFTER_SUBMIT_MS = 500;

interface Props {
  placeholder: string;
  search(word: string, cursor: Cursor, tag: string): Promise<unknown>;
  onOpen(item: FormItem): void;
  onBack(): void;
  variant?: 'regular' | 'large';
  afterTypingMs?: number;
  /** Blanks are part of what is searched for. */
  keepsBlanks?: boolean;
  /** What a search without a match says. */
  emptyText?: string;
}

/** Finds forms by number while the person types. */
export function FormSearchPage(props: Props) {
  const {
    placeholder,
    search,
    onOpen,
    onBack,
    variant,
    afterTypingMs = AFTER_TYPING_MS,
    keepsBlanks,
    emptyText = t('mobile.module.forgetpwd.nosearchresult'),
  } = props;
  const [text, setText] = useState('');
  // The same word, submitted again, is searched for anew.
  const [{ word, round }, setAsked] = useState({ word: '', round: 0 });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Leaving the screen cancels a waiting search, which would otherwise still set state.
  useEffect(() => () => clearTimeout(timer.current), []);
  // An empty word gives no query at all, and the hint is shown in place of the list.
  const paged = useFormPages(word ? { word, round } : undefined, {
    request: (asked, cursor, tag) => search(asked.word, cursor, tag),
  });

  const searchIn = (ms: number, typed: string) => {
    // Without keepsBlanks 'RS 2' becomes 'RS2'; with it the blanks stay.
    const next = keepsBlanks ? typed : typed.replace(/\s/g, '');
    // Text of nothing but blanks becomes '' even with keepsBlanks, so it never starts a search.
    const ask = () => setAsked((last) => ({ word: next.trim() && next, round: last.round + 1 }));
    // Submitting within the typing delay replaces the pending search instead of adding a second
    // one.
    clearTimeout(timer.current);
    // Clearing the field takes effect at once, without the delay.
    if (next.trim()) timer.current = setTimeout(ask, ms);
    else ask();
  };

  return (
    <Screen
      borderless
      onBack={onBack}
      scroll={false}
      title={t('mobile.module.workhourreport.search')}
      top={
        <SearchField
          autoFocus
          onChangeText={(typed) => {
            setText(typed);
            searchIn(afterTypingMs, typed);
          }}
          onSubmit={(typed) => searchIn(AFTER_SUBMIT_MS, typed)}
          placeholder={placeholder}
          value={text}
        />
      }
      variant={variant}
    >
      {word ? (
        <PagedList
          canRefresh={false}
          contentContainerStyle={styles.list}
          empty={{
            emptyTitle: t('mobile.module.myform.empty.title'),
            emptySubTitle: emptyText,
          }}
          paged={paged}
          renderRow={({ item }) => <FormSearchRow item={item} onPress={onOpen} word={word} />}
        />
      ) : (
        <EmptyState text={t('mobile.forms.search.hint')} title={t('mobile.module.verify.searchplacehold')} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ list: { paddingBottom: 24 } });
