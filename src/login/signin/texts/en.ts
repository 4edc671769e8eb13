export default {
  'mobile.module.login.signinto': 'Sign in to {company}',

  // By password
  'mobile.module.login.clearname': 'Clear user name',
  'mobile.module.login.pwhint': 'Password',
  'mobile.module.login.idisempty': 'Please enter your user name.',
  'mobile.module.login.pwidempty': 'Please enter your password.',
  'mobile.module.login.forgetpw': 'Forgot password?',
  'mobile.module.forgetpsd.alert':
    'Your company protects sign-ins by a code to your phone. Please add your mobile number.',
  'mobile.module.forgetpsd.bindnow': 'Link now',

  // By a code
  'mobile.module.quickexperience.yourphone': 'Enter your mobile number',
  'mobile.module.quickexperience.authnumber': 'Enter the code',
  'mobile.module.bestsign.phoneplacehodler': 'Please enter your mobile number.',
  'mobile.module.forgetpsd.verify.incorrect': 'This is not a mobile number. Please check it.',
  'mobile.consts.changepwd.phonemiss':
    'No account has this mobile number. Please check it, or use your password.',
  'mobile.consts.changepwd.sent': 'We’ve sent you a code.',

  // Other ways
  'mobile.module.login.loginviaphone': 'Use a code by SMS',
  'mobile.module.login.loginvianame': 'Use your password',
  'mobile.module.login.changecode': 'Change company',
  'mobile.module.multiplelogin.otherbuttonhint': 'Or sign in with',
  'mobile.module.multiplelogin.title': 'Welcome to Zarn',
  'mobile.module.multiplelogin.zarnbutton': 'Zarn account',
  'mobile.module.firstlaunch.privacy.agreefirst':
    'Please agree to the Privacy Policy and the Terms of Service first.',

  // Help
  'mobile.module.login.button.issuereport': 'Report a problem',
  'mobile.module.mine.aboutus.version': 'Version',
  'mobile.module.login.deviceid': 'Device ID:',
  'mobile.module.login.showdeviceid': 'Show',
};
