export default {
  'mobile.app.screen.failed': '页面打开失败，请检查网络后重试。',
  'mobile.app.screen.retry': '重试',
  'mobile.app.screen.back': '返回',
  'mobile.app.screen.loading': '加载中',
  'mobile.app.route.missing': '当前版本暂不支持此页面。',

  // Titles of the service pages
  'mobile.module.customservice.customerservice': '在线客服',
  'mobile.module.customservice.zarnai': 'Zarn 智能助手',
};
