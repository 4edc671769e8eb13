/*
 * Lets the user tick the child forms of a batch that wait for them, then hands the chosen ids to
 * the screen for agreeing, rejecting or refusing. readForm turns the form's detail into rows,
 * which are shown in one section for each overtime type. Single ticks and Select all both go
 * through select, which turns down a mixture of types. The next screen gets this screen's reload,
 * so a refresh there also renews the rows and ticks here.
 */
import { memo, useCallback, useRef, useState } from 'react';
import { FormTypeService } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import {
  type ChildForm,
  childrenWaitingFor,
  dateTimeOf,
  type FormItem,
  kindName,
  readFormDetail,
} from '@/forms/common';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { EmptyState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { showMessage } from '@/ui/overlays/message';
import { actions } from '../services/actions';
import '../texts';

const nextRoutes = { agree: 'ApproveUi', reject: 'RejectUi', refuse: 'RefuseUi' } as const;

/**
 * Outside overtime the type is '' for all rows, so they form one group and pass the one-type check
 * in select. A title may come out empty; ChildRow then shows the kind.
 */
function readRow({ workItemId, name, fields }: ChildForm, isOvertime: boolean) {
  const overtimeType = isOvertime ? fields.text('OverTimeType') : '';
  const title = isOvertime
    ? FormTypeService.getOverTimeTypeById(overtimeType) || fields.text('OverTimeName')
    : FormTypeService.getLeaveTypeByLeaveId(fields.text('LeaveId')) ||
      fields.text('LeaveName', 'ExceptionName');
  // Child forms often differ in nothing but their day.
  const [start] = ['ActualStartDate', 'StartDate', 'ExceptionDate'].filter((field) => fields.has(field));
  // The first date field present wins, in the order listed; with none of them, when stays
  // undefined.
  return { id: workItemId, name, title, overtimeType, when: start && dateTimeOf(fields, start, 'StartTime') };
}

type Row = ReturnType<typeof readRow>;

interface RowProps {
  row: Row;
  /** For a row without a title of its own. */
  kind: string;
  checked: boolean;
  onPress(row: Row): void;
}

/** A batch may have hundreds, and a tick draws only its own. */
const ChildRow = memo(({ row, kind, checked, onPress }: RowProps) => (
  <ListRow
    checked={checked}
    mark="checkbox"
    onPress={() => onPress(row)}
    subtitle={`${t('mobile.module.entry.applyname')}: ${row.name}`}
    title={row.title || kind}
    value={row.when}
  />
));

const readForm = (data: FormItem, isOvertime: boolean) => ({
  data,
  rows: childrenWaitingFor(readFormDetail(data), session.loginResponseData?.PersonID).map((child) =>
    readRow(child, isOvertime),
  ),
});

/** Which child forms of a batch to decide. Overtime is decided one type at a time. */
export default function SelectChildForms({
  navigation,
  route,
}: ScreenProps<'SelectChildForms' | 'SelectChildOTForm'>) {
  const { type, callback } = route.params;
  const isOvertime = route.name === 'SelectChildOTForm';
  // The route's data is read just once, at mount. Later data comes from reload, and keeping it in
  // one state with its rows stops the two from drifting apart.
  const [{ data, rows }, setForm] = useState(() => readForm(route.params.data, isOvertime));
  // In the order in which they were ticked.
  const [selected, setSelected] = useState<Row[]>([]);

  // otherwise is what remains selected when next mixes types: a single tick keeps the old
  // selection, Select all passes [] and so clears it. An empty next passes, since every is true
  // for it and next[0] is not read.
  const select = (next: Row[], otherwise = selected) => {
    const isOneType = next.every(({ overtimeType }) => overtimeType === next[0]!.overtimeType);
    setSelected(isOneType ? next : otherwise);
    if (!isOneType) showMessage('error', t('mobile.module.verify.overtime.selectsametype'));
  };
  const toggle = (row: Row) =>
    select(selected.includes(row) ? selected.filter((one) => one !== row) : [...selected, row]);
  // The rows are memoised on it.
  const latest = useRef(toggle);
  // Renewed at each render, so that the unchanging press reaches the toggle that knows the current
  // selection. Otherwise each press would start from the empty selection of the first render.
  latest.current = toggle;
  const press = useCallback((row: Row) => latest.current(row), []);
  const reload = async () => {
    const now = await route.params.reload();
    if (now) {
      const next = readForm(now.reply, isOvertime);
      setForm(next);
      // toggle and the checkboxes compare rows by identity, so the old ticks must be mapped to the
      // new objects by id. A child that no longer waits drops out of the selection.
      setSelected((old) => old.flatMap(({ id }) => next.rows.find((row) => row.id === id) ?? []));
    }
    return now;
  };
  const goOn = () =>
    navigation.navigate(nextRoutes[type], {
      data,
      callback,
      reload,
      WorkItemIdList: selected.map(({ id }) => id),
    });

  // The set keeps the order in which types first appear. An overtime row without a type lands
  // under the heading for unknown types.
  const groups = [...new Set(rows.map(({ overtimeType }) => overtimeType))].map((id) => {
    const own = rows.filter(({ overtimeType }) => overtimeType === id);
    const name = (id && own[0]!.title) || t('mobile.module.verify.overtime.selectunknowtype');
    return { id, own, title: isOvertime ? name : undefined };
  });

  return (
    <Screen
      actions={[
        {
          title: t('mobile.module.common.selectall'),
          onPress: () => select(selected.length === rows.length ? [] : rows, []),
        },
      ]}
      footer={
        <ActionBar>
          <Button disabled={selected.length === 0} onPress={goOn} title={t('mobile.module.common.ok')} />
        </ActionBar>
      }
      onBack={() => navigation.goBack()}
      title={t(actions[type].title)}
    >
      {rows.length === 0 && <EmptyState title={t('mobile.forms.detail.notwaiting')} />}
      {groups.map(({ id, title, own }) => (
        <Section key={id} title={title}>
          {own.map((row) => (
            <ChildRow
              checked={selected.includes(row)}
              key={row.id}
              kind={kindName(data)}
              onPress={press}
              row={row}
            />
          ))}
        </Section>
      ))}
    </Screen>
  );
}
