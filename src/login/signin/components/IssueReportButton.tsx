import { Linking } from 'react-native';
import { settings } from '@/core/config';
import { t } from '@/core/i18n';
import { CompanyHelper } from '@/core/tenant';
import { TextLink } from './TextLink';
import '../texts';

/** These customers keep a page of their own for problems with the app. */
export const hasIssueReport = () => new CompanyHelper().isOneOf('baltrum', 'baltrumtest', 'reg');

async function openReport(): Promise<void> {
  const url = settings.issueReportUrl;
  if (url && (await Linking.canOpenURL(url))) await Linking.openURL(url);
}

export function IssueReportButton() {
  return (
    <TextLink
      onPress={() => openReport().catch(() => {})}
      title={t('mobile.module.login.button.issuereport')}
    />
  );
}
