/*
 * Lists the device types and sends a press on one to the screen where that type is set up.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { DeviceIcon } from '../components/DeviceIcon';
import { DeviceTypeConsts, isPoint, lookOfType } from '../services/DeviceTypeConsts';
import '../texts';

/**
 * Rows follow the declaration order of DeviceTypeConsts. A type added there appears here by
 * itself, but open sends it to WifiStatus until it gets a branch.
 */
export default function DeviceTypes({ navigation }: ScreenProps<'DeviceTypes'>) {
  const titleOf = (type: string) => t(lookOfType(type).title);
  // Types '9' and '5' share GpsStatus, so they pass their title and type along. Type '3' goes to
  // the scanner, and '11' opens WifiStatus without parameters.
  const open = (type: string) => {
    if (isPoint(type)) navigation.navigate('GpsStatus', { title: titleOf(type), type });
    else
      navigation.navigate(type === DeviceTypeConsts.APP_DEVICE_TYPE_BHT ? 'ScanBlueToothMac' : 'WifiStatus');
  };
  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.temporaryauth.add.device')}>
      <Section>
        {Object.values(DeviceTypeConsts).map((type) => (
          <ListRow
            key={type}
            onPress={() => open(type)}
            start={<DeviceIcon type={type} />}
            title={titleOf(type)}
          />
        ))}
      </Section>
    </Screen>
  );
}
