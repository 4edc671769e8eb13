import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { device } from '@/core/device';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { attempt } from '@/ui/forms/attempt';
import { TextAreaCard } from '@/ui/forms/textAreas';
import { FormButton, FormPage, KnownRow } from '@/ui/layout/FormPage';
import { showMessage } from '@/ui/overlays/message';
import { vars } from '@/ui/theme';
import { requestPhoneChange } from '@/verify';
import '@/punch/texts';

/** Asks for this phone to be the one that the person punches with. */
export default function DeviceChangeView({ navigation, route: { params } }: ScreenProps<'DeviceChangeView'>) {
  const reason = useRef('');
  const [isSent, setSent] = useState(false);

  const submit = async () => {
    setSent(true);
    const isTaken = await attempt(async () => {
      const warning = await requestPhoneChange('1', reason.current);
      if (warning) showMessage('warning', warning);
      else showMessage('success', t('mobile.module.device.change.sent'));
      navigation.goBack();
      params.callBack?.();
    });
    if (!isTaken) setSent(false);
  };
  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.device.change.title')}>
      <KnownRow label={t('mobile.module.device.change.old.device')} value={params.oldPhoneModel ?? ''} />
      <KnownRow label={t('mobile.module.device.change.new.device')} value={device.mobileName} />
      <TextAreaCard
        containerStyle={styles.reason}
        onChangeText={(text) => {
          reason.current = text;
        }}
        placeholder={t('mobile.module.exception.inputreason')}
        topLine={false}
      />
      <FormButton disabled={isSent} onPress={submit} title={t('mobile.module.common.submit')} />
    </FormPage>
  );
}

const styles = StyleSheet.create({ reason: { borderRadius: 14, backgroundColor: vars.$quiet_color } });
