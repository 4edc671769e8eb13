/*
 * Searches approvals by text within the filter that the route params carry: each search adds its
 * text to them, and a pressed result opens the form's detail.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { defaultFilter, detailParamsFor, FormSearchPage } from '@/forms/common';
import { searchApprovals } from '../services/approvalListService';
import '../texts';

export default function SearchVerifyFormView({
  navigation,
  route: { params },
}: ScreenProps<'SearchVerifyFormView'>) {
  const list = params.isWaitApprove ? 'pending' : 'decided';
  // Compared with the default as worked out at this render; a search from that start date explains
  // an empty result with the text about older forms.
  const isRecent = params.startDate === defaultFilter().startDate;
  return (
    <FormSearchPage
      afterTypingMs={500}
      emptyText={isRecent ? t('mobile.approvals.empty.older') : undefined}
      keepsBlanks
      onBack={() => navigation.goBack()}
      onOpen={(item) => navigation.navigate('FormDetailUi', detailParamsFor(item, list))}
      placeholder={t('mobile.module.verify.searchplacehold')}
      search={(search, cursor, tag) => searchApprovals({ ...params, search }, cursor, tag)}
    />
  );
}
