/*
 * Shows the person's own forms with status tabs, a filter and a way into search, for four routes
 * that differ in request, filter screen and look. Filter, round and tab make up the query;
 * useFormPages loads it page by page, and the first page may also bring the counts for the tabs.
 * Coming back from the filter starts a new round and returns to the first tab. Cards lead to the
 * detail screen, and the search gets the current query with its range worked out anew.
 */
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { isDD } from '@/core/common';
import { FormConsts } from '@/core/forms/FormConsts';
import { FormTypeService } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { LoadingState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { useOwnWayBack } from '@/ui/layout/useOwnWayBack';
import { usePageReport } from '@/ui/layout/usePageReport';
import { PagedList } from '@/ui/lists/PagedList';
import { detailParamsFor } from '../cards/detailParamsFor';
import { FormCard } from '../cards/FormCard';
import type { FormItem, FormSearchParams, TypeEntry } from '../params';
import {
  type FormStatus,
  FormStatusSlideMenu,
  readStatusCounts,
  type StatusCounts,
} from './FormStatusSlideMenu';
import { defaultFilter, type FilterRoute, type FormFilter, filterTitle, openFilter, rangeOf } from './filter';
import { useFormPages } from './formPages';
import { MyFormSearchItem } from './MyFormSearchItem';
import { getMyFormsByServer, getOlderMyForms } from './myFormsService';
import { useApproveRights, useFormTypes } from './useFormTypes';
import '@/forms/texts';

interface Variant {
  formFlag?: '0' | '1';
  route: FilterRoute;
  entry: TypeEntry;
}

/**
 * The route's name picks the row, so a new route needs an entry here. Only MyForms has no
 * formFlag, and it is the one that uses the older service.
 */
const variants = {
  MyForms: { route: 'RightMenuUi', entry: '2' },
  MyFormsCloud: { formFlag: '0', route: 'FormFilterMenu', entry: '1' },
  MyFormsCloudForApply: { formFlag: '1', route: 'FormFilterMenu', entry: '3' },
  MyFormsCloudForTQV: { formFlag: '1', route: 'FormFilterMenuNew', entry: '3' },
} satisfies Record<string, Variant>;

export default function MyForms({ navigation, route }: ScreenProps<keyof typeof variants>) {
  const variant: Variant = variants[route.name];
  const isOlder = route.name === 'MyForms';
  const isClient = route.name === 'MyFormsCloudForTQV';
  // Each visit to the filter is a new round: it reloads, and the counts of the one before don't hold.
  const [filter, setFilter] = useState(() => ({ ...defaultFilter(), round: 0 }));
  const [status, setStatus] = useState<FormStatus>('All');
  const [counted, setCounted] = useState<{ round: number; counts: StatusCounts }>();
  // Stays true once a tab has been pressed, even after a filter has moved the screen back to
  // "All".
  const [hasChosenTab, setHasChosenTab] = useState(false);

  useFormTypes(variant.entry);
  // False only on the older route, when the company has the new workflow and isCompanyIn40() says
  // no. The refused tab also needs isShowBatchRefuse().
  const mayShowRefused = !isOlder || !FormConsts.HasNewWorkflow || new CompanyHelper().isCompanyIn40();
  useApproveRights(mayShowRefused);
  usePageReport('MyForms');

  const { formType, startDate, endDate, round } = filter;
  // formFlag is left out entirely where the variant has none; '0' is a non-empty string and
  // therefore still sent.
  const query: FormSearchParams = {
    formType,
    formStatus: status,
    monthIndex: isOlder && round > 0 ? '0' : 0,
    startDate,
    endDate,
    ...(variant.formFlag && { formFlag: variant.formFlag }),
  };
  const paged = useFormPages(
    { query, round },
    {
      request: (asked, cursor, tag) =>
        (isOlder ? getOlderMyForms : getMyFormsByServer)(asked.query, cursor, tag),
      // Works the range out again on renewal, so a list left open from May into June moves on to
      // the new months, while type and status stay as they were asked.
      renewed: (asked) => ({ ...asked, query: { ...asked.query, ...rangeOf(filter) } }),
      anchorsFirstPage: !(isOlder && hasChosenTab),
      onFirstPage(reply, asked, afterChange) {
        // Decides whether a tab other than "All" may update the counts: after a change, or on the
        // older list unless isDD(). Even then the reply must contain countList, or the counts
        // already shown would be overwritten with zeros.
        const countsAll = afterChange || (isOlder && !isDD());
        if (asked.query.formStatus === 'All' || (countsAll && reply.has('countList'))) {
          // Stored with the round that was asked for, not the current one, so a late answer to an
          // earlier filter can't put its counts on the tabs.
          setCounted({ round: asked.round, counts: readStatusCounts(reply.record('countList')) });
        }
      },
    },
  );

  // Stays the same function while tabs and counts change, so the cards don't get a new onPress
  // with each render.
  const open = useCallback(
    (item: FormItem) =>
      navigation.navigate(isClient ? 'FormDetailTqvNewUi' : 'FormDetailUi', detailParamsFor(item, 'mine')),
    [navigation, isClient],
  );
  const onFilter = (next: FormFilter) => {
    setFilter((before) => ({ ...next, round: before.round + 1 }));
    // The reply for "All" is the one whose counts are always taken, so starting there fills the
    // tabs for the new round.
    setStatus('All');
  };
  const leadsHome = Boolean(route.params?.shouldBackHome);
  const back = () => {
    // Replaces the whole stack, so nothing is left behind the home tabs to go back to.
    if (leadsHome) navigation.reset({ index: 0, routes: [{ name: 'Tab' }] });
    else navigation.goBack();
  };
  useOwnWayBack(navigation, back, leadsHome);

  return (
    <Screen
      actions={[
        {
          title: filterTitle(filter),
          onPress: () => {
            // The round belongs to this screen alone, so the filter gets the rest without it.
            const { round: _, ...own } = filter;
            openFilter(navigation, variant, own, onFilter);
          },
        },
      ]}
      borderless
      onBack={back}
      scroll={false}
      title={t('mobile.module.home.functions.s010060')}
      top={
        <>
          <MyFormSearchItem
            onPress={() =>
              navigation.navigate(isClient ? 'SearchFormByNumViewNew' : 'SearchFormByNumView', {
                ...query,
                ...rangeOf(filter),
              })
            }
            text={t(isOlder ? 'mobile.module.verify.searchplacehold' : 'mobile.module.workhourreport.search')}
          />
          <FormStatusSlideMenu
            counts={counted?.round === round ? counted.counts : undefined}
            onChange={(next) => {
              setStatus(next);
              setHasChosenTab(true);
            }}
            showsRefused={mayShowRefused && FormTypeService.isShowBatchRefuse()}
            value={status}
          />
        </>
      }
      variant={isClient ? 'large' : 'regular'}
    >
      <PagedList
        contentContainerStyle={styles.list}
        empty={{
          emptyTitle: t('mobile.module.myform.empty.title'),
          emptySubTitle: t('mobile.module.myform.empty.subtitle'),
        }}
        paged={paged}
        placeholder={<LoadingState />}
        renderRow={({ item }) => (
          <FormCard item={item} list="mine" onPress={open} skin={isClient ? 'newer' : 'older'} />
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ list: { paddingBottom: 24 } });
