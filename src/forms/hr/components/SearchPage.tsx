/*
 * A page with a search field that shows results for what was typed. `text` follows each keystroke,
 * while `word` follows after a pause and is what `children` gets; until there is one, the
 * placeholder fills the page.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { t } from '@/core/i18n';
import { SearchField } from '@/ui/controls/SearchField';
import { EmptyState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';

const AFTER_TYPING_MS = 500;

interface Props {
  title: string;
  placeholder: string;
  onClose(): void;
  /** The results for a text that has stood still for a moment. Not called for an empty one. */
  children(word: string): ReactNode;
}

export function SearchPage({ title, placeholder, onClose, children }: Props) {
  const [text, setText] = useState('');
  const [word, setWord] = useState('');
  useEffect(() => {
    const typed = text.trim();
    // Each change cancels the timer before it: 'M' and then 'Mi' within 500 ms sets only 'Mi'. A
    // cleared field doesn't wait. Submitting sets the word directly.
    const timer = setTimeout(() => setWord(typed), typed ? AFTER_TYPING_MS : 0);
    return () => clearTimeout(timer);
  }, [text]);

  return (
    <Screen
      actions={[{ title: t('mobile.module.common.cancel'), onPress: onClose }]}
      borderless
      ground="white"
      scroll={false}
      title={title}
      top={
        <SearchField
          autoFocus
          onChangeText={setText}
          onSubmit={setWord}
          placeholder={placeholder}
          value={text}
        />
      }
    >
      {word ? children(word) : <EmptyState title={placeholder} />}
    </Screen>
  );
}
