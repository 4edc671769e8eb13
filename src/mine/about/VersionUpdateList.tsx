/*
 * Shows the app's badge with a worded version line above the release notes, one row for each note.
 */
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { releaseNotes } from '@/update';
import { AppBadge } from './AppBadge';
import '../texts';

/** The release notes that came with this build. */
export default function VersionUpdateList({ navigation }: ScreenProps<'VersionUpdateList'>) {
  const notes = releaseNotes();
  // The notes' texts are also the row keys, and React needs those to differ, so no two notes may
  // be worded the same.
  return (
    <Screen onBack={navigation.goBack}>
      <AppBadge version={t('mobile.module.mine.aboutus.onahandleversion') + AppConfig.appVersion} />
      <Section title={t('mobile.module.mine.aboutus.update')}>
        {notes.map((note) => (
          <ListRow key={note} title={note} />
        ))}
      </Section>
    </Screen>
  );
}
