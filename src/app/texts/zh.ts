export default {
  'mobile.app.route.missing': '当前版本暂不支持此页面。',

  // Titles of the service pages
  'mobile.module.customservice.customerservice': '在线客服',
  'mobile.module.customservice.zarnai': 'Zarn 智能助手',
};
