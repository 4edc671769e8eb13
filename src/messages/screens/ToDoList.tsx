/*
 * Lists the open tasks, lets the person open them, and deletes one or several of them. The state
 * `checked` switches between two modes: while it is undefined a press opens the task and a long
 * press offers actions, and while it is a set a press ticks the row and the footer appears. Both
 * ways of deleting meet in `remove`, which ends by reloading the list and the unread counts.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { usePaged } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Checkbox } from '@/ui/controls/Checkbox';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { WatermarkOverlay } from '@/ui/layout/Watermark';
import { PagedList } from '@/ui/lists/PagedList';
import { actionSheet } from '@/ui/overlays/actionSheet';
import { confirm } from '@/ui/overlays/confirm';
import { showMessage } from '@/ui/overlays/message';
import { textStyles } from '../components/textStyles';
import { WorkMessageCard } from '../components/WorkMessageCard';
import { routeTodo } from '../services/routing';
import { refreshUnread } from '../services/unread';
import { deleTask, idOf, todos } from '../services/workLists';
import type { WorkMessage } from '../services/workMessage';
import '../texts';

export default function ToDoList({ navigation }: ScreenProps<'ToDoList'>) {
  const paged = usePaged(null, todos);
  const { run } = useSubmit();
  /** Undefined while the person isn't selecting. */
  const [checked, setChecked] = useState<ReadonlySet<string>>();
  // Worked out from the loaded rows, so an id that is still ticked but whose row has gone is
  // neither counted nor deleted.
  const chosen = paged.rows.filter((row) => checked?.has(idOf(row)));
  const startSelecting = () => setChecked(new Set());

  // Leaves the selection mode first, as the ticks belong to the rows from before the reload. It
  // also goes to `routeTodo` along with each row.
  const reload = () => {
    setChecked(undefined);
    void paged.reload();
    void refreshUnread();
  };
  const remove = async (rows: readonly WorkMessage[]) => {
    // Reached from the footer, whose delete button can be pressed with nothing ticked.
    if (rows.length === 0) return showMessage('error', t('mobile.module.notification.delete.empty'));
    const message = t('mobile.module.notification.delete.todowarning');
    if (!(await confirm({ message, confirmText: t('mobile.module.common.ok'), danger: true }))) return;
    // A falsy result from `run` ends it here, so the rows and the ticks stay for another try.
    if (!(await run(() => deleTask(rows)))) return;
    const gone = new Set(rows.map(idOf));
    // Takes the rows out at once, without waiting for the reload. The filter works on the rows as
    // they are now, which may have changed since the question was asked.
    paged.update((all) => all.filter((row) => !gone.has(idOf(row))));
    reload();
  };
  const offerActions = async (row: WorkMessage) => {
    const action = await actionSheet({
      title: row.msgContent,
      actions: [
        { key: 'select', title: t('mobile.module.schedule.selectmore') },
        { key: 'delete', title: t('mobile.module.common.delete'), danger: true },
      ],
    });
    // Selecting starts with nothing ticked, not even the row that was pressed. Closing the sheet
    // matches neither key and does nothing.
    if (action === 'select') startSelecting();
    if (action === 'delete') await remove([row]);
  };
  const toggle = (id: string) =>
    setChecked((before) => {
      // Works on a copy, since React skips the render if it gets the same set back.
      const ids = new Set(before);
      // `delete` returns true if the id was there. With "a" ticked, toggling "a" leaves it out,
      // while toggling "b" finds nothing to delete and adds it.
      if (!ids.delete(id)) ids.add(id);
      return ids;
    });

  const renderRow = (row: WorkMessage) => {
    const card = { message: row, title: row.title };
    // No long press here, so the action sheet can't open in the middle of a selection.
    if (checked)
      return <WorkMessageCard {...card} checked={checked.has(idOf(row))} onPress={() => toggle(idOf(row))} />;
    // A task without a way gets no `onPress`, but can still be deleted by a long press.
    const way = routeTodo(row, reload);
    return (
      <WorkMessageCard
        {...card}
        onLongPress={() => offerActions(row)}
        onPress={way && (() => NavigationService.goToUncheckedName(way.route, way.params))}
      />
    );
  };

  // The box for all is ticked only if every loaded row is: 2 of 3 leaves it open, and so does an
  // empty list, where 0 equals 0. Ticking it takes the rows loaded so far, and rows that come
  // later aren't added.
  const bar = checked && (
    <ActionBar
      above={
        <Checkbox
          checked={chosen.length > 0 && chosen.length === paged.rows.length}
          label={t('mobile.messages.todo.selectall', { count: paged.rows.length })}
          onChange={(isOn) => setChecked(new Set(isOn ? paged.rows.map(idOf) : []))}
        />
      }
    >
      <Button
        onPress={() => setChecked(undefined)}
        title={t('mobile.module.common.cancel')}
        variant="secondary"
      />
      <Button onPress={() => remove(chosen)} title={t('mobile.module.common.delete')} variant="danger" />
    </ActionBar>
  );
  // The action that starts selecting is hidden during a selection and while there are no rows. The
  // watermark comes after the screen so that it lies on top.
  return (
    <View style={styles.page}>
      <Screen
        actions={[
          !checked &&
            paged.rows.length > 0 && {
              title: t('mobile.module.schedule.selectmore'),
              onPress: startSelecting,
            },
        ]}
        footer={bar}
        onBack={navigation.goBack}
        scroll={false}
        title={t('mobile.module.notification.todo')}
      >
        <PagedList
          contentContainerStyle={textStyles.list}
          empty={{
            title: t('mobile.module.notification.todo.nodata'),
            text: t('mobile.module.notification.todo.nodata2'),
          }}
          paged={paged}
          renderRow={renderRow}
        />
      </Screen>
      <WatermarkOverlay scope="5" />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
