export default {
  'mobile.app.screen.failed': 'This page could not be opened. Check your connection and try again.',
  'mobile.app.screen.retry': 'Try again',
  'mobile.app.screen.back': 'Back',
  'mobile.app.screen.loading': 'Loading',
  'mobile.app.route.missing': 'This page is not available in this version of the app.',

  // Titles of the service pages
  'mobile.module.customservice.customerservice': 'Customer service',
  'mobile.module.customservice.zarnai': 'Zarn assistant',
};
