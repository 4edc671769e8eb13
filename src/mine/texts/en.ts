export default {
  'mobile.module.home.tab.my': 'Me',
  'mobile.module.mine.qr.title': 'Sign in on a computer',
  'mobile.module.mine.contact.set': 'Settings',
  'mobile.module.mine.aboutus.privacy': 'Privacy Policy',
  'mobile.module.mine.aboutus.version': 'Version',
  'mobile.module.mine.aboutus.haveNewVersion': 'New version',

  // Settings
  'mobile.module.mine.aboutus.languageset': 'Language',
  'mobile.module.mine.contact.title': 'Company help line',
  'mobile.module.mine.feedback.logout': 'Sign out',

  // Language
  'mobile.module.language.hint': 'Texts from your company may still be in another language.',

  // Signing in on a web page
  'mobile.module.mine.qr.accurate': 'Hold the code on the sign-in page of your computer inside the frame.',
  'mobile.module.mine.qr.determine': 'Sign in on the computer as {name}?',
  'mobile.module.mine.qr.determine.hint': 'Only go on if you opened the page yourself.',
  'mobile.module.mine.qr.expired': 'This code has run out. Refresh the page and scan the new one.',
  'mobile.module.mine.qr.cancel': 'Don’t sign in',
  'mobile.module.mine.qr.done': 'You are signed in on the computer.',
  'mobile.module.login.login': 'Sign in',
  'mobile.module.login.servererror': 'The sign-in didn’t work. Please scan a new code.',
  'mobile.module.temporaryauth.scan.retry': 'Scan again',
  'mobile.module.clock.invalidqrcode': 'This is not a sign-in code.',
  'mobile.module.clock.homeback': 'Back',
  'mobile.module.mine.qr.camera': 'The camera is off',
  'mobile.module.mine.qr.camera.hint': 'Allow the app to use the camera in your phone’s settings.',
  'mobile.module.clock.getit': 'Got it',

  // Country codes of phone numbers
  'mobile.module.forgetpwd.title': 'Country or region',
  'mobile.module.forgetpwd.region': 'Used before',
  'mobile.module.forgetpwd.nosearchresult': 'No matches',
  'mobile.module.forgetpwd.clear': 'Clear the search',
  'mobile.module.workhourreport.search': 'Search',

  'mobile.module.mine.aboutus.service': 'Terms of Service',

  // Help
  'mobile.module.home.help.helpcenter': 'Help',
  'mobile.module.home.help.iossystemupdate': 'iPhone',
  'mobile.module.home.help.iossystemupgradetext':
    'Connect the phone to Wi-Fi and to its charger. Open Settings, then General, then Software Update, and tap “Update Now”. The phone restarts by itself.',
  'mobile.module.home.help.androidsystemupdate': 'Android',
  'mobile.module.home.help.androidsystemupgradetext':
    'Connect the phone to Wi-Fi and charge it to at least half. Open Settings and look for “System update” or “Software update”; on some phones it is under “System” or “About phone”. Tap it, download the update and install it. The phone restarts by itself.',
};
