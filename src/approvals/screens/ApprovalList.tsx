/*
 * Shows the forms that wait for the user's approval or have been decided, under four routes whose
 * name picks the layout and the query's flag. The view state holds what has been submitted;
 * together with the status it makes the query, which useApprovalForms turns into rows and counts.
 * Changes of segment, filter or search go through show, which raises round, resets the status and
 * ends a running batch. During a batch the ticks decide which forms useSelection reports, and
 * useBatch acts on those.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormConsts } from '@/core/forms/FormConsts';
import { FormTypeService } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import {
  defaultFilter,
  detailParamsFor,
  FormCard,
  type FormItem,
  filterTitle,
  MyFormSearchItem,
  openFilter,
  rangeOf,
  useApproveRights,
  useFormTypes,
} from '@/forms/common';
import { knownParameters } from '@/login';
import { SearchField } from '@/ui/controls/SearchField';
import { Tabs } from '@/ui/controls/Tabs';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { usePageReport } from '@/ui/layout/usePageReport';
import { PagedList } from '@/ui/lists/PagedList';
import { ProgressBarModal } from '@/ui/overlays/ProgressBarModal';
import { vars } from '@/ui/theme';
import { BatchApproveBar } from '../components/BatchApproveBar';
import { BatchSelectRow } from '../components/BatchSelectRow';
import { DecisionMenu, type DecisionStatus } from '../components/DecisionMenu';
import { FormTypeFilter } from '../components/FormTypeFilter';
import { useApprovalForms } from '../hooks/useApprovalForms';
import { useBatch } from '../hooks/useBatch';
import { type Ticks, useSelection } from '../hooks/useSelection';
import '../texts';

const variants = {
  VerifyCloud: { formFlag: '0', route: 'FormFilterMenu', entry: '2' },
  VerifyCloudForTQV: { formFlag: '1', route: 'FormFilterMenu', entry: '4' },
  ManagerVerifyNewUi: { formFlag: '1', route: 'FormFilterMenuNew', entry: '4' },
  DirectorApprove: { formFlag: undefined, route: 'RightMenuUi', entry: '2' },
} as const;

const tenant = new CompanyHelper();

/**
 * Handed to useState uncalled, so each mount gets a default filter of its own. monthIndex starts
 * as the number 0, while a filter chosen on the older list puts the string '0' there.
 */
const firstView = () => ({
  list: 'pending' as 'pending' | 'decided',
  filter: defaultFilter(),
  monthIndex: 0 as number | string,
  /** What was submitted, not what is being typed. */
  search: '',
  round: 0,
});

