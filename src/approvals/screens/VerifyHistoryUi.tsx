/*
 * Shows the forms the user has already decided, page by page, with a filter panel on top. `inputs`
 * holds the confirmed query and drives `useFormPages`, which asks `getHistoryPage` for each page
 * and reports the first reply back, so that its anchor can be kept for the later ones. Pressing a
 * card opens the form's detail as a decided one.
 */
import { useCallback, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { FormConsts } from '@/core/forms/FormConsts';
import { FormTypeService } from '@/core/forms/formTypes';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { detailParamsFor, FormCard, type FormItem, useFormPages, useFormTypes } from '@/forms/common';
import { Screen } from '@/ui/layout/Screen';
import { usePageReport } from '@/ui/layout/usePageReport';
import { PagedList } from '@/ui/lists/PagedList';
import { showMessage } from '@/ui/overlays/message';
import { VerifyHistoryFilterPanel } from '../components/VerifyHistoryFilterPanel';
import { getHistoryPage, type HistoryQuery } from '../services/approvalListService';
import '../texts';

const ALL = FormConsts.FORMSTATUS_ALL;
const firstQuery: HistoryQuery = { formType: ALL, formStatus: ALL, monthIndex: 0 };

export default function VerifyHistoryUi({ navigation }: ScreenProps<'VerifyHistoryUi'>) {
  // `round` rises with each confirmed filter, so confirming the same query twice still gives
  // inputs that differ, for example round 0 and then 1.
  const [inputs, setInputs] = useState({ query: firstQuery, round: 0 });
  const [isFiltering, setFiltering] = useState(false);
  useFormTypes('2');
  usePageReport('VerifyHistoryUi');

  // Unlike the other lists, the history keeps its first anchor for all later pages.
  const anchor = useRef('');
  const paged = useFormPages(inputs, {
    // Page 1 goes out with an empty anchor, page 2 and later with the one stored from the first
    // reply, whatever the cursor itself carries.
    request: ({ query }, cursor, tag) =>
      getHistoryPage(query, { ...cursor, latestDateTime: cursor.page > 1 ? anchor.current : '' }, tag),
    onFirstPage(reply) {
      // The anchor is the `ApplyDTM` of the first row. A first page without rows resets it to an
      // empty string, so no anchor of an earlier query lingers.
      anchor.current = reply.rows('detail', (row) => row.record('formDetail').text('ApplyDTM'))[0] ?? '';
    },
  });

  const open = useCallback(
    (item: FormItem) => navigation.navigate('FormDetailUi', detailParamsFor(item, 'decided')),
    [navigation],
  );
  const openFilter = () => {
    // Without form types the panel stays closed. The user gets a warning and the types are
    // requested again, so a later press can open it once they have come.
    if (FormTypeService.getTypes().length > 0) return setFiltering(true);
    showMessage('warning', t('mobile.module.verify.gettype'));
    void FormTypeService.sendRequestFormTypes();
  };

  return (
    <Screen
      actions={[{ title: t('mobile.module.myform.nav.menu.picker'), onPress: openFilter }]}
      onBack={() => navigation.goBack()}
      scroll={false}
      title={t('mobile.module.verify.history.title')}
    >
      <PagedList
        contentContainerStyle={styles.list}
        empty={{
          emptyTitle: t('mobile.module.verifyhistory.empty.title'),
          emptySubTitle: t('mobile.module.verifyhistory.empty.subtitle'),
        }}
        paged={paged}
        renderRow={({ item }) => <FormCard item={item} list="decided" onPress={open} />}
      />
      <VerifyHistoryFilterPanel
        onClose={() => setFiltering(false)}
        onDone={(query) => {
          setFiltering(false);
          setInputs(({ round }) => ({ query, round: round + 1 }));
        }}
        visible={isFiltering}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ list: { paddingBottom: 24 } });
