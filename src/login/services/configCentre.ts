import { BeaconConfigService } from '@/core/net/beaconConfig';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';

const configKey = [
  'TOTP.Secret.Key',
  'Disable.Tamper.Secret.Key',
  'System.Domain.Url',
  'SpeechRecognizer.Tencent.AppId',
  'SpeechRecognizer.Tencent.SecretId',
  'SpeechRecognizer.Tencent.SecretKey',
  'CurrentCloud:External:GatewayAddress',
  'ZarnMap.Config.Provider',
  'ZarnMap.Config.AK.iOS',
  'AndroidConfig.WebView.Engine',
  'Account:Date:Date',
  'Account:Date:Time',
  'zarnAgentLogo',
];

/** Settings that the tenant keeps outside its mobile configuration. Readers do without what isn't here. */
export async function loadConfigCentre(): Promise<void> {
  const companyHelper = new CompanyHelper();
  const code = companyHelper.getCompanyCode();
  try {
    const values = await BeaconConfigService.getConfigFromConfigCenter({ configKey });
    if (!values || code !== companyHelper.getCompanyCode()) return;
    session.configCenter = values;
    session.localDateTimeFormat = values;
  } catch {
    // The next load of the tenant asks again.
  }
}
