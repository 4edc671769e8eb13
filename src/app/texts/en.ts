export default {
  'mobile.app.route.missing': 'This page is not available in this version of the app.',

  // Titles of the service pages
  'mobile.module.customservice.customerservice': 'Customer service',
  'mobile.module.customservice.zarnai': 'Zarn assistant',
};
