/*
 * Offers two kinds of help: categories, whose questions are loaded from the back end, and the
 * articles built into the app. A category's index goes along as `questionType`, by which
 * `getProblems` picks the list to read, so moving an entry changes what its row shows.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { type ArticleRoute, articles } from './articles';
import '../texts';

/** In the order of their `questionType`. */
const categories = [
  'mobile.module.home.help.commonpro',
  'mobile.module.home.help.managers',
  'mobile.module.home.help.employees',
];

/**
 * The first heading of `HelpSystemUpdate` speaks of one platform alone, so that topic has a key of
 * its own. For the others, the first part must have a heading.
 */
const topicOf = (route: ArticleRoute) =>
  t(route === 'HelpSystemUpdate' ? 'mobile.module.home.help.systemupdate' : articles[route][0]!.heading!);

/** For companies without a help page of their own. */
export default function HelpTopics({ navigation }: ScreenProps<'HelpTopics'>) {
  // The articles appear in the order in which their keys are written in `articles`.
  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.home.help.helpcenter')}>
      <Section>
        {categories.map((key, questionType) => (
          <ListRow
            key={key}
            onPress={() => navigation.navigate('CommonProblemList', { title: t(key), questionType })}
            title={t(key)}
          />
        ))}
      </Section>
      <Section title={t('mobile.module.home.help.topics')}>
        {(Object.keys(articles) as ArticleRoute[]).map((route) => (
          <ListRow key={route} onPress={() => navigation.navigate(route)} title={topicOf(route)} />
        ))}
      </Section>
    </Screen>
  );
}
