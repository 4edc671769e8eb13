export default {
  'mobile.module.webview.noNetwork': '页面加载失败，请检查网络连接',
  'mobile.module.webview.btnRefresh': '重新加载',
};
