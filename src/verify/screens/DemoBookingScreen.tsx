/*
 * Collects a request for a demonstration and proves the phone before sending it. One hook sends
 * the code and holds what is typed into its field; the other fields live in this screen's state.
 * Booking first checks the code, then sends the whole form, and success swaps the form for a
 * confirmation on the same page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { InputCard } from '@/ui/forms/InputCard';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Picture } from '@/ui/media/picture';
import { showMessage } from '@/ui/overlays/message';
import '@/ui/media/pictures';
import { AppText, DividerLine } from '@/ui/controls/text';
import { CodeField, FormButton, FormPage } from '@/ui/layout/FormPage';
import { textSize, vars } from '@/ui/theme';
import { PhoneField } from '../components/PhoneField';
import { useSentCode } from '../components/useSentCode';
import { bookDemo, bookingPhoneProblem, EMAIL_LENGTH, isComplete } from '../services/demoBooking';
import { smsTarget } from '../services/phoneTarget';
import { checkCode, UserCenterService } from '../services/userCentre';
import '../texts';

const NAME_LENGTH = 20;

/** For companies that don't use the app yet. The person's phone is proved by a code. */
export default function DemoBookingScreen({ navigation }: ScreenProps<'DemoBooking'>) {
  const { run } = useSubmit();
  const [companyName, setCompany] = useState('');
  const [applicant, setApplicant] = useState('');
  const [email, setEmail] = useState('');
  const [area, setArea] = useState('86');
  const [phone, setPhone] = useState('');
  const [isBooked, setBooked] = useState(false);

  // Both functions are made anew on each render, so a resend goes to the area and number now in
  // the fields. A problem with the phone is shown as a message and no request is made.
  const sent = useSentCode({
    problem: () => bookingPhoneProblem(area, phone),
    send: () => {
      const { number, msgType } = smsTarget(area, phone);
      return UserCenterService.SendSMS(number, msgType, 1, area);
    },
  });
  // Put together on each render, so the button's `isComplete` check and `bookDemo` see the same
  // values.
  const booking = { companyName, applicant, email, area, phone, code: sent.code };

  const book = async () => {
    // The email field lets through up to 100 characters, so the limit of EMAIL_LENGTH is applied
    // here, before any request.
    if (email.length > EMAIL_LENGTH)
      return showMessage('error', t('mobile.module.login.demonstrate.emailtoolong', { max: EMAIL_LENGTH }));
    // Both steps share one run: a code that fails the check throws, so no booking is sent and the
    // form stays with what was typed.
    const isDone = await run(async () => {
      // The target is worked out again from the current fields. If the phone is edited after the
      // code was sent, the check is made for the edited number.
      await checkCode(smsTarget(area, phone).number, sent.code);
      await bookDemo(booking);
    });
    if (isDone) setBooked(true);
  };

  const back = () => navigation.goBack();
  // A plain function that is called, not a component used as a tag. As a component defined in here
  // it would be a new type on each render, and the inputs would be mounted anew, losing focus and
  // text. `name` also picks the text keys, so "company" reads `companyplaceholder`.
  const row = (
    name: 'company' | 'name' | 'email',
    onChangeText: (text: string) => void,
    maxLength: number,
  ) => (
    <>
      <InputCard
        autoFocus={name === 'company'}
        style={styles.row}
        maxLength={maxLength}
        onChangeText={onChangeText}
        placeholder={t(`mobile.module.login.demonstrate.${name}placeholder`)}
        isSilent
        topLine={false}
        title={t(`mobile.module.login.demonstrate.${name}`)}
      />
      <DividerLine />
    </>
  );
  return (
    <FormPage onBack={back} title={t('mobile.module.login.demonstrate')}>
      {isBooked ? (
        <View style={styles.done}>
          <Picture name="empty" size={140} />
          <AppText accessibilityRole="header" style={styles.title}>
            {t('mobile.module.login.demonstrate.appointsuccess')}
          </AppText>
          <AppText style={styles.text}>{t('mobile.module.login.demonstrate.contact')}</AppText>
          <FormButton onPress={back} title={t('mobile.module.common.back')} />
        </View>
      ) : (
        <>
          {row('company', setCompany, NAME_LENGTH)}
          {row('name', setApplicant, NAME_LENGTH)}
          {row('email', setEmail, 100)}
          <View style={styles.phone}>
            <PhoneField
              area={area}
              navigation={navigation}
              onChangeArea={setArea}
              onChangePhone={setPhone}
              phone={phone}
            />
          </View>
          <CodeField {...sent.field} />
          <FormButton
            disabled={!isComplete(booking)}
            onPress={book}
            title={t('mobile.module.login.demonstrate.appoint')}
          />
        </>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  // In line with the fields below.
  row: { marginHorizontal: -16 },
  phone: { marginTop: 20 },
  done: { alignItems: 'center', paddingTop: 40 },
  title: { marginTop: 20, fontSize: 22, fontWeight: 'bold', textAlign: 'center' },
  text: {
    marginTop: 10,
    fontSize: textSize.body,
    lineHeight: 22,
    color: vars.$quiet_text_color,
    textAlign: 'center',
  },
});
