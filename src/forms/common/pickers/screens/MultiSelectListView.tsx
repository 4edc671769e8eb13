/*
 * Lets several entries be ticked and hands them back on OK. The ticks are an array of booleans
 * parallel to `data`, so rows, select-all and the result all go by position. Going back without OK
 * calls nothing.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { allRows } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { DividerLine } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { ListRow } from '@/ui/lists/ListRow';
import { PagedList } from '@/ui/lists/PagedList';
import '../../texts';

export default function MultiSelectListView({ navigation, route }: ScreenProps<'MultiSelectListView'>) {
  const { title = t('mobile.apply.list'), data = [], selectedData = [], callback } = route.params ?? {};
  // Set once, on opening. Entries that are equal start out alike but can be ticked apart; a
  // selected entry that isn't in `data` is dropped.
  const [checked, setChecked] = useState(() => data.map((entry) => selectedData.includes(entry)));
  // Holds what the last press of select-all did; ticking single rows leaves it alone.
  const [wereAllChosen, setAllChosen] = useState(false);

  const toggleAll = () => {
    setChecked(data.map(() => !wereAllChosen));
    setAllChosen(!wereAllChosen);
  };
  // The result follows the order of `data`, not of the taps. It isn't empty, as OK is disabled
  // without a tick.
  const confirm = () => {
    callback?.(data.filter((_, at) => checked[at]));
    navigation.goBack();
  };

  // A row press flips only its own place: comparing with `other === at` inverts that tick and
  // keeps the others.
  return (
    <Screen
      actions={[{ title: t('mobile.module.common.selectall'), onPress: toggleAll }]}
      footer={
        <ActionBar>
          <Button disabled={!checked.includes(true)} onPress={confirm} title={t('mobile.module.common.ok')} />
        </ActionBar>
      }
      ground="white"
      onBack={() => navigation.goBack()}
      scroll={false}
      title={title}
    >
      <PagedList
        canRefresh={false}
        ItemSeparatorComponent={DividerLine}
        paged={allRows(
          data.map((entry, at) => ({ entry, at })),
          ({ at }) => String(at),
        )}
        renderRow={({ entry, at }) => (
          <ListRow
            checked={checked[at]}
            mark="checkbox"
            onPress={() => setChecked((now) => now.map((isChecked, other) => isChecked !== (other === at)))}
            title={entry}
          />
        )}
      />
    </Screen>
  );
}
