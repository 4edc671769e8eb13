/*
 * Shows the tenant's reports in a `PageScreen`, with a button that turns the page. The session
 * record is not in the address but goes to the page through the `ZARN_BI.onLoad` call.
 */
import { useState } from 'react';
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { PageScreen } from '../PageScreen';
import { startUpRecord } from '../services/performancePages';
import '../icons';
import '../texts';

export default function BIReport({ navigation }: ScreenProps<'BIReport' | 'BIReportWebView'>) {
  // Kept here because the button and `PageScreen` share it: each press flips it, and the new value
  // is passed down.
  const [isTurned, setTurned] = useState(false);
  return (
    <PageScreen
      actions={[
        { title: t('mobile.module.webview.turn'), icon: 'landscape', onPress: () => setTurned(!isTurned) },
      ]}
      address={AppConfig.BIChartAddress && `${AppConfig.BIChartAddress}powerbi.html#/reportBrowse-h5`}
      empty={{ title: t('mobile.module.flexi.nocigured') }}
      isTurned={isTurned}
      navigation={navigation}
      startUp={{ call: 'ZARN_BI.onLoad', record: startUpRecord() }}
      title={t('mobile.module.webview.reports')}
    />
  );
}
