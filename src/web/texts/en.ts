/**
 * Supplies the English wording, looked up by dotted keys that `zh.ts` repeats one for one, so a
 * key is added or renamed in both. Go by the wording, not the key: `internet_err` tells of a page
 * not set up.
 */
export default {
  'mobile.module.webview.noNetwork': 'This page can’t be loaded. Please check your connection.',
  'mobile.module.webview.btnRefresh': 'Try again',
  'mobile.module.webview.pagebutton': 'Page menu',

  // Titles of pages
  'mobile.module.changeshift.pool': 'Open shifts',
  'mobile.module.overtime.overtimenavigationbartitle': 'Overtime request',

  'mobile.module.flexi.nocigured': 'Your company hasn’t set up this service yet.',
  'mobile.module.webview.turn': 'Turn the page',
  'mobile.module.webview.reports': 'Reports',
  'mobile.module.webview.health': 'Health report',
  'mobile.module.updateshift.success': 'Your shift change was handed in.',
  'mobile.module.spm.internet_err': 'Your company hasn’t set up this page yet.',
  'mobile.module.spm.nottaken': 'The page didn’t take the photo.',
};
