/**
 * Maps the keys that the screens pass to `t` to their English texts. The keys are fixed names and
 * don't always describe the place where a text is used. Some are put together in code:
 * `IconSetting` appends an icon's number to 'mobile.module.mine.icon.color', so each number in
 * `iconColors`, and 0, needs an entry, and a search for the full key won't find its use.
 * Placeholders such as '{0}' and '{name}' must survive a rewording, since values are set into
 * them: `SystemDetail` turns '{0}: allowed' into 'Camera: allowed'. The shortcut keywords are
 * lists parted by commas.
 */
export default {
  'mobile.module.home.tab.my': 'Me',
  'mobile.module.mine.qr.title': 'Sign in on a computer',
  'mobile.module.mine.contact.set': 'Settings',
  'mobile.module.mine.aboutus.privacy': 'Privacy Policy',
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
  'mobile.module.mine.qr.unclear': 'No answer came. The web page shows whether you are signed in.',
  'mobile.module.login.login': 'Sign in',
  'mobile.module.login.servererror': 'The sign-in didn’t work. Please scan a new code.',
  'mobile.module.temporaryauth.scan.retry': 'Scan again',
  'mobile.module.clock.invalidqrcode': 'This is not a sign-in code.',
  'mobile.module.clock.homeback': 'Back',
  'mobile.module.mine.qr.camera': 'The camera is off',
  'mobile.module.mine.qr.camera.hint': 'Allow the app to use the camera in your phone’s settings.',

  // Country codes of phone numbers
  'mobile.module.forgetpwd.title': 'Country or region',
  'mobile.module.forgetpwd.region': 'Used before',
  'mobile.module.forgetpwd.clear': 'Clear the search',
  'mobile.module.forgetpwd.nosearchresult': 'No matches',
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
  'mobile.module.home.help.topics': 'Help topics',
  'mobile.module.home.help.commonpro': 'Common questions',
  'mobile.module.home.help.managers': 'For managers',
  'mobile.module.home.help.employees': 'For employees',
  'mobile.module.home.help.empty.noresult': 'No question matches your search',
  'mobile.module.home.help.empty.title': 'There is no answer yet',
  'mobile.module.home.help.systemupdate': 'Updating your phone',
  'mobile.module.home.help.gpsnotinaddress': 'The app says I am out of range',
  'mobile.module.home.help.gpshelptitleone': 'Check your phone’s location',
  'mobile.module.home.help.gpshelptextone':
    'Switch location on and let the app use your precise position. Switching Wi-Fi on helps indoors, even without connecting.',
  'mobile.module.home.help.gpshelptitletwo': 'Let it find you again',
  'mobile.module.home.help.gpshelptexttwo':
    'Step near a window or outside and open the punch page again. If you are still out of range, ask your manager to check the punch place.',
  'mobile.module.home.help.accountbind': 'Your account and your phone',
  'mobile.module.home.help.accountbindtext':
    'Your company may tie your account to the phone that you first signed in on. On a new phone, sign in and send the change request that the app offers.',
  'mobile.module.home.help.addressset': 'Setting up a punch place',
  'mobile.module.home.help.addresstext':
    'Once your company has authorized you, open the authorization in Messages while you are at the place, add it and choose its range.',
  'mobile.module.home.help.cardset': 'Cards on the home page',
  'mobile.module.home.help.cardsettext':
    'In the card settings of the home page, switch each card on or off, drag it to its place and save.',
  'mobile.module.home.help.remind': 'Punch reminders',
  'mobile.module.home.help.remindtext1':
    'Open Me, Settings, Punch reminders and switch on the reminder before or after work.',
  'mobile.module.home.help.remindtext2':
    'Add up to three times for each. They follow your schedule, so days off stay quiet.',
  'mobile.module.home.help.approval': 'Approving forms',
  'mobile.module.home.help.approvaltext':
    'Open your approvals on the Work tab. Tap a form to read and decide it, or select several and decide them together.',
  'mobile.module.home.help.address': 'Where can I punch?',
  'mobile.module.home.help.addresstext1':
    'Each punch place has a range around it. Inside it you can punch as usual.',
  'mobile.module.home.help.addresstext2':
    'Outside it you can only punch if your company allows field punches, mostly with a remark.',

  // The Me tab
  'mobile.module.bestsign.hasRegistered': 'Verified',
  'mobile.module.bestsign.unregister': 'Not verified',
  'mobile.module.mine.wallet.nopage': 'Your company has not set up the wallet yet.',
  'mobile.module.mine.share': 'Share the app',
  'mobile.module.mine.share.success': 'Thank you for sharing.',
  'mobile.module.mine.share.copied': 'The link has been copied.',
  'mobile.module.mine.share.failed': 'The app could not be shared.',
  'mobile.module.mine.share.cancel': 'Sharing was cancelled.',
  'mobile.module.mine.account.title': 'My profile',
  'mobile.module.mine.account.sex': 'Gender',
  'mobile.module.mine.account.birthday': 'Birthday',
  'mobile.module.mine.account.depart': 'Department',
  'mobile.module.mine.account.number': 'Employee number',
  'mobile.module.mine.account.companyname': 'Company',
  'mobile.module.mine.account.changehint': 'Tap to change your photo.',
  'mobile.module.mine.account.changesuccess': 'Your photo has been changed.',
  'mobile.module.mine.account.changefailed': 'Your photo could not be changed. Please try again.',
  'mobile.module.guide.notice': 'Notice',
  'mobile.module.guide.stopservice':
    'This service is no longer available for your company. Please ask your HR team, or enter another company code.',

  // About
  'mobile.module.mine.aboutus.title': 'About',
  'mobile.module.mine.aboutus.time': 'Your shifts, punches and requests in one place',
  'mobile.module.mine.aboutus.versionUpdate': 'Version',
  'mobile.module.mine.aboutus.currentIsNewVersion': 'Up to date',
  'mobile.module.mine.aboutus.versionIntroduction': 'Version history',
  'mobile.module.mine.aboutus.onahandleversion': 'Version ',
  'mobile.module.mine.aboutus.update': 'What’s new',
  'mobile.module.mine.aboutus.setRank': 'Rate the app',
  'mobile.module.mine.aboutus.setRank.title': 'How do you like the app?',
  'mobile.module.mine.aboutus.goRate': 'Give stars',
  'mobile.module.mine.aboutus.goComment': 'Write a review',
  'mobile.module.mine.aboutus.nostore': 'The store could not be opened.',
  'mobile.module.mine.aboutus.filings': 'ICP filing',
  'mobile.module.mine.aboutus.filings.number': 'look it up',
  'mobile.module.mine.aboutus.changed': 'changed',
  'mobile.module.mine.log.failed': 'The log could not be exported.',

  // Feedback
  'mobile.module.mine.feedback.title': 'Feedback',
  'mobile.module.mine.feedback.modal': 'Send feedback',
  'mobile.module.mine.feedback.comment': 'How do you like the app?',
  'mobile.module.mine.feedback.content': 'Tell us what you think',
  'mobile.module.mine.feedback.recommend': 'Would you recommend the app?',
  'mobile.module.mine.feedback.notrecomm': 'Not at all',
  'mobile.module.mine.feedback.willrecomm': 'Recommended',
  'mobile.module.mine.feedback.SatisfiedTitle': 'How satisfied are you?',
  'mobile.module.mine.feedback.UnSatisfied': 'Not at all',
  'mobile.module.mine.feedback.Satisfied': 'Very',
  'mobile.module.mine.feedback.fieldsalert': 'Please choose a face and a score, and write a comment.',
  'mobile.module.mine.feedback.submitSuccess': 'Thank you for your feedback.',
  'mobile.module.mine.feedback.submitFailed': 'Your feedback could not be sent. Please try again.',
  'mobile.module.mine.feedback.unclear': 'No answer came, but your message may have arrived all the same.',
  'mobile.module.mine.feedback.noscreenshot':
    'The screenshot could not be attached. You can add it from your album.',
  'mobile.attachments.leftout': 'There was no room for all photos. The last ones were left out.',
  'mobile.module.mine.newfeedback.title': 'What is it about?',
  'mobile.module.mine.newfeedback.suggest_one': 'Something is broken',
  'mobile.module.mine.newfeedback.suggest_two': 'Hard to use',
  'mobile.module.mine.newfeedback.suggest_three': 'Idea',
  'mobile.module.mine.newfeedback.suggest_four': 'Other',
  'mobile.module.mine.newfeedback.text': 'Tell us more (at least 10 characters)',
  'mobile.module.mine.newfeedback.successDeatail': 'Thank you. Your feedback helps us make the app better.',
  'mobile.module.mine.setting.complaints': 'Complaints and suggestions',
  'mobile.module.mine.setting.complaints.enter': 'Write your complaint or suggestion',
  'mobile.module.mine.setting.complaints.remind':
    'It goes to the makers of the app, with your name and phone number so that they can reply.',
  'mobile.module.mine.setting.complaints.submitFailed': 'It could not be sent. Please try again.',
  'mobile.module.mine.setting.complaints.success': 'Thank you. It has been sent.',

  // Reminders
  'mobile.module.mine.contact.tipsetting': 'Punch reminders',
  'mobile.module.mine.tipsetting.title': 'Punch reminders',
  'mobile.module.mine.tipsetting.gotoworksmenutitle': 'Before work',
  'mobile.module.mine.tipsetting.gotoworkssubmenutitle': 'Reminds you to punch in before a shift begins.',
  'mobile.module.mine.tipsetting.goofworksmenutitle': 'After work',
  'mobile.module.mine.tipsetting.goofworkssubmenutitle': 'Reminds you to punch out after a shift ends.',
  'mobile.module.mine.tipsetting.addgotoworks': 'Add a time before work',
  'mobile.module.mine.tipsetting.addgoofworks': 'Add a time after work',
  'mobile.module.mine.tipsetting.pickergototitle': 'Minutes before work',
  'mobile.module.mine.tipsetting.pickergooftitle': 'Minutes after work',
  'mobile.module.mine.tipsetting.clock': 'Reminder',
  'mobile.module.mine.tipsetting.gotoworksitem': '{0} min before work',
  'mobile.module.mine.tipsetting.goofworksitem': '{0} min after work',
  'mobile.module.mine.tipsetting.gototitle': 'Your shift begins soon. Remember to punch in.',
  'mobile.module.mine.tipsetting.gooftitle': 'Your shift is over. Remember to punch out.',
  'mobile.module.mine.tipsetting.alertTitle':
    'Reminders follow your schedule. Open the app now and then to keep them up to date.',
  'mobile.module.mine.tipsetting.success': 'The reminder has been added.',
  'mobile.module.mine.tipsetting.noschedule':
    'Saved, but your schedule could not be loaded. Reminders catch up when you next open the app online.',
  'mobile.module.mine.tipsetting.failed':
    'Your phone did not take the reminders. Please check the app’s permissions.',
  'mobile.module.mine.tipsetting.refused': 'The app may not remind you',
  'mobile.module.mine.tipsetting.refused.hint':
    'Allow notifications (on Android, the calendar) for the app in your phone’s settings.',

  // Other settings
  'mobile.module.mine.contact.camerasetting': 'Camera filter',
  'mobile.module.mine.contact.camerafilter': 'Filter strength',
  'mobile.module.mine.contact.nopreview': 'The camera can’t show a preview right now.',
  'mobile.module.mine.contact.defaultpunchmethod': 'Default way to punch',
  'mobile.module.mine.contact.selectdefaultpunchmethod': 'The punch page opens with',
  'mobile.module.mine.aboutus.iconsetting': 'App icon',
  'mobile.module.mine.icon.failed': 'The icon could not be changed.',
  'mobile.module.mine.icon.color0': 'Green',
  'mobile.module.mine.icon.color7': 'Blue',
  'mobile.module.mine.icon.color8': 'Teal',
  'mobile.module.mine.icon.color9': 'Violet',
  'mobile.module.mine.icon.color10': 'Pink',
  'mobile.module.mine.icon.color11': 'Red',
  'mobile.module.mine.icon.color12': 'Orange',
  'mobile.module.mine.icon.color13': 'Grey',
  'mobile.module.mine.icon.color14': 'Black',
  'mobile.module.mine.shortcuts.itemname': 'Voice shortcuts',
  'mobile.module.mine.shortcuts.hint': 'Say your phrase to Siri, and the app opens at that page.',
  'mobile.module.mine.shortcuts.gotoadd': 'Add',
  'mobile.module.mine.shortcuts.failed': 'Shortcuts could not be opened.',
  'mobile.module.mine.shortcuts.keywords.punch': 'punch,clock in,clock out',
  'mobile.module.mine.shortcuts.functitle.punch': 'Opens the punch page',
  'mobile.module.mine.shortcuts.name.summary': 'Attendance summary',
  'mobile.module.mine.shortcuts.keywords.summary': 'attendance,summary,hours',
  'mobile.module.mine.shortcuts.functitle.summary': 'Shows your attendance',
  'mobile.module.mine.shortcuts.name.exception': 'Attendance exceptions',
  'mobile.module.mine.shortcuts.keywords.exception': 'exception,late,missed punch',
  'mobile.module.mine.shortcuts.functitle.exception': 'Shows your exceptions',

  // Permissions
  'mobile.module.mine.system.systemmanagerment.title': 'Permissions',
  'mobile.module.mine.system.systemmanagerment.detail.content':
    'The app asks for a permission only when a feature needs it. You can change each one in your phone’s settings.',
  'mobile.module.mine.system.location': 'Location',
  'mobile.module.mine.system.camera': 'Camera',
  'mobile.module.mine.system.save': 'Storage',
  'mobile.module.mine.system.calendar': 'Calendar',
  'mobile.module.mine.system.notice': 'Notifications',
  'mobile.module.mine.system.systemmanagerment.location':
    'Shows that you are at your workplace when you punch.',
  'mobile.module.mine.system.systemmanagerment.camera':
    'Takes the photo of a punch, checks your face and scans codes.',
  'mobile.module.mine.system.systemmanagerment.save': 'Lets you attach photos and save pictures.',
  'mobile.module.mine.system.systemmanagerment.calendar': 'Holds your punch reminders.',
  'mobile.module.mine.system.systemmanagerment.notice':
    'Tells you of approvals, schedules and when to punch.',
  'mobile.module.mine.system.allow': 'Allowed',
  'mobile.module.mine.system.notallow': 'Not allowed',
  'mobile.module.mine.system.systemmanagerment.detail': '{0}: allowed',
  'mobile.module.mine.system.systemmanagerment.detail.not': '{0}: not allowed',
  'mobile.module.mine.system.systemmanagerment.authority': 'Change in settings',
  'mobile.module.mine.system.open': 'Open settings',
  'mobile.module.mine.system.nosettings': 'Please change it in the settings of your phone or browser.',

  // Shared with other features
  'mobile.module.mine.zarn.integral': 'My points',
  'mobile.module.home.functions.s010330': 'Zarn',
  'mobile.module.myform.reset': 'Reset',
  'mobile.module.myform.nav.menu.picker': 'Filter',
  'mobile.module.myinfonew.savesuccess': 'saved',
  'mobile.module.mine.contact.account': 'Account and security',
  'mobile.module.clock.clock': 'Punch',
  'mobile.module.notification.setting.settings': 'Notifications',
};
