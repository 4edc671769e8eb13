export default {
  // Titles of the service pages
  'mobile.module.customservice.customerservice': '在线客服',
  'mobile.module.customservice.zarnai': 'Zarn 智能助手',
};
