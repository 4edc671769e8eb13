/*
 * Adds a beacon from the code that was scanned: the code is looked up through the host, the
 * numbers found are shown as fixed rows, and they are sent together with a name that the person
 * types. The lookup's state is handed to the screen, so the form and its button work with the
 * beacon that was found. Without one, the retry button goes back to the previous screen.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { canReachBoxes, getBeaconInfo } from '@/host/boxes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { FormSection } from '@/ui/forms/FormSection';
import { InputCard } from '@/ui/forms/InputCard';
import { OptionCard } from '@/ui/forms/OptionCard';
import { Screen } from '@/ui/layout/Screen';
import { useDeviceSubmit } from '../hooks/useDeviceSubmit';
import { askBox } from '../services/askBox';
import { addBeacon } from '../services/devices';
import '../texts';

export default function AddBlueToothDevice({ navigation, route }: ScreenProps<'AddBlueToothDevice'>) {
  const beacon = useLatest(route.params.macAddress, {
    // A lookup without a beacon gives `null` in place of `undefined`.
    load: async (code) => (await askBox(() => getBeaconInfo(code))) ?? null,
  });
  // Held as typed. The trimmed text decides whether the button is enabled and is also what gets
  // sent, so a name of blanks alone can't be submitted.
  const [name, setName] = useState('');
  // No title is passed, so the success page opens without one, unlike after the Wi-Fi and GPS
  // forms.
  const { save, isSubmitting } = useDeviceSubmit(navigation);
  return (
    <Screen
      empty={{
        picture: 'qrcode_failure',
        title: t('mobile.module.temporaryauth.scan.error'),
        text: canReachBoxes ? undefined : t('mobile.module.devices.nokit'),
        action: { title: t('mobile.module.temporaryauth.scan.retry'), onPress: () => navigation.goBack() },
      }}
      footer={(found) => (
        <ActionBar>
          <Button
            busy={isSubmitting}
            disabled={!name.trim()}
            onPress={() => save(() => addBeacon(name.trim(), found))}
            title={t('mobile.module.common.submit')}
          />
        </ActionBar>
      )}
      onBack={navigation.goBack}
      state={beacon}
      title={t('mobile.module.temporaryauth.device.bht')}
    >
      {({ macAddress, major, minor }) => (
        <FormSection>
          <InputCard
            isRequired
            maxLength={10}
            onChangeText={setName}
            title={t('mobile.module.changebht.name')}
            value={name}
          />
          <OptionCard detailText={macAddress} title={t('mobile.module.changebht.mac')} />
          <OptionCard detailText={major} title={t('mobile.module.changebht.major')} />
          <OptionCard detailText={minor} title={t('mobile.module.temporaryauth.minor')} />
        </FormSection>
      )}
    </Screen>
  );
}
