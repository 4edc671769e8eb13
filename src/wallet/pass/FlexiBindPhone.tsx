/*
 * Asks for a phone number, has a code sent to it and registers the number with the pass service.
 * `useSentCode` holds the code and the countdown and calls back here to check the number and to
 * send; `finish` then registers the number with the code typed. On success the screen closes and
 * tells its opener through the `callback` route parameter. Leaving by the back button doesn't call
 * it, so an opener hears of success only.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { judgeAreaCode } from '@/core/validation';
import { useSubmit } from '@/ui/forms/useSubmit';
import { FormButton, FormPage, Heading } from '@/ui/layout/FormPage';
import { showMessage } from '@/ui/overlays/message';
import { CodeEntry, maskedPhone, PhoneField, phoneProblem, smsTarget, useSentCode } from '@/verify';
import { zarnpassRegister, zarnpassSMSSend } from './passAccount';
import '../texts';

/** Some features want to know the person's own number, proved by a code, before they open. */
export default function FlexiBindPhone({ navigation, route }: ScreenProps<'FlexiBindPhone'>) {
  const { run } = useSubmit();
  // Passed as a function, so the guess is made once, on the first render, and doesn't override a
  // later choice.
  const [areaCode, setAreaCode] = useState(judgeAreaCode);
  const [typed, setTyped] = useState('');
  // The masked number that the last code went to, kept apart from `typed` because the field can be
  // edited again after the countdown.
  const [sentTo, setSentTo] = useState('');
  // Checks, sending and registration use the trimmed number, while the field keeps showing exactly
  // what was typed.
  const phone = typed.trim();
  const sent = useSentCode({
    problem: () => phoneProblem(areaCode, phone),
    async send() {
      // The number for the SMS and its `msgType` come from the same `smsTarget` call, so they
      // match; registration below gets the number as typed instead.
      const { number: phoneNum, msgType } = smsTarget(areaCode, phone);
      await zarnpassSMSSend({ areaCode, phoneNum, msgType });
      // Reached only once the request has succeeded, so a failed send doesn't claim that a code is
      // on its way.
      setSentTo(maskedPhone(phone));
    },
  });

  const finish = async () => {
    // A falsy result ends it here: the screen stays open with its input for another try.
    if (!(await run(() => zarnpassRegister(areaCode, phone, sent.code)))) return;
    // The person may have left while the request ran. Going back then would close some other
    // screen, so both that and the callback are skipped, but the success message below still
    // appears.
    if (navigation.isFocused()) {
      // Closes before the callback runs: if the callback opened a screen first, going back would
      // close that one instead of this.
      navigation.goBack();
      route.params?.callback?.(true);
    }
    showMessage('success', t('mobile.module.forgetpsd.bindsuccess'));
  };
  // The button's limits are only a rough gate: a code of 3 characters keeps it disabled, one of 4
  // enables it if the number has at least 2. The real check of the number is `phoneProblem`, when
  // a code is asked for.
  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.zarnpass.identify')}>
      <Heading>{t('mobile.module.zarnpass.identify.hint')}</Heading>
      <PhoneField
        area={areaCode}
        autoFocus
        // The code belongs to the number that it was sent to.
        editable={!sent.countdown.running}
        navigation={navigation}
        onChangeArea={setAreaCode}
        onChangePhone={setTyped}
        phone={typed}
      />
      <View style={styles.code}>
        <CodeEntry account={sentTo} sent={sent} />
      </View>
      <FormButton
        disabled={phone.length < 2 || sent.code.length < 4}
        onPress={finish}
        title={t('mobile.module.common.finish')}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({ code: { marginTop: 28 } });
