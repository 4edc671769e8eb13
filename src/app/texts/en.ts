export default {
  'mobile.app.route.missing': 'This isn’t in the app yet. Please ask your HR team.',

  // Titles of the service pages
  'mobile.module.customservice.customerservice': 'Customer service',
  'mobile.module.customservice.zarnai': 'Zarn assistant',
};
