/*
 * Asks for a company code and takes it to the page for the employee's account. The text lives in
 * the app's store, and a code that is already known is filled in unless typing has begun. Only the
 * button has it checked, which gives either the code to go on with or the key of a message.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { dispatch, useRootState } from '@/app/store';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Field } from '@/ui/Field';
import { AppTextInput } from '@/ui/inputs';
import { showMessage } from '@/ui/message';
import { AppText } from '@/ui/text';
import { knownCompanyCode, readCompanyCode } from '../../services/companyCode';
import { FormButton, FormPage } from '../components/FormPage';
import '../../texts';
import '../texts';
import { vars } from '@/ui/theme';

/** Which company to join. */
export default function JoinCompanyCodePage({ navigation }: ScreenProps<'InputComponyCode'>) {
  const companyCode = useRootState((all) => all.rootReducer.companyCodeReducer.companyCode) ?? '';
  // A ref, because the effect below keeps the first render's variables and would never see a state
  // change.
  const isTyped = useRef(false);

  useEffect(() => {
    knownCompanyCode().then((code) => {
      // The known code can arrive after the first keystrokes and would overwrite them without this
      // check.
      if (!isTyped.current) dispatch({ type: 'RETRIEVE_STORAGE_COMPANY_CODE', companyCode: code });
    });
  }, []);

  const next = () => {
    const entered = readCompanyCode(companyCode);
    if ('error' in entered) showMessage('error', t(entered.error));
    else navigation.navigate('InputEmployeeAccount', { companyCode: entered.code });
  };
  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.join.title')}>
      <AppText style={styles.label}>{t('mobile.module.join.companycode')}</AppText>
      <Field>
        <AppTextInput
          accessibilityLabel={t('mobile.module.join.companycode')}
          autoCapitalize="characters"
          autoFocus
          onChangeText={(text) => {
            // Stays set even if the field is emptied, so a late code doesn't fill it again.
            isTyped.current = true;
            // Dispatched as typed; the capitals are made for display.
            dispatch({ type: 'CHANGE_COMPANY_CODE', companyCode: text });
          }}
          style={styles.input}
          value={companyCode.toUpperCase()}
        />
      </Field>
      <FormButton onPressBtn={next} title={t('mobile.module.common.next')} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: 8, fontSize: 13, lineHeight: 18, color: vars.$quiet_text_color },
  input: { flex: 1, minWidth: 0, marginEnd: 0, fontSize: 18 },
});
