/** Proving phones and addresses by codes, new passwords, and what comes between a login's answer and the tabs. */

export { AccountCodeInput } from './components/AccountCodeInput';
export { AfterLogin, type AfterLoginHandle } from './components/AfterLogin';
export { CodeCheck } from './components/CodeCheck';
export { CodeEntry } from './components/CodeEntry';
export { ConsentLine, type ConsentLinks } from './components/ConsentText';
export { GraphicCodeInput, type PictureCheck, usePictureCheck } from './components/GraphicCodeInput';
export { ContactField, useNewContact } from './components/NewContact';
export { NewPasswordFields } from './components/NewPasswordFields';
export { PasswordField } from './components/PasswordField';
export {
  type PhoneChangeRequestHandle,
  PhoneChangeRequestModal,
} from './components/PhoneChangeRequestModal';
export { PhoneField } from './components/PhoneField';
export { type PrivacyConsentHandle, PrivacyConsentModal } from './components/PrivacyConsentModal';
export { useNewPassword } from './components/useNewPassword';
export { type SentCode, useSentCode } from './components/useSentCode';
export { forgetPasswords, NO_EMAIL, newPasswordProblem, wayByEmail, wayBySms } from './services/passwords';
export { requestPhoneChange } from './services/phoneChange';
export { isHomeArea, maskedPhone, phoneProblem, smsTarget, withPlus } from './services/phoneTarget';
export { emailProof, forgottenPhoneProof, newEmailProof, newPhoneProof, phoneProof } from './services/proofs';
export { signInAnew } from './services/signInAnew';
export {
  checkSMSValidationIsEffective,
  forgetSMSValidation,
} from './services/smsValidation';
export { templateFor, UserCenterService } from './services/userCentre';
