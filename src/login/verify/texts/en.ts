/**
 * Gives the English wording for the login's codes by SMS, for the checks that a person is there
 * and for the consent before a login. The keys are the same as in the Chinese table, so one that
 * is added, renamed or dropped here needs the same change there. Screens look texts up by the
 * exact key, so its spelling has to stay as it is.
 */
export default {
  // Codes by SMS
  'mobile.module.forgetpsd.sent': 'Sent ',
  'mobile.module.quickexperience.authnumber': 'Verification code',
  'mobile.module.quickexperience.yourphone': 'Mobile number',
  'mobile.module.forgetpsd.verify.phone': 'Please check the mobile number.',
  'mobile.module.quickexperience.numbererror': 'Codes can’t be sent to this number.',

  // Checks that a person is there
  'mobile.module.mine.chart.verify.notice.title': 'Slide to get a code',
  'mobile.module.mine.chart.verify.notice.push': 'Slide to the end',
  'mobile.module.mine.chart.verify.success': 'Done',
  'mobile.module.mine.chart.verify.notice.input': 'Code in the picture',
  'mobile.module.verify.picture.renew': 'Another picture',

  // Consent before a login
  'mobile.module.loginpage.one': 'I have read and agree to the',
  'mobile.module.loginpage.two': 'and the',
  'mobile.module.loginpage.service': 'Terms of Service',
  'mobile.module.loginpage.three': '',
  'mobile.module.login.privacy.server': 'Before you sign in',
  'mobile.module.login.privacy.server.detail': 'Please read and agree to the',
  'mobile.module.login.privacy.server.agree': 'Agree and continue',
  'mobile.module.firstlaunch.privacy.cancle': 'Not now',
};
