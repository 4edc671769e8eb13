/**
 * Holds the English texts, which t finds by key. A name in braces is filled in by the caller: with
 * version 5.2 the heading reads "Version 5.2 is here". The forced update's "now" and "later" stand
 * in when the company has sent no text of its own. The notes must run from 1 to 7 without a gap,
 * because releaseNotes builds their keys from its COUNT. hasNews compares these English notes with
 * the stored ones, so rewording one shows them again after the update.
 */
export default {
  // A release that the company wants
  'mobile.module.tab.forcedUpdate': 'Update Zarn',
  'mobile.module.tab.forcedUpdate.version': 'Version {version} is here',
  'mobile.module.tab.forcedUpdate.now': 'Your company needs this version. Get it from the store to go on.',
  'mobile.module.tab.forcedUpdate.later': 'Your company asks everyone to get this version soon.',
  'mobile.module.tab.forcedUpdate.own':
    'You have version {version}. An update keeps all punches on this phone.',
  'mobile.module.tab.forcedUpdate.link':
    'No store can be opened on this phone. You can go on without the update.',
  'mobile.module.guide.download': 'Update now',
  'mobile.module.guide.wait': 'Later',

  // A newer release, and what the last one brought
  'mobile.module.mine.aboutus.newVersionRemind': 'A new version is here',
  'mobile.module.mine.update.title': 'What’s new',
  'mobile.module.mine.update.version': 'Version {version}',
  'mobile.module.mine.update.close': 'OK',

  // A new script package
  'mobile.module.hot.update.title': 'Update',
  'mobile.module.hot.update.download.msg': 'The new version is being downloaded.',
  'mobile.module.hot.update.completed': 'The new version is ready. Restarting takes a few seconds.',
  'mobile.module.hot.update.next': 'At the next start',
  'mobile.module.hot.update.immediately': 'Restart now',
  'mobile.update.notes.1': '1.NEW! Self-Service page.',
  'mobile.update.notes.2': '2.NEW! Scheduler module.',
  'mobile.update.notes.3': '3.NEW! Help center.',
  'mobile.update.notes.4': '4.NEW! Clock in/out by WiFi.',
  'mobile.update.notes.5': '5.NEW! Electronic signing for contracts.',
  'mobile.update.notes.6': '6.SMS verification for password change.',
  'mobile.update.notes.7': '7.Announcement now has attachments.',
};
