export default {
  // Titles of the service pages
  'mobile.module.customservice.customerservice': 'Customer service',
  'mobile.module.customservice.zarnai': 'Zarn assistant',
};
