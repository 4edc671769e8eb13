/*
 * Lists the days for which there is a log and exports the one that is tapped. The days come from
 * `loggedDays` and go back to `appLogExport` unchanged, and they also serve as row keys, so they
 * must be unique.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { Icon } from '@/ui/media/icon';
import { showMessage } from '@/ui/overlays/message';
import { appLogExport, loggedDays } from './logExport';
import '../icons';
import '../texts';

export default function LogList({ navigation }: ScreenProps<'LogList'>) {
  // The function is passed, not called, so React runs it once on mount and the list stays the same
  // while the screen is open.
  const [days] = useState(loggedDays);
  // A failed export ends in an error message here, so the row's press handler never sees a
  // rejection.
  const save = (day: number) =>
    appLogExport(day).catch(() => showMessage('error', t('mobile.module.mine.log.failed')));
  return (
    <Screen onBack={navigation.goBack} title="操作日志">
      <Section>
        {days.map((day) => (
          <ListRow
            arrow={false}
            end={<Icon name="mine_download" size={22} />}
            key={day}
            onPress={() => save(day)}
            title={`${day}.log`}
          />
        ))}
      </Section>
    </Screen>
  );
}
