export default {
  'mobile.module.home.tab.my': 'Me',
  'mobile.module.mine.qr.title': 'Sign in on a computer',
  'mobile.module.mine.contact.set': 'Settings',
  'mobile.module.mine.aboutus.privacy': 'Privacy agreement',
  'mobile.module.mine.aboutus.version': 'Version',
  'mobile.module.mine.aboutus.haveNewVersion': 'New version',

  // Settings
  'mobile.module.mine.aboutus.languageset': 'Language',
  'mobile.module.mine.contact.title': 'Company help line',
  'mobile.module.mine.feedback.logout': 'Log out',

  // Language
  'mobile.module.language.hint': 'Texts from your company may still be in another language.',
};
