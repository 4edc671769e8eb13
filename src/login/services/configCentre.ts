import { device, getAppleMobileNameWithConfigDevices } from '@/core/device';
import { BeaconConfigService } from '@/core/net/beaconConfig';
import { asTable, asText } from '@/core/read/shapes';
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

/** Names of iPhones that are newer than this release. */
const PHONE_NAMES = 'App.Device.DeviceName.iOS';
if (device.isIos) configKey.push(PHONE_NAMES);

function namePhone(names: string | undefined): void {
  try {
    device.mobileName = getAppleMobileNameWithConfigDevices(JSON.parse(names ?? '')) ?? device.mobileName;
  } catch {
    // It keeps the name that it gives itself.
  }
}

/** Settings that the tenant keeps outside its mobile configuration. Readers do without what isn't here. */
export async function loadConfigCentre(): Promise<void> {
  const companyHelper = new CompanyHelper();
  const code = companyHelper.getCompanyCode();
  try {
    const values = asTable(asText)(await BeaconConfigService.getConfigFromConfigCenter({ configKey }));
    if (!values || code !== companyHelper.getCompanyCode()) return;
    session.configCenter = values;
    session.localDateTimeFormat = values;
    namePhone(values[PHONE_NAMES]);
  } catch {
    // The next load of the tenant asks again.
  }
}
