/*
 * Takes an employee number and password for a company already chosen, enters that company and
 * replaces the stack with the page it leads to. No login happens here: what was typed is handed on
 * for the login page to use. A hint opens over the form at the start, and the fields stay framed
 * until it is closed.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hold } from '@/core/held';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { CompanyHelper } from '@/core/tenant';
import { cleanName } from '@/core/validation';
import { enterCompany } from '@/login';
import { AppText } from '@/ui/controls/text';
import { TextField } from '@/ui/forms/Field';
import { useSubmit } from '@/ui/forms/useSubmit';
import { FieldLabel, FormButton, FormPage, KnownRow } from '@/ui/layout/FormPage';
import { ModalBox, type ModalHandle } from '@/ui/overlays/ModalBox';
import { showMessage } from '@/ui/overlays/message';
import { panelStyle, textSize, vars } from '@/ui/theme';
import { PasswordField } from '../components/PasswordField';
import '../texts';

/** Joins a company with the account that its attendance system knows, which signs in on the company's own page. */
export default function JoinCompanyAccountPage({ navigation, route }: ScreenProps<'InputEmployeeAccount'>) {
  const { run } = useSubmit();
  const { companyCode } = route.params;
  const [number, setNumber] = useState('');
  const [password, setPassword] = useState('');
  // Set by the box's `onClosed`, and takes the coloured frame off the fields.
  const [isExplained, setExplained] = useState(false);
  const hint = useRef<ModalHandle>(null);

  // Opened from an effect because the ref is empty until the box has been mounted. The empty list
  // keeps it to one opening per visit.
  useEffect(() => hint.current?.open(), []);

  const confirm = async () => {
    // Blanks are removed before the test, so a number made of blanks counts as missing. The
    // password is tested and passed on exactly as typed.
    const name = cleanName(number);
    if (!name) return showMessage('error', t('mobile.module.join.number'));
    if (!password) return showMessage('error', t('mobile.module.join.password'));
    await run(async () => {
      // If this throws, the reset below isn't reached, and the form stays with what was typed.
      const way = await enterCompany(companyCode);
      // Read after `enterCompany` has finished, so that it names the login page of the company
      // just entered.
      const ownLogin = new CompanyHelper().getLoginRouteName();
      // The pair goes along just when the way leads to that login page; for another page `typed`
      // is undefined and its spread adds nothing. `hold` keeps name and password out of the route
      // parameters, which carry what it returns instead.
      const typed = way.name === ownLogin ? { typed: hold({ name, password }) } : undefined;
      navigation.reset({ index: 0, routes: [{ name: way.name, params: { ...way.params, ...typed } }] });
    });
  };

  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.join.title')}>
      <KnownRow label={t('mobile.module.join.company')} value={companyCode.toUpperCase()} />
      <FieldLabel>{t('mobile.module.join.account')}</FieldLabel>
      <View style={[styles.fields, !isExplained && styles.marked]}>
        <TextField
          autoCapitalize="none"
          clearButtonMode="always"
          onChangeText={setNumber}
          placeholder={t('mobile.module.join.number')}
          value={number}
        />
        <PasswordField
          onChangeText={setPassword}
          placeholder={t('mobile.module.join.password')}
          value={password}
        />
      </View>
      <FormButton onPress={confirm} title={t('mobile.module.common.confirm')} />

      <ModalBox label={t('mobile.module.join.hint')} onClosed={() => setExplained(true)} ref={hint}>
        <View style={styles.hint}>
          <AppText style={styles.hintText}>{t('mobile.module.join.hint')}</AppText>
          <FormButton onPress={() => hint.current?.close()} title={t('mobile.module.join.known')} />
        </View>
      </ModalBox>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  /** The frame lies around the fields, which stay in line with the rest of the page. */
  fields: {
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 24,
    marginHorizontal: -13,
    paddingHorizontal: 12,
    paddingTop: 12,
  },
  marked: { borderColor: vars.$G_color_mainColorLight },
  hint: { ...panelStyle, padding: 24, paddingBottom: 6 },
  hintText: { fontSize: textSize.large, lineHeight: 25, textAlign: 'center' },
});
