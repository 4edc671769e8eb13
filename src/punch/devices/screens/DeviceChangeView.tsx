import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { device } from '@/core/device';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { requestPhoneChange } from '@/login/verify';
import { BottomSubmitBar } from '@/ui/buttons';
import { OptionCard } from '@/ui/cards';
import { KeyboardDismissScrollView } from '@/ui/KeyboardDismissScrollView';
import { hideMessage, showMessage } from '@/ui/message';
import { NavigationBar } from '@/ui/navigationBars';
import { showError } from '@/ui/showError';
import { TextAreaCard } from '@/ui/textAreas';
import { vars } from '@/ui/theme';
import { withLoading } from '@/ui/waiting';
import '@/punch/texts';

/** Asks for this phone to be the one that the person punches with. */
export default function DeviceChangeView({ navigation, route: { params } }: ScreenProps<'DeviceChangeView'>) {
  const reason = useRef('');
  const [isSent, setSent] = useState(false);

  const submit = async () => {
    hideMessage();
    setSent(true);
    try {
      const warning = await withLoading(() => requestPhoneChange('1', reason.current));
      if (warning) showMessage('warning', warning);
      else showMessage('success', t('mobile.module.device.change.sent'));
      navigation.goBack();
      params.callBack?.();
    } catch (error) {
      setSent(false);
      showError(error);
    }
  };
  return (
    <View style={styles.page}>
      <NavigationBar
        onPressLeftButton={() => navigation.goBack()}
        title={t('mobile.module.device.change.title')}
      />
      <KeyboardDismissScrollView>
        <View style={styles.phones}>
          <OptionCard
            detailText={params.oldPhoneModel}
            disabled
            rightImage={false}
            title={t('mobile.module.device.change.old.device')}
            topLine={false}
          />
          <OptionCard
            detailText={device.mobileName}
            disabled
            rightImage={false}
            title={t('mobile.module.device.change.new.device')}
          />
        </View>
        <TextAreaCard
          bottomLine={false}
          onChangeText={(text) => {
            reason.current = text;
          }}
          placeholder={t('mobile.module.exception.inputreason')}
        />
      </KeyboardDismissScrollView>
      <BottomSubmitBar disabled={isSent} onPressBtn={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$page_ground_color },
  phones: { marginTop: 10 },
});
