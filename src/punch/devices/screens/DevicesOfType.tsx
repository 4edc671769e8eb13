/*
 * Lists the devices of one type for two routes, WifiStatus and GpsStatus, with the type as the key
 * of the load.
 */
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { DeviceList } from '../components/DeviceList';
import { DeviceTypeConsts, lookOfType } from '../services/DeviceTypeConsts';
import { getDevices } from '../services/devices';
import '../texts';

/** Only the back office creates a Wi-Fi device or a point; those that it has created are set up from here. */
export default function DevicesOfType({ navigation, route }: ScreenProps<'WifiStatus' | 'GpsStatus'>) {
  // WifiStatus can be opened without parameters, and the type is then '11'.
  const type = route.params?.type ?? DeviceTypeConsts.APP_DEVICE_TYPE_WIFI;
  // getDevices isn't told the type, so the choice is made here, on the list it returns.
  const devices = useLatest(type, {
    load: async (_, { tag }) => (await getDevices(tag)).filter((device) => device.type === type),
  });
  // A title from the route wins; otherwise it is looked up from the type.
  return (
    <Screen
      empty={{
        title: t('mobile.module.temporaryauth.type.empty'),
        text: t('mobile.module.temporaryauth.type.backoffice'),
      }}
      onBack={navigation.goBack}
      onRefresh={devices.reload}
      state={devices}
      title={route.params?.title ?? t(lookOfType(type).title)}
    >
      {(list) => <DeviceList devices={list} navigation={navigation} />}
    </Screen>
  );
}
