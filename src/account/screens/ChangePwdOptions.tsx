/*
 * Asks whether the code for a new password should come by SMS or e-mail, and opens the screen that
 * follows. The choice is local state; next passes the route's params to wayBySms or wayByEmail,
 * which answers with either a route or an error key. A missing e-mail address opens a dialog, and
 * other errors appear as a message.
 */
import { useRef, useState } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { FormButton, FormPage } from '@/ui/layout/FormPage';
import { Dialog } from '@/ui/overlays/Dialog';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { hideMessage, showMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { NO_EMAIL, wayByEmail, wayBySms } from '@/verify';
import { ChannelChoice, usualChannel } from '../components/ChannelChoice';
import '../texts';

/** How the code for a new password is to come. */
export default function ChangePwdOptions({ navigation, route }: ScreenProps<'ChangePwdOptions'>) {
  // Passed as a function, not called, so that React uses it for the initial state and does not ask
  // the tenant again at later renders.
  const [channel, setChannel] = useState(usualChannel);
  const missing = useRef<ModalHandle>(null);
  const next = async () => {
    hideMessage();
    const wayOf = channel === 'sms' ? wayBySms : wayByEmail;
    const way = await withLoading(() => wayOf(route.params));
    // name and params belong to the answer without an error, so this test has to come before they
    // are read.
    if (!('error' in way)) navigation.navigate(way.name, way.params);
    else if (way.error === NO_EMAIL) missing.current?.open();
    else showMessage('error', t(way.error));
  };
  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.login.updatepwd')}>
      <ChannelChoice channel={channel} onChange={setChannel} />
      <FormButton onPress={() => next().catch(showError)} title={t('mobile.module.common.next')} />
      <Dialog
        confirm={{ title: t('mobile.module.login.cheat.known'), onPress: () => missing.current?.close() }}
        message={t(NO_EMAIL)}
        ref={missing}
        title={t('mobile.module.login.email.unmaintained')}
      />
    </FormPage>
  );
}
