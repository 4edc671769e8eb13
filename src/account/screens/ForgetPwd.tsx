/*
 * Finds the account of a person who forgot the password and passes its contact to the code screen.
 * next cleans the name, searches with findAccount, and then either goes on or opens the one shared
 * dialog with a fitting notice. The search lock belongs to the accountSearch service; isLocked is
 * a copy of it that disables the button. checkLock refreshes that copy when the screen opens and
 * after a fruitless search that leaves the lock on.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { cleanName } from '@/core/validation';
import { TextField } from '@/ui/forms/Field';
import { useSubmit } from '@/ui/forms/useSubmit';
import { FieldLabel, FormButton, FormPage } from '@/ui/layout/FormPage';
import { Dialog } from '@/ui/overlays/Dialog';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { showError } from '@/ui/overlays/showError';
import { ChannelChoice, usualChannel } from '../components/ChannelChoice';
import { checkSearchLock, findAccount, isSearchLocked } from '../services/accountSearch';
import '../texts';

/**
 * The keys sms and email equal the channel names, so next can hand the channel itself to tell when
 * the account lacks that contact. Renaming a key here would break that link.
 */
const notices = {
  nobody: {
    title: 'mobile.module.login.existusername',
    message: 'mobile.module.login.existusername.detail',
    button: 'mobile.module.login.loginagain',
  },
  locked: {
    title: 'mobile.module.forgetpsd.safetips',
    message: 'mobile.module.forgetpsd.safetips.content',
    button: 'mobile.module.login.cheat.known',
  },
  sms: {
    title: 'mobile.module.login.phonenumber.unmaintained',
    message: 'mobile.module.login.phonenumber.maintain',
    button: 'mobile.module.login.cheat.known',
  },
  email: {
    title: 'mobile.module.login.email.unmaintained',
    message: 'mobile.module.login.email.maintain',
    button: 'mobile.module.login.cheat.known',
  },
};

/** Whoever forgot the password tells the account, and how the code is to come. */
export default function ForgetPwd({ navigation, route }: ScreenProps<'ForgetPwd'>) {
  const { run } = useSubmit();
  const [userName, setUserName] = useState(route.params.forgetPwdName);
  const [channel, setChannel] = useState(usualChannel);
  const [isLocked, setLocked] = useState(isSearchLocked);
  // 'nobody' is just a starting value. The dialog opens through tell, which sets the fitting
  // notice first.
  const [notice, setNotice] = useState<keyof typeof notices>('nobody');
  const dialog = useRef<ModalHandle>(null);

  const tell = (what: keyof typeof notices) => {
    setNotice(what);
    dialog.current?.open();
  };
  const checkLock = async () => {
    try {
      // The answer replaces the local copy, so a lock that has run out frees the button here.
      const stillLocked = await checkSearchLock();
      setLocked(stillLocked);
      if (stillLocked) tell('locked');
    } catch (error) {
      // Only the back end's clock can lift the lock, so it holds.
      if (isSearchLocked()) tell('locked');
      showError(error);
    }
  };
  // Lets the effect below call checkLock without listing it as a dependency, so the check runs on
  // mount and not after each render that creates a new function.
  const open = useEffectEvent(checkLock);
  useEffect(() => void open(), []);

  const next = () =>
    run(async () => {
      // The state keeps the text as typed. The cleaned form is used both for the search and for
      // the next screen, so the two speak of the same account.
      const name = cleanName(userName);
      const account = await findAccount(name);
      // No account can mean an unknown name or a search that ran into the lock. Reading
      // isSearchLocked after the search tells them apart: if locked, checkLock asks again and
      // shows the lock notice; otherwise the name was not found.
      if (!account) {
        setLocked(isSearchLocked());
        return isSearchLocked() ? checkLock() : tell('nobody');
      }
      const { phoneNumber, areaCode, email } = account;
      // An empty or absent contact stops the road. An account with only an e-mail address and
      // channel 'sms' gives the sms notice, and the person can pick the other channel if the
      // tenant offers it.
      if (!(channel === 'sms' ? phoneNumber : email)) return tell(channel);
      navigation.navigate('ForgetPwdVerifyPhone', {
        userName: name,
        ...(channel === 'sms'
          ? { isUsedPhonenum: true, phoneNumber, areaCode }
          : { isUsedPhonenum: false, email }),
      });
    });

  const { title, message, button } = notices[notice];
  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.login.resetpassword')}>
      <FieldLabel>{t('mobile.module.login.username')}</FieldLabel>
      <TextField
        accessibilityLabel={t('mobile.module.login.username')}
        autoCapitalize="none"
        autoComplete="username"
        autoFocus={!userName}
        onChangeText={setUserName}
        placeholder={t('mobile.module.login.usernamehint')}
        value={userName}
      />
      <View style={styles.channel}>
        <ChannelChoice channel={channel} onChange={setChannel} />
      </View>
      <FormButton
        disabled={!cleanName(userName) || isLocked}
        onPress={next}
        title={t('mobile.module.common.next')}
      />
      <Dialog
        confirm={{ title: t(button), onPress: () => dialog.current?.close() }}
        message={t(message)}
        ref={dialog}
        title={t(title)}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({ channel: { marginTop: 28 } });
