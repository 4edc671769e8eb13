/**
 * English wording for the interface, keyed by the dotted names that components pass to `t`.
 * `CodeRow`, for instance, picks between `mobile.module.forgetpsd.tryagain` and
 * `mobile.module.quickexperience.getauthcodenumber`, so a key renamed here has to be renamed at
 * its callers too.
 */
export default {
  'mobile.module.common.submit': 'Submit',
  'mobile.module.common.confirm': 'Confirm',
  'mobile.module.common.cancel': 'Cancel',
  'mobile.module.common.finish': 'Done',
  'mobile.module.changeshift.provide': 'Submit',
  'mobile.module.login.sessionexpired': 'Your login has expired. Please log in again.',
  'mobile.module.login.immediately': 'Log in now',
  'mobile.module.common.back': 'Back',
  'mobile.module.common.close': 'Close',
  'mobile.module.loginpage.privacy': 'Privacy Policy',
  'mobile.module.forgetpsd.tryagain': 'Resend',
  'mobile.module.quickexperience.getauthcodenumber': 'Get code',
  'mobile.module.common.refresh': 'Refresh',
  'mobile.module.home.functions.loading': 'Loading…',
  'mobile.module.onbusiness.maxlengthprompttext':
    'The text is too long. What goes beyond the limit was removed.',
};
