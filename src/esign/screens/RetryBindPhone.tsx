/*
 * Has a registered person's new phone sent a code, then goes on to RetryVerificationCode with the
 * recorded details and the new number. `phoneCode` travels along because the next page builds its
 * proof from it. The applicant goes through `hold`, and that page takes it out with `heldValue`.
 */
import { hold } from '@/core/held';
import type { ScreenProps } from '@/core/routes';
import { AccountPhonePage } from '../components/AccountPhonePage';
import { WhenRegistered } from '../components/WhenRegistered';
import { withNewPhone } from '../services/registration';

export default function RetryBindPhone({ navigation, route }: ScreenProps<'RetryBindPhone'>) {
  return (
    <WhenRegistered navigation={navigation}>
      {(status) => (
        <AccountPhonePage
          firstArea="86"
          navigation={navigation}
          onSent={(phone, phoneCode) =>
            navigation.navigate('RetryVerificationCode', {
              applicant: hold(withNewPhone(status, phone)),
              phoneCode,
              backAct: route.params?.backAct,
            })
          }
          recorded={status.mobile}
        />
      )}
    </WhenRegistered>
  );
}
