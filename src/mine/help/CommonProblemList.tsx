/*
 * Lists the questions of one category, or the hits of a search, and opens the answers to the one
 * pressed. The text in the field and the search last submitted are separate states. Only the
 * search is part of what is asked, so typing alone doesn't start one.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { SearchField } from '@/ui/controls/SearchField';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { getProblems, type Problem } from './helpService';
import '../texts';

export default function CommonProblemList({ navigation, route }: ScreenProps<'CommonProblemList'>) {
  const { title, questionType } = route.params;
  const [typed, setTyped] = useState('');
  const [search, setSearch] = useState('');
  const problems = useLatest(
    { questionType, search },
    { load: (asked, { tag }) => getProblems(asked.questionType, asked.search, tag) },
  );
  // Emptying the field ends the search without a submit and so brings the category back;
  // shortening the text to something else leaves the last search standing.
  const type = (text: string) => {
    setTyped(text);
    if (!text) setSearch('');
  };
  // The title comes after the spread and is the same for every question, whatever the category.
  const open = (problem: Problem) =>
    navigation.navigate('AnswerMoudle', { ...problem, title: t('mobile.module.home.help.commonpro') });
  return (
    <Screen
      empty={search ? { title: t('mobile.module.home.help.empty.noresult') } : undefined}
      onBack={navigation.goBack}
      state={problems}
      title={title}
      top={
        <SearchField
          onChangeText={type}
          onSubmit={setSearch}
          placeholder={t('mobile.module.workhourreport.search')}
          value={typed}
        />
      }
    >
      {(list) => (
        <Section>
          {list.map((problem) => (
            <ListRow key={problem.questionId} onPress={() => open(problem)} title={problem.description} />
          ))}
        </Section>
      )}
    </Screen>
  );
}
