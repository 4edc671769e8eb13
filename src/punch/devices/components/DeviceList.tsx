/*
 * Lists punch devices with the setting that each is known by, and opens the form that fits the
 * type. Wi-Fi devices and points can be edited; a row of another type has no press handler.
 */
import { getConfig, setConfig, writeCopy } from '@/core/db';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { DeviceTypeConsts, isPoint } from '../services/DeviceTypeConsts';
import type { Device } from '../services/devices';
import { DeviceIcon } from './DeviceIcon';
import '../texts';

const isWifi = ({ type }: Device) => type === DeviceTypeConsts.APP_DEVICE_TYPE_WIFI;

/**
 * The address of the access point for Wi-Fi, the street address for a point. An empty value and
 * other types both end as "not set".
 */
function settingOf(device: Device): string {
  const setting = isWifi(device) ? device.macAddress : isPoint(device.type) && device.address;
  return setting || t('mobile.module.temporaryauth.notset');
}

/**
 * The guide comes first until the stored mark exists. It gets the same `data` as the form, so the
 * chosen device isn't lost on the way.
 */
function openWifi(navigation: Navigation, data: Device) {
  if (getConfig('wifiGuide')) return navigation.navigate('AddWifiDevice', { data });
  navigation.navigate('WifiGuide', { data });
  writeCopy(() => setConfig('wifiGuide', { enable: true }));
}

export function DeviceList({ devices, navigation }: { devices: Device[]; navigation: Navigation }) {
  const opener = (data: Device) => {
    if (isWifi(data)) return () => openWifi(navigation, data);
    return isPoint(data.type) ? () => navigation.navigate('AddGpsDevice', { data }) : undefined;
  };
  return (
    <Section>
      {devices.map((device) => (
        <ListRow
          key={`${device.type} ${device.pointId} ${device.wifiId} ${device.name}`}
          onPress={opener(device)}
          start={<DeviceIcon type={device.type} />}
          subtitle={settingOf(device)}
          title={device.name}
        />
      ))}
    </Section>
  );
}
