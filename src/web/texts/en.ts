export default {
  'mobile.module.webview.noNetwork': 'This page can’t be loaded. Please check your connection.',
  'mobile.module.webview.btnRefresh': 'Try again',
  'mobile.module.webview.noticesettings': 'Notice settings',
  'mobile.module.webview.pagebutton': 'Page menu',

  // Titles of pages
  'mobile.module.changeshift.pool': 'Shift pool',
  'mobile.module.login.punchtime': 'Punch time',
  'mobile.module.mine.identify.title': 'Identity check',
  'mobile.module.mine.wallet.title': 'My wallet',
  'mobile.module.notification.bulletin': 'Announcements',
  'mobile.module.notification.noticoinarrival': 'Coins received',
  'mobile.module.notification.shift.shiftconfirmation': 'Shift confirmation',
  'mobile.module.overtime.overtimenavigationbartitle': 'Overtime request',

  'mobile.module.flexi.nocigured': 'Your company hasn’t set up this service yet.',
  'mobile.module.webview.turn': 'Turn the page',
  'mobile.module.webview.reports': 'Reports',
  'mobile.module.webview.health': 'Health report',
  'mobile.module.updateshift.success': 'Your shift change was handed in.',
  'mobile.module.spm.internet_err': 'Your company hasn’t set up this page yet.',
  'mobile.module.spm.nottaken': 'The page didn’t take the photo.',
};
