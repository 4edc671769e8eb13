export default {
  'mobile.app.route.missing': '应用暂不支持此功能，请联系人事部门。',

  // Titles of the service pages
  'mobile.module.customservice.customerservice': '在线客服',
  'mobile.module.customservice.zarnai': 'Zarn 智能助手',
};
