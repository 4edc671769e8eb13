/** Proving phones by codes, the dialogs of a login, and what comes between its answer and the tabs. */
export { AfterLogin, type AfterLoginHandle } from './components/AfterLogin';
export { ConsentLine, type ConsentLinks, ConsentText } from './components/ConsentText';
export { type GraphicCodeHandle, GraphicCodeInput } from './components/GraphicCodeInput';
export { PasswordField } from './components/PasswordField';
export {
  type PasswordPolicyHandle,
  PasswordPolicyNotice,
} from './components/PasswordPolicyNotice';
export {
  type PhoneChangeRequestHandle,
  PhoneChangeRequestModal,
} from './components/PhoneChangeRequestModal';
export { PhoneField } from './components/PhoneField';
export { type PrivacyConsentHandle, PrivacyConsentModal } from './components/PrivacyConsentModal';
export { SlideVerifyBar, type SlideVerifyHandle } from './components/SlideVerifyBar';
export { type ResendCountdown, useResendCountdown } from './components/useResendCountdown';
export { type SentCode, useSentCode } from './components/useSentCode';
export { isHomeArea, maskedPhone, phoneProblem, smsTarget } from './services/phoneTarget';
export { type NewPassword, templateFor, UserCenterService } from './services/userCentre';
