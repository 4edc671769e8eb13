/**
 * Supplies the Chinese wording under the same keys as `en.ts`. A key's spelling, even an odd one
 * like `nocigured`, has to stay identical in both, since it links the two.
 */
export default {
  'mobile.module.webview.noNetwork': '页面加载失败，请检查网络连接',
  'mobile.module.webview.btnRefresh': '重新加载',
  'mobile.module.webview.pagebutton': '页面菜单',

  // Titles of pages
  'mobile.module.changeshift.pool': '可选班次',
  'mobile.module.overtime.overtimenavigationbartitle': '加班申请',

  'mobile.module.flexi.nocigured': '您的公司尚未配置该服务。',
  'mobile.module.webview.turn': '横竖屏切换',
  'mobile.module.webview.reports': '报表',
  'mobile.module.webview.health': '健康申报',
  'mobile.module.updateshift.success': '调班申请已提交。',
  'mobile.module.spm.internet_err': '贵公司尚未配置该页面。',
  'mobile.module.spm.nottaken': '页面未能接收该照片。',
};
