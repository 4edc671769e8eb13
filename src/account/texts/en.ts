/**
 * Gives the English wording for the text keys of the account pages. The Chinese table has the same
 * keys, so one added, renamed or removed here needs the same there. Code hands keys around instead
 * of wording: wayToChangePassword() returns one as its error. Tests do find buttons by wording,
 * such as 'Delete account' or names that start with 'Change'. The spaces at the end of msg1 and
 * the start of msg2 belong to the sentence, as a name is put between the two. The hour promised
 * after too many attempts has to agree with LOCK_MINUTES in accountSearch.ts.
 */
export default {
  // The forgotten password
  'mobile.module.login.resetpassword': 'Reset password',
  'mobile.module.login.usernamehint': 'Enter your user name',
  'mobile.module.login.existusername': 'Account not found',
  'mobile.module.login.existusername.detail': 'Please check the user name and try again.',
  'mobile.module.login.loginagain': 'Try again',
  'mobile.module.forgetpsd.safetips': 'Too many attempts',
  'mobile.module.forgetpsd.safetips.content':
    'To protect your account, you can only try again in an hour. Your HR team can tell you your user name.',
  'mobile.module.login.phonenumber.unmaintained': 'No mobile number',
  'mobile.module.login.phonenumber.maintain':
    'Your account has no mobile number to send a code to. Please ask your HR team to add one.',
  'mobile.module.login.email.maintain':
    'Your account has no e-mail address yet. Please ask your HR team to add one.',
  'mobile.module.login.email.unmaintained': 'No e-mail address',

  // How the code comes
  'mobile.module.account.channel': 'How you get the code',
  'mobile.module.login.select.sms': 'By SMS to my phone',
  'mobile.module.login.select.email': 'By e-mail',

  // The new password
  'mobile.module.login.updatepwdsuccess': 'Your password has been changed.',
  'mobile.module.forgetpsd.newpwd': 'Choose a new password',
  'mobile.module.login.validated.sms': 'Your phone has just been verified, so you don’t need another code.',
  'mobile.module.security.passwordpolicy': 'Rules for your new password',
  'mobile.module.common.viewall': 'View all',
  'mobile.module.common.collapse': 'Show less',

  // A phone number or address for the account
  'mobile.module.forgetpsd.inputbindphone': 'Enter your mobile number',
  'mobile.module.forgetpsd.bindphone': 'Add mobile number',
  'mobile.module.account.addemail': 'Add your e-mail address',
  'mobile.module.tab.homepage.bindphone': 'Add mobile number',
  'mobile.module.tab.homepage.bindsuccess': 'Your mobile number has been added.',

  // Account and security
  'mobile.module.mine.contact.account': 'Account and security',
  'mobile.module.forgetpsd.nobind': 'Not added',
  'mobile.module.mine.contact.hand': 'Fingerprint or face sign-in',
  'mobile.module.mine.contact.safe': 'The app asks for it each time it starts.',
  'mobile.module.mine.account.deletion.title': 'Delete account',
  'mobile.module.mine.account.deletion.tip': 'Deleting your account',
  'mobile.module.mine.account.deletion.msg1':
    'Your account belongs to your company. To have it deleted, please ask your HR team. The ',
  'mobile.module.mine.account.deletion.msg2': ' tells what happens to your data.',
  'mobile.module.forgetpsd.bindphonenumber': 'Mobile number',
  'mobile.module.forgetpsd.bind': 'Your account has a mobile number',
  'mobile.module.forgetpsd.yourphone': 'Your number: ',
  'mobile.module.forgetpsd.change': 'Change mobile number',
  'mobile.module.forgetpsd.changesuccess': 'Your mobile number has been changed.',
  'mobile.module.mine.bindphone.tips': 'Your number is used to sign in by SMS and to reset your password.',
  'mobile.module.forgetpsd.bind.email': 'Your account has an e-mail address',
  'mobile.module.forgetpsd.changeemail': 'Change e-mail address',
  'mobile.module.forgetpsd.inputbindemail': 'Enter your e-mail address',
  'mobile.module.forgetpsd.email.bindsuccess': 'Your e-mail address has been added.',
  'mobile.module.forgetpsd.email.changesuccess': 'Your e-mail address has been changed.',

  // Shared with other features
  'mobile.module.forgetpsd.email': 'E-mail address',
  'mobile.module.forgetpsd.phone': 'Mobile number',
  'mobile.module.quickexperience.emailerror': 'Please check the e-mail address.',
};
