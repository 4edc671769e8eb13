/*
 * Edits the place, address and allowed distance of one device and sends them together. The device
 * from the route seeds a local `point`; the map and range screens hand their choices back through
 * callbacks that merge into it, as does the address field. Nothing is sent before submit, which
 * passes on the original device beside the edited point.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { t } from '@/core/i18n';
import { checkLocationValid } from '@/core/punch';
import type { ScreenProps } from '@/core/routes';
import { useLocationService } from '@/core/useLocationService';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { FormSection } from '@/ui/forms/FormSection';
import { InputCard } from '@/ui/forms/InputCard';
import { OptionCard } from '@/ui/forms/OptionCard';
import { Screen } from '@/ui/layout/Screen';
import { showMessage } from '@/ui/overlays/message';
import { useDeviceSubmit } from '../hooks/useDeviceSubmit';
import { lookOfType } from '../services/DeviceTypeConsts';
import { movePoint, type Point } from '../services/devices';
import { rangeTitle } from '../services/errorRange';
import '../texts';

/** Where a punch point or a punch code is, and how near a punch has to be. */
export default function AddGpsDevice({ navigation, route }: ScreenProps<'AddGpsDevice'>) {
  const device = route.params.data;
  const title = t(lookOfType(device.type).title);
  const [point, setPoint] = useState<Point>(device);
  // Merges into the latest state and not the rendered one, because the callbacks given to the map
  // and range screens outlive the render that made them. A distance chosen after a place therefore
  // keeps that place.
  const change = (values: Partial<Point>) => setPoint((now) => ({ ...now, ...values }));
  const { save, isSubmitting } = useDeviceSubmit(navigation, title);
  useLocationService();

  // Decides both whether the coordinates are shown and whether submit sends anything.
  const isPlaced = checkLocationValid({ lng: point.longitude, lat: point.latitude });
  const openMap = () => {
    // The address field may still have its keyboard open when the map is called up.
    Keyboard.dismiss();
    navigation.navigate('GpsLocation', {
      title,
      // The address that comes with the place replaces one typed by hand.
      editCallback: (address, latitude, longitude) => change({ address, latitude, longitude }),
    });
  };
  const openRanges = () =>
    navigation.navigate('ErrorRange', {
      errorRangeValue: point.allowedDistance,
      // Only the value is kept; `rangeTitle` works out the text to show from it.
      callback: ({ value }) => change({ allowedDistance: value }),
    });
  // Without a valid place the press gives a message and sends nothing. The button stays enabled
  // for that; what disables it is a device without a name.
  const send = () =>
    isPlaced
      ? save(() => movePoint(device, point))
      : showMessage('error', t('mobile.module.checkinrules.location.errormsg'));

  return (
    <Screen
      footer={
        <ActionBar>
          <Button
            busy={isSubmitting}
            disabled={!device.name}
            onPress={send}
            title={t('mobile.module.common.submit')}
          />
        </ActionBar>
      }
      onBack={navigation.goBack}
      title={title}
    >
      <FormSection>
        <OptionCard detailText={device.name} title={t('mobile.module.changebht.name')} />
        <OptionCard
          detailText={
            isPlaced
              ? [point.latitude, point.longitude].map((degrees) => Number(degrees).toFixed(5)).join(', ')
              : ''
          }
          onPress={openMap}
          title={t('mobile.module.temporaryauth.gps.position')}
        />
        <InputCard
          maxLength={100}
          multiline
          onChangeText={(address) => change({ address })}
          title={t('mobile.module.temporaryauth.gps.address')}
          value={point.address}
        />
        <OptionCard
          detailText={rangeTitle(point.allowedDistance)}
          onPress={openRanges}
          title={t('mobile.module.checkinrules.deviationrange')}
        />
      </FormSection>
    </Screen>
  );
}