export default function ApprovalList({ navigation, route }: ScreenProps<keyof typeof variants>) {
  const variant = variants[route.name];
  // VerifyCloud and VerifyCloudForTQV are neither older nor newer: they share the older card skin
  // and the regular frame, but search in place.
  const isOlder = route.name === 'DirectorApprove';
  const isNewer = route.name === 'ManagerVerifyNewUi';
  // These companies' older list has neither segments nor batches.
  const isPlain = isOlder && tenant.isCompanyInBrevikTarvoVornel();

  const [view, setView] = useState(firstView);
  const [status, setStatus] = useState<DecisionStatus>('All');
  const [typed, setTyped] = useState('');
  const [ticks, setTicks] = useState<Ticks>();
  // Undefined means no batch, while an empty set is a batch with nothing ticked yet, so the set's
  // size can't stand in for this test.
  const isSelecting = ticks !== undefined;
  const endBatch = () => setTicks(undefined);
  const startBatch = () => {
    // They tell whether a comment is needed.
    void knownParameters();
    setTicks(new Set());
  };
  const show = (change: Partial<typeof view>) => {
    // round goes up even for show({}), which makes that call enough for a fresh list. Spreading
    // the state before keeps what the change doesn't name, such as the search text when the
    // segment changes.
    setView((before) => ({ ...before, ...change, round: before.round + 1 }));
    setStatus('All');
    endBatch();
  };

  useFormTypes(variant.entry);
  const rights = useApproveRights();
  // On the older list with the new workflow, refusing is open only to the companies of
  // isCompanyIn40; the other lists skip that condition. isShowBatchRefuse must agree in either
  // case. The result governs both the batch bar and the menu of decided forms.
  const mayRefuse =
    (!isOlder || !FormConsts.HasNewWorkflow || tenant.isCompanyIn40()) && FormTypeService.isShowBatchRefuse();
  usePageReport('ManagerVerify');

  const { list, filter, monthIndex, search, round } = view;
  const { formType, startDate, endDate } = filter;
  const isWaitApprove = list === 'pending';
  const narrowed = { isWaitApprove, formType, formStatus: status, monthIndex, startDate, endDate };
  const query = { ...narrowed, search, formFlag: variant.formFlag };
  const { paged, counts, isHeldBack } = useApprovalForms(query, filter, round, isSelecting);
  const selection = useSelection(paged.rows, ticks, setTicks, isOlder);
  // hasRights stays false while the rights load and after a failed load, so neither passes for a
  // granted right.
  const batch = useBatch({
    forms: selection.forms,
    isOlderList: isOlder,
    hasRights: !rights.isLoading && rights.error === undefined,
    // A fresh list, so that signed forms don't stay on show if the reload fails.
    onEnd: (isStale) => (isStale ? show({}) : endBatch()),
  });

  const open = useCallback(
    (item: FormItem) =>
      navigation.navigate(isNewer ? 'FormDetailTqvNewUi' : 'FormDetailUi', detailParamsFor(item, list)),
    [navigation, isNewer, list],
  );
  // The batch ends already on leaving, not just when a filter comes back.
  const goFormFilter = () => {
    endBatch();
    openFilter(navigation, variant, filter, (next) => show({ filter: next, monthIndex: isOlder ? '0' : 0 }));
  };

  // Also runs when the current tab is pressed again, which thus resets the filter and loads anew.
  // The submitted search stays.
  const openSegment = (next: typeof list) => show({ list: next, filter: defaultFilter(), monthIndex: 0 });
  const segments = (
    <Tabs
      onChange={openSegment}
      onReselect={openSegment}
      tabs={[
        { key: 'pending', title: t('mobile.module.verify.approving') },
        { key: 'decided', title: t('mobile.module.verify.approved') },
      ]}
      value={list}
      variant={isNewer ? 'line' : 'segments'}
    />
  );

  const searchBar = isOlder ? (
    <MyFormSearchItem
      onPress={() => {
        endBatch();
        navigation.navigate('SearchVerifyFormView', { ...narrowed, ...rangeOf(filter) });
      }}
      text={t('mobile.module.verify.searchplacehold')}
    />
  ) : (
    <SearchField
      maxLength={200}
      onChangeText={(text) => {
        setTyped(text);
        // Typing alone leaves the query as it is. Emptying the field undoes a submitted search at
        // once, and the check on search saves a reload when there was none. A submit drops all
        // blanks: 'AB 12' is searched as 'AB12', while the field keeps what was typed.
        if (text === '' && search !== '') show({ search: '' });
      }}
      onSubmit={(text) => show({ search: text.replace(/\s/g, '') })}
      placeholder={t('mobile.module.workhourreport.search')}
      style={styles.search}
      value={typed}
    />
  );

  const menu = isWaitApprove ? (
    <BatchSelectRow
      isOn={isSelecting}
      onPress={isSelecting ? endBatch : startBatch}
      start={
        isOlder && (
          <FormTypeFilter
            onChange={(type) => show({ filter: { ...filter, formType: type } })}
            value={formType}
          />
        )
      }
    />
  ) : (
    <DecisionMenu counts={counts} onChange={setStatus} showsRefused={mayRefuse} value={status} />
  );

  // The segments sit in the title bar, or under the search on the newer list. A plain list has
  // none, so it stays on 'pending' and offers the history as an action instead.
  return (
    <Screen
      actions={[
        isPlain && {
          title: t('mobile.module.verify.history.title'),
          onPress: () => navigation.navigate('VerifyHistoryUi'),
        },
        { title: filterTitle(filter), onPress: goFormFilter },
      ]}
      borderless
      center={isNewer || isPlain ? undefined : segments}
      footer={
        isSelecting && (
          <BatchApproveBar
            count={selection.forms.length}
            isAll={selection.isAll}
            onAction={batch.start}
            onSelectAll={selection.selectAll}
            showsRefuse={mayRefuse}
          />
        )
      }
      onBack={() => navigation.goBack()}
      scroll={false}
      title={t('mobile.module.home.functions.s010070')}
      top={
        <>
          {searchBar}
          {isNewer && segments}
          {isPlain ? <View style={styles.gap} /> : menu}
        </>
      }
      variant={isNewer ? 'large' : 'regular'}
    >
      <PagedList
        contentContainerStyle={styles.list}
        empty={{
          emptyTitle: t('mobile.module.verify.empty.title'),
          emptySubTitle: t(
            filter.isSelectedRecentTwoMonth
              ? 'mobile.approvals.empty.older'
              : 'mobile.module.verify.empty.subtitle',
          ),
        }}
        footer={isHeldBack ? <Notice text={t('mobile.approvals.batch.more')} tone="info" /> : undefined}
        paged={paged}
        renderRow={({ item }) => (
          <FormCard
            checked={isSelecting ? selection.has(item) : undefined}
            item={item}
            list={list}
            onPress={isSelecting ? selection.toggle : open}
            skin={isNewer ? 'newer' : 'older'}
          />
        )}
      />
      <ProgressBarModal locked progress={batch.progress} ref={batch.bar} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: 24 },
  gap: { height: 10, backgroundColor: vars.$G_color_white },
  search: { paddingTop: 4, paddingBottom: 0 },
});
