/*
 * Asks for the company code and passes it to the account page. The text lives in the store, where
 * it is filled in from the code already known or by typing, and typing wins. The code is read and
 * checked when the person goes on, not at each letter.
 */
import { useEffect, useRef } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { dispatch, useRootState } from '@/core/store';
import { knownCompanyCode, readCompanyCode } from '@/login';
import { TextField } from '@/ui/forms/Field';
import { FieldLabel, FormButton, FormPage } from '@/ui/layout/FormPage';
import { showMessage } from '@/ui/overlays/message';
import '@/login/texts';
import '../texts';

/** Which company to join. */
export default function JoinCompanyCodePage({ navigation }: ScreenProps<'InputComponyCode'>) {
  const companyCode = useRootState((all) => all.rootReducer.companyCodeReducer.companyCode) ?? '';
  // A ref, since the effect's callback needs the value at the time the code arrives; a state
  // variable would still be false in there.
  const isTyped = useRef(false);

  // The known code arrives later. Without the check it could overwrite letters typed in the
  // meantime.
  useEffect(() => {
    knownCompanyCode().then((code) => {
      if (!isTyped.current)
        dispatch({ type: 'RETRIEVE_STORAGE_COMPANY_CODE', companyCode: code.toUpperCase() });
    });
  }, []);

  const next = () => {
    // Yields either the key of an error text or the code, and it is this code that travels on, not
    // the raw text.
    const entered = readCompanyCode(companyCode);
    if ('error' in entered) showMessage('error', t(entered.error));
    else navigation.navigate('InputEmployeeAccount', { companyCode: entered.code });
  };
  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.join.title')}>
      <FieldLabel>{t('mobile.module.join.companycode')}</FieldLabel>
      <TextField
        accessibilityLabel={t('mobile.module.join.companycode')}
        autoCapitalize="characters"
        autoFocus
        onChangeText={(text) => {
          isTyped.current = true;
          dispatch({ type: 'CHANGE_COMPANY_CODE', companyCode: text });
        }}
        style={styles.code}
        value={companyCode}
      />
      <FormButton onPress={next} title={t('mobile.module.common.next')} />
    </FormPage>
  );
}

// Capitals written back into the field would double the letters that a keyboard composes.
const styles = StyleSheet.create({ code: { textTransform: Platform.select({ web: 'uppercase' }) } });
