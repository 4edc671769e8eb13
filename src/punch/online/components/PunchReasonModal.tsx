import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { isPreviousStepExpired } from '@/punch/core';
import { Icon } from '@/ui/icon';
import { ModalBox, type ModalHandle } from '@/ui/ModalBox';
import { showMessage } from '@/ui/message';
import { AppText, DividerLine } from '@/ui/text';
import { TextAreaCard } from '@/ui/textAreas';
import { vars } from '@/ui/theme';
import { Touchable } from '@/ui/touchable';
import type { ReasonProps } from './FieldReasonModal';
import '@/punch/online/icons';

/** The older pages' question for the reason of a punch. */
export function PunchReasonModal({ request, ...answers }: ReasonProps) {
  const box = useRef<ModalHandle>(null);
  const [reason, setReason] = useState('');
  useEffect(() => {
    setReason('');
    if (request) box.current?.open();
    else box.current?.close();
  }, [request]);

  const submit = () => {
    if (!reason.trim()) showMessage('error', t('mobile.module.clock.reasonfieldpunch'));
    else if (request && isPreviousStepExpired(request.matchTime)) answers.matchOverTimeCallBack?.();
    else answers.onGetData({ temp: reason.trim() });
  };
  const button = (title: string, onPress: () => void) => (
    <Touchable onPress={onPress} style={styles.button}>
      <AppText numberOfLines={1} style={styles.buttonText}>
        {title}
      </AppText>
    </Touchable>
  );
  return (
    <ModalBox label={t('mobile.module.clock.fieldpunch')} onDismiss={answers.closeCallback} ref={box}>
      <View style={styles.panel}>
        <AppText accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {t('mobile.module.clock.fieldpunch')}
        </AppText>
        <View style={styles.place}>
          <Icon name="location_failure" size={18} />
          <AppText numberOfLines={1} style={styles.address}>
            {request?.address}
          </AppText>
        </View>
        <TextAreaCard
          bottomLine={false}
          fixedHeight
          fixedInputHeight={95}
          onChangeText={setReason}
          placeholder={t('mobile.module.login.punchreasonhint')}
          topLine={false}
        />
        <DividerLine />
        <View style={styles.buttons}>
          {button(t('mobile.module.clock.punchagain'), answers.closeCallback)}
          <View style={styles.line} />
          {button(t('mobile.module.common.submit'), submit)}
        </View>
      </View>
    </ModalBox>
  );
}

const styles = StyleSheet.create({
  panel: {
    width: 320,
    maxWidth: '100%',
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: vars.$G_color_white,
  },
  title: { marginTop: 20, marginHorizontal: 18, fontSize: 18, fontWeight: 'bold', textAlign: 'center' },
  place: { marginTop: 10, marginHorizontal: 18, flexDirection: 'row', alignItems: 'center' },
  address: { flex: 1, marginStart: 8, fontSize: 14, color: '#6B7280' },
  buttons: { flexDirection: 'row', alignItems: 'center' },
  button: { flex: 1, minHeight: 50, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: 17, color: vars.$G_color_mainColorLight },
  line: { width: StyleSheet.hairlineWidth, height: 24, backgroundColor: vars.$G_color_mainColorLight },
});
