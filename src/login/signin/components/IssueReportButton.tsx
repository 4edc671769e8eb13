import { settings } from '@/core/config';
import { t } from '@/core/i18n';
import { CompanyHelper } from '@/core/tenant';
import { openInBrowser } from '@/host/links';
import { TextLink } from './TextLink';
import '../texts';

/** These customers keep a page of their own for problems with the app. */
export const hasIssueReport = () =>
  settings.issueReportUrl !== '' && new CompanyHelper().isOneOf('baltrum', 'baltrumtest', 'reg');

const openReport = () => openInBrowser(settings.issueReportUrl).catch(() => {});

export function IssueReportButton() {
  return <TextLink onPress={openReport} title={t('mobile.module.login.button.issuereport')} />;
}
