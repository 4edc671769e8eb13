import { type RefObject, useRef } from 'react';
import { RequestError } from '@/core/net';
import type { Navigation } from '@/core/routes';
import { resetUser, session } from '@/core/session';
import { setLoginNameType } from '@/core/session/records';
import { hideMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { type AfterLoginHandle, checkSMSValidationIsEffective } from '@/verify';
import { isAccepted, afterLogin as stepAfter } from '../../services/afterLogin';
import { messageLoginCloud, requestLogin } from '../../services/logins';
import { getUserPhoneNum } from '../../services/lookups';
import { getMultipleLoginType } from '../../services/tenant';
import { Stopwatch } from '../../services/timing';
import type { Account } from '../services/prefill';

interface Needs {
  navigation: Navigation;
  afterLogin: RefObject<AfterLoginHandle | null>;
  /** Asks somebody without a phone number to add one. */
  askForPhone: () => void;
  onWrongPassword: () => void;
  /** The person has signed in under the agreements as they stand. */
  onAccepted: () => void;
}

type Steps = (watch: Stopwatch) => Promise<unknown>;

type Phone = 'proved' | 'missing';

/** The logins of a screen. What goes wrong has been told when they resolve, and nobody is signed in then. */
export function useSignIn({ navigation, afterLogin, askForPhone, onWrongPassword, onAccepted }: Needs) {
  const isRunning = useRef(false);

  /** One at a time, from the press until the tabs open or something has to be settled first. */
  const run = async (steps: Steps) => {
    if (isRunning.current) return;
    isRunning.current = true;
    const before = session.loginResponseData;
    // What went wrong the last time is over.
    hideMessage();
    const watch = new Stopwatch('login');
    try {
      await withLoading(() => steps(watch));
    } catch (error) {
      // The page for offline punching has put somebody there, to whom its punches belong.
      if (session.loginResponseData !== before && !session.isOfflineMode) resetUser();
      showError(error);
    } finally {
      isRunning.current = false;
      watch.stop();
    }
  };

  const enter: Steps = async (watch) => {
    await watch.time('enter', afterLogin.current?.goOn() ?? Promise.resolve());
    if (session.loginResponseData && isAccepted(session.loginResponseData)) onAccepted();
  };

  return {
    isBusy: () => isRunning.current,

    /** Goes on with a login that another screen has made. */
    goOn: () => run(enter),

    withCode: (phone: string, code: string, owner: string, area: string) =>
      run(async (watch) => {
        await watch.time('request', messageLoginCloud(phone, code, owner, area));
        await enter(watch);
      }),

    withPassword({ name, password }: Account) {
      /** Opens the check of the account's phone, unless there is none or it has just been proved. */
      const proveFirst = async (watch: Stopwatch, userName: string): Promise<Phone | 'asked'> => {
        const { phoneNumber, areaCode } = await watch.time('phone', getUserPhoneNum(userName));
        if (!phoneNumber) return 'missing';
        if (checkSMSValidationIsEffective(areaCode, phoneNumber)) return 'proved';
        navigation.navigate('MobileVerificationView', {
          phoneCode: areaCode,
          phoneNumber,
          VerificationViewBack: () => run(enterWith),
        });
        return 'asked';
      };
      const enterWith = async (watch: Stopwatch, known: Phone = 'proved') => {
        const request = requestLogin(name, password);
        const login = await watch.time('request', request).catch((error) => {
          if (error instanceof RequestError && error.refused) onWrongPassword();
          // The app may go on to offline punching, from which it starts anew.
          else setLoginNameType(name);
          throw error;
        });
        // The login may take spellings of the name that the user centre doesn't know.
        const phone = known === 'missing' ? await proveFirst(watch, login.reply.LoginName) : known;
        if (phone === 'asked') return;
        await watch.time('session', login.enter());
        // Only now: whoever doesn't know the password must not give the account a phone.
        if (phone === 'missing') askForPhone();
        else await enter(watch);
      };
      return run(async (watch) => {
        // They tell whether the password alone is enough. Without them nobody gets in.
        const modes = session.multipleLoginType ?? (await watch.time('modes', getMultipleLoginType()));
        if (modes.twoFactorValidation !== 'Y') return enterWith(watch);
        const phone = await proveFirst(watch, name);
        if (phone !== 'asked') await enterWith(watch, phone);
      });
    },

    /** The login that waits for a phone number goes on with it, or is given up when the person comes back without. */
    addPhone() {
      let isAdded = false;
      const reply = session.loginResponseData;
      const LoginName = reply?.LoginName ?? '';
      const goOn = () => {
        isAdded = true;
        return run(enter);
      };
      // The phone also proves who chooses a new password.
      if (reply && stepAfter(reply) === 'changePassword') {
        navigation.navigate('BindPhoneWithName', { userName: LoginName });
      } else navigation.navigate('BindPhoneCheckView', { LoginName, VerificationViewBack: goOn });
      const stop = navigation.addListener('focus', () => {
        stop();
        // That screen closes first and then reports the phone.
        setTimeout(() => isAdded || resetUser());
      });
    },
  };
}
