/*
 * Lets a password login go on only once a code sent by SMS to the phone in the route's parameters
 * has been accepted. The person first slides a bar, which requests the code through useSentCode;
 * success swaps the bar for the code field and the next button. That button has checkCode judge
 * the entry, and an accepted code leaves the screen and then calls the route's callback. Refused
 * codes are counted in state, and once there are enough of them a picture has to be read before a
 * code can be sent or checked again.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLocale, t } from '@/core/i18n';
import { RequestError } from '@/core/net/types';
import type { ScreenProps } from '@/core/routes';
import { showError } from '@/ui/showError';
import { AppText } from '@/ui/text';
import { withLoading } from '@/ui/waiting';
import { CodeField, FormButton, FormPage, KnownRow } from '../components/FormPage';
import { type GraphicCodeHandle, GraphicCodeInput } from '../components/GraphicCodeInput';
import { SlideVerifyBar, type SlideVerifyHandle } from '../components/SlideVerifyBar';
import { useSentCode } from '../components/useSentCode';
import { maskedPhone, smsTarget } from '../services/phoneTarget';
import { checkCode, UserCenterService } from '../services/userCentre';
import '../texts';

/** From so many wrong codes on, a picture has to be read as well, and after each further one another. */
const PICTURE_FROM = 3;

/** Korean sentences end with their verb, after the number. */
const KOREAN_END = '발송되였습니다.';

/** The second proof before a password login: a code to the phone on record. */
export default function MobileVerificationView({ navigation, route }: ScreenProps<'MobileVerificationView'>) {
  const { phoneCode, phoneNumber, VerificationViewBack } = route.params;
  // SendSMS and checkCode both take this number, so a code is checked under the same form of the
  // number that it was sent to.
  const { number, msgType } = smsTarget(phoneCode, phoneNumber);
  const [isSent, setSent] = useState(false);
  const [wrongCodes, setWrongCodes] = useState(0);
  const [isPictureRead, setPictureRead] = useState(false);
  const slider = useRef<SlideVerifyHandle>(null);
  const picture = useRef<GraphicCodeHandle>(null);

  const sent = useSentCode({ send: () => UserCenterService.SendSMS(number, msgType, 0, phoneCode) });
  // The third refusal makes wrongCodes 3 and brings up the picture. As nothing has been read from
  // it yet, isHeldBack disables both buttons until GraphicCodeInput reports true.
  const hasPicture = wrongCodes >= PICTURE_FROM;
  const isHeldBack = hasPicture && !isPictureRead;

  const sendFirst = async () => {
    // A request that fails keeps the bar on screen, and it has to be reset before it can be slid
    // for another try.
    if (await sent.request()) setSent(true);
    else slider.current?.resetStatus();
  };

  const next = () =>
    withLoading(async () => {
      try {
        await checkCode(number, sent.code);
      } catch (error) {
        showError(error);
        // Only a refusal by the back end counts as a wrong code. After another failure, such as a
        // lost connection, the count stays and the same code can be tried again.
        if (!(error instanceof RequestError && error.refused)) return;
        setWrongCodes(wrongCodes + 1);
        // hasPicture still has its value from before this refusal. At the third one it is false,
        // as the picture is only about to appear; from the fourth on there is a picture to
        // replace.
        if (hasPicture) picture.current?.onPress();
        return;
      }
      navigation.goBack();
      // Starts a wait of its own, so the person sees a single one.
      VerificationViewBack?.();
    });

  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.login.safeCheck')}>
      <KnownRow label={t('mobile.module.bestsign.phoneNum')} value={maskedPhone(phoneNumber)} />
      {isSent ? (
        <>
          <AppText accessibilityLiveRegion="polite" style={styles.notice}>
            {t('mobile.consts.changepwd.success')}
            {maskedPhone(phoneNumber)}
            {getLocale() === 'ko' && KOREAN_END}
          </AppText>
          {hasPicture && (
            <GraphicCodeInput
              isVerifySuccess={setPictureRead}
              ref={picture}
              showLine
              style={styles.picture}
            />
          )}
          <CodeField {...sent.field} buttonDisabled={sent.countdown.running || isHeldBack} />
          <FormButton
            disabled={sent.code.length < 4 || isHeldBack}
            onPressBtn={next}
            title={t('mobile.module.common.next')}
          />
        </>
      ) : (
        <View style={styles.slide}>
          <AppText style={styles.notice}>{t('mobile.module.mine.chart.verify.notice.title')}</AppText>
          <SlideVerifyBar ref={slider} successCallback={sendFirst} />
        </View>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  notice: { marginBottom: 14, fontSize: 14, lineHeight: 20, color: '#7A808B' },
  slide: { marginTop: 12 },
  picture: { marginBottom: 14 },
});
