/** Who is registered with the e-signature service, and the ways there. */
export { askToRegister, offerToRegister, openCertification } from './services/certification';
export {
  getUserVerifyInformation,
  isRegistered,
  knownVerifyStatus,
  registeredPhone,
  type VerifyStatus,
} from './services/status';
