/*
 * Picks between a plain reader and a consent flow by whether the route brings a `goActyBack`
 * callback. The consent flow holds the current agreement in state, while the lists of what is
 * still due live in the session and shrink as the queue service records acceptances. After each
 * recorded one the flow asks the queue again, and it calls `goActyBack` once nothing is left.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { checkIsShowPrivacyEnabled } from '@/core/db/localCaches';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { exitApp, onBackKey } from '@/host/app';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { vars } from '@/ui/theme';
import { WebPage } from '@/web/WebPage';
import { PrivacyTipsModal } from '../../components/PrivacyTipsModal';
import { AgreementPanel } from '../components/AgreementPanel';
import { agreementPage, textOf } from '../services/page';
import { acceptAgreement, firstPending, refuseAgreement } from '../services/queue';
import '../texts';

type Props = ScreenProps<'WebPrivacyActNewUI'>;

/** Shows one agreement, or, with `goActyBack`, goes through all that are due and then goes on with the login. */
export default function PrivacyAgreementPage({ navigation, route }: Props) {
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);
  return route.params.goActyBack ? (
    <Consent navigation={navigation} route={route} />
  ) : (
    <Reading navigation={navigation} route={route} />
  );
}

function Reading({ navigation, route }: Props) {
  const title = t('mobile.module.mine.aboutus.privacy');
  const text = textOf(route.params.CommonData ?? firstPending());
  const { bottom } = useInsets();
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <Header onBack={() => navigation.goBack()} title={title} />
      <WebPage source={agreementPage(text)} style={styles.text} title={title} />
    </View>
  );
}

function Consent({ navigation, route }: Props) {
  const { run } = useSubmit();
  const { showAgree, goActyBack, CommonData } = route.params;
  // React calls `firstPending` without arguments on the first render, so its default reads the
  // session's lists then.
  const [item, setItem] = useState(firstPending);
  const tips = useRef<ModalHandle>(null);

  useEffect(() => {
    if (!showAgree) return;
    return onBackKey(() => {
      // This page stays mounted under the refusal page; without the focus check, the back key
      // there would end the app.
      if (!navigation.isFocused()) return false;
      exitApp();
      return true;
    });
  }, [navigation, showAgree]);

  const leave = () => {
    navigation.goBack();
    goActyBack?.();
  };
  const agree = async () => {
    if (!item) return leave();
    let isRecorded = false;
    const isAnswered = await run(async () => {
      isRecorded = await acceptAgreement(item);
    });
    if (!isAnswered) return;
    // With this setting on, a recorded acceptance stops here: closing the tips ends the app, so
    // neither the next agreement nor `leave` is reached.
    if (isRecorded && checkIsShowPrivacyEnabled()) return tips.current?.open();
    // With A and B due, recording A makes B the first pending, and recording B leaves none. An
    // unrecorded item is still in the lists and would come up again at once, so that case skips
    // the lookup and leaves.
    const next = isRecorded ? firstPending() : undefined;
    if (next) setItem(next);
    else leave();
  };
  const refuse = () => {
    if (item) refuseAgreement(item);
    navigation.navigate('RefusePrivacyAct');
  };
  return (
    <>
      <AgreementPanel
        onAgree={agree}
        onRefuse={refuse}
        text={CommonData?.commonProtocol || item?.protocolContent || ''}
      />
      <PrivacyTipsModal onClosed={exitApp} ref={tips} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$main_page_bg_color },
  text: { margin: 10 },
});
