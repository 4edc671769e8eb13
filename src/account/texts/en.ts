export default {
  // The forgotten password
  'mobile.module.login.resetpassword': 'Reset password',
  'mobile.module.login.username': 'User name',
  'mobile.module.login.usernamehint': 'Enter your user name',
  'mobile.module.login.cheat.known': 'OK',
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
  'mobile.module.login.updatepwd': 'Change password',
  'mobile.module.login.updatepwdsuccess': 'Your password has been changed.',
  'mobile.module.forgetpsd.newpwd': 'Choose a new password',
  'mobile.module.login.validated.sms': 'Your phone has just been verified, so you don’t need another code.',
  'mobile.module.security.passwordpolicy': 'Rules for your new password',
  'mobile.module.common.viewall': 'View all',
  'mobile.module.common.collapse': 'Show less',

  // A phone number or address for the account
  'mobile.module.forgetpsd.inputbindphone': 'Add your mobile number',
  'mobile.module.forgetpsd.bindphone': 'Add mobile number',
  'mobile.module.account.addemail': 'Add your e-mail address',
  'mobile.module.tab.homepage.bindphone': 'Add mobile number',
  'mobile.module.tab.homepage.bindsuccess': 'Your mobile number has been added.',
};
