import type { Held } from '@/core/held';
import type { Routes } from '@/core/routes';
import type { Registered } from './events';
import type { CardScan } from './services/cards';
import type { Applicant } from './services/registration';

interface Road {
  /** The route that it returns to; the tabs unless given. */
  backAct?: string;
}

type CodeParams = Road & { applicant: Held<Applicant> };
type SuccessParams = Road & { registered: Held<Registered> };

export type CardSlot = 'front' | 'back' | 'bank' | 'secondbank';

export interface CaptureParams {
  passProps: {
    /** `Scan_` only reads the card; `Choose_` wants its picture. */
    type: `Scan_${'IDCard' | 'Bank'}` | `Choose_${'IDCard' | 'Bank'}_${'Camera' | 'Photo'}`;
    banknum?: CardSlot;
  };
  /** Not called when the person goes back. */
  onResult?: (scan: CardScan) => void;
}

declare module '@/core/routes' {
  interface RouteParams {
    // Checked by the e-signature service, by phone or by bank card
    NewPhoneRegister: Road | undefined;
    NewPhoneRegisterNewUI: Road | undefined;
    NewVerificationCode: CodeParams;
    NewRetryBindPhone: Road | undefined;
    NewRetryBindPhoneNewUI: Road | undefined;
    NewRetryVerificationCode: CodeParams;

    // With a code of the user centre
    PhoneRegister: Road | undefined;
    /** With `phoneNumber` the code has been sent; without, it goes to the person's own. */
    VerificationCode: (Road & { phoneCode?: string; phoneNumber?: string }) | undefined;
    BestSignRegister: Road & { phoneNum: string };
    RetryBindPhone: Road | undefined;
    /** The code has been sent. */
    RetryVerificationCode: CodeParams & { phoneCode: string };

    BestSignRegisterSuccess: SuccessParams;
    BestSignRegisterSuccessNewUI: SuccessParams;
    BestSignRegisterInfo: undefined;
    BestSignRegisterInfoNewUI: undefined;
    /** A card by camera, and from the album. */
    Cream: CaptureParams;
    Photo: CaptureParams;
  }
}

export const routes: Routes = {
  BestSignRegister: () => import('./screens/BestSignRegister'),
  BestSignRegisterInfo: () => import('./screens/BestSignRegisterInfo'),
  BestSignRegisterInfoNewUI: () => import('./screens/BestSignRegisterInfo'),
  BestSignRegisterSuccess: () => import('./screens/BestSignRegisterSuccess'),
  BestSignRegisterSuccessNewUI: () => import('./screens/BestSignRegisterSuccess'),
  Cream: () => import('./screens/Cream'),
  NewPhoneRegister: () => import('./screens/NewPhoneRegister'),
  NewPhoneRegisterNewUI: () => import('./screens/NewPhoneRegister'),
  NewRetryBindPhone: () => import('./screens/NewRetryBindPhone'),
  NewRetryBindPhoneNewUI: () => import('./screens/NewRetryBindPhone'),
  NewRetryVerificationCode: () => import('./screens/NewVerificationCode'),
  NewVerificationCode: () => import('./screens/NewVerificationCode'),
  PhoneRegister: () => import('./screens/PhoneRegister'),
  Photo: () => import('./screens/Photo'),
  RetryBindPhone: () => import('./screens/RetryBindPhone'),
  RetryVerificationCode: () => import('./screens/RetryVerificationCode'),
  VerificationCode: () => import('./screens/IdentitySmsCheckScreen'),
};
