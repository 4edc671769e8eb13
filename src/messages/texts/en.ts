export default {
  'mobile.module.home.tab.notice': 'Messages',
  'mobile.module.notification.bulletin': 'Announcements',
  'mobile.module.notification.notinotification': 'Work notices',
  'mobile.module.notification.todo': 'To do',
  'mobile.module.temporaryauth.entry.title': 'Temporary permissions',
  'mobile.module.notification.shift.shiftconfirmation': 'Shift confirmation',

  'mobile.module.notification.oneclickread': 'Mark all as read',
  'mobile.module.notification.unread': '{name}, {count} unread',
  'mobile.module.notification.muted': '[{count}] {text}',
  'mobile.module.notification.notinonotification': 'No messages',
  'mobile.module.notification.notinonotification2':
    'What your company and your colleagues tell you appears here.',
  'mobile.module.notification.failed': 'The messages could not be loaded',
  'mobile.module.notification.failed.hint': 'Please check your connection.',
  'mobile.module.notification.retry': 'Try again',
};
