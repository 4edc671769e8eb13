/*
 * Shows the old and the new phone, takes a reason as free text and sends the request through
 * submit. While a submit is running the button is disabled, and a submit that leaves closes the
 * screen and tells the caller.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { device } from '@/core/device';
import { t } from '@/core/i18n';
import { outcomeOf } from '@/core/outcome';
import type { ScreenProps } from '@/core/routes';
import { TextAreaCard } from '@/ui/forms/textAreas';
import { useSubmit } from '@/ui/forms/useSubmit';
import { FormButton, FormPage, KnownRow } from '@/ui/layout/FormPage';
import { vars } from '@/ui/theme';
import { requestPhoneChange } from '@/verify';
import '@/punch/texts';

/** Asks for this phone to be the one that the person punches with. */
export default function DeviceChangeView({ navigation, route: { params } }: ScreenProps<'DeviceChangeView'>) {
  const { submit, isSubmitting } = useSubmit();
  // A ref, since nothing on the screen is drawn from the text: typing causes no render, and send
  // reads the latest value when pressed. An untouched field sends an empty reason.
  const reason = useRef('');

  // requestPhoneChange resolves to nothing but a warning text, so it is wrapped with undefined
  // data to give outcomeOf its usual shape.
  const send = () =>
    submit(
      async () => outcomeOf({ data: undefined, warnMsg: await requestPhoneChange('1', reason.current) }),
      {
        success: t('mobile.module.device.change.sent'),
        // The screen is told to go back before the caller's optional callBack runs.
        leave() {
          navigation.goBack();
          params.callBack?.();
        },
      },
    );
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
      <FormButton disabled={isSubmitting} onPress={send} title={t('mobile.module.common.submit')} />
    </FormPage>
  );
}

const styles = StyleSheet.create({ reason: { borderRadius: 14, backgroundColor: vars.$quiet_color } });
