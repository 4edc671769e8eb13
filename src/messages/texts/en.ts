/**
 * Maps text keys to the English wording of the messages module, grouped by the place where the
 * texts appear. Keys are matched by their exact spelling, so even an odd one such as
 * `workAuthrotize` can change only together with the code that uses it. Names in braces mark where
 * values go and must survive rewording: with the name Notices and the count 3,
 * `mobile.messages.unreadcount` is meant to read "Notices, 3 unread". Similar keys can differ in
 * meaning: `workFormReject` is a form sent back, `workFormRefuse` one that was refused.
 */
export default {
  'mobile.module.home.tab.notice': 'Messages',
  'mobile.module.notification.notinotification': 'Work notices',
  'mobile.module.notification.todo': 'To do',
  'mobile.module.temporaryauth.entry.title': 'Temporary permissions',

  'mobile.module.notification.oneclickread': 'Mark all as read',
  'mobile.messages.unreadcount': '{name}, {count} unread',
  'mobile.module.notification.muted': '[{count}] {text}',
  'mobile.module.notification.notinonotification': 'No messages',
  'mobile.module.notification.notinonotification2':
    'What your company and your colleagues tell you appears here.',
  'mobile.module.notification.failed': 'The messages could not be loaded',
  'mobile.module.notification.failed.hint': 'Please check your connection.',
  'mobile.module.notification.retry': 'Try again',

  // The tab
  'mobile.module.notification.notitop': 'Pin',
  'mobile.module.notification.top.cancel': 'Unpin',
  'mobile.module.notification.delete.warning':
    'Take these messages off the list? They return when a new one comes.',
  'mobile.module.notification.delete.warning.wallet':
    'Take the wallet’s messages off the list? Red packets that you haven’t opened may run out.',
  'mobile.module.notification.noticenew.setting': 'Message settings',
  'mobile.module.notification.todo.setting.top': 'Pin to the top',
  'mobile.module.notification.todo.setting.notdisturb': 'Do not disturb',

  // Announcements
  'mobile.messages.pinned': 'Pinned',
  'mobile.module.notification.read': 'Read',
  'mobile.module.notification.unread': 'Unread',

  // Work messages and to-dos
  'mobile.module.notification.workNotice': 'Announcement',
  'mobile.module.notification.workCustomNoti': 'Notice',
  'mobile.module.notification.workFormUnSigned': 'Form to approve',
  'mobile.module.notification.workFormApprove': 'Form approved',
  'mobile.module.notification.workFormReject': 'Form sent back',
  'mobile.module.notification.workFormCancel': 'Form withdrawn',
  'mobile.module.notification.workFormRefuse': 'Form refused',
  'mobile.module.notification.workSchedule': 'Schedule',
  'mobile.module.notification.workAuthrotize': 'Temporary permission',
  'mobile.module.notification.workCCNoti': 'Copied to you',
  'mobile.module.notification.workattendanceNoti': 'Attendance to confirm',
  'mobile.module.notification.health.healthtitle': 'Health report',
  'mobile.module.schedule.selectmore': 'Select',
  'mobile.messages.todo.selectall': 'Select all {count} shown',
  'mobile.module.notification.delete.todowarning':
    'Delete from your to-dos? Nothing is approved or refused by this.',
  'mobile.module.notification.delete.empty': 'Please select what to delete.',
  'mobile.module.notification.todo.nodata': 'Nothing to do',
  'mobile.module.notification.todo.nodata2': 'What waits for you appears here.',

  // The system's notifications
  'mobile.module.notification.setting.settings': 'Notifications',
  'mobile.module.notification.setting.newmessage': 'Notify me of new messages',
  'mobile.module.notification.setting.requestalert':
    'Turn on notifications so as not to miss approvals and changed shifts.',
  'mobile.module.notification.setting.keepopen':
    'Keep this on, and you hear of approvals and changed shifts in time.',
  'mobile.module.notification.setting.hasturnon':
    'Notifications are on. Let the app run in the background, or some may not arrive.',
  'mobile.module.notification.setting.turnoffalert':
    'Without notifications you may miss approvals and changed shifts.',
  'mobile.module.notification.setting.turnoff': 'Turn off',
  'mobile.module.notification.setting.turnon': 'Turn on',
  'mobile.messages.settings.byhand': 'Please change this in your device’s settings.',

  // Annual report, points and their pictures
  'mobile.module.notification.annual.annualtitle': 'Annual report',
  'mobile.module.notification.annual.wechat': 'Share in WeChat',
  'mobile.module.notification.annual.wechatTimeLine': 'Share in Moments',
  'mobile.module.notification.annual.save': 'Save picture',
  'mobile.module.notification.savephoto.success': 'The picture has been saved.',
  'mobile.module.notification.savephoto.failed': 'The picture could not be saved.',
  'mobile.messages.album.refused':
    'The app may not add to your photos. You can allow it in the phone’s settings.',
  'mobile.messages.share.failed': 'The picture could not be shared.',
  'mobile.messages.picture.failed': 'The picture could not be made.',
  'mobile.messages.coins.none': 'No new notices about your points',
  'mobile.module.notification.noticoinarrivalnotice': 'Points received',
  'mobile.module.notification.noticoinarrivalnotice.apply': 'Payout requested',
  'mobile.module.notification.noticoinarrivalnotice.succeed': 'Payout made',
  'mobile.module.notification.noticoinarrivalnotice.failed': 'Payout failed',
  'mobile.module.notification.cardtitle.punchduration': 'Hours worked',
  'mobile.module.notification.cardtitle.punchRank': 'Rank',
  'mobile.module.notification.cardtitle.sharewechatline': 'Share in Moments',
  'mobile.module.notification.cardtitle.savelocal': 'Save picture',
  'mobile.module.notification.unsupported.title': 'Please note',
  'mobile.module.notification.unsupported.text':
    'The app can’t show this form. Please open it on a computer.',
};
