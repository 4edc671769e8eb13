export default {
  'mobile.module.webview.noNetwork': 'This page can’t be loaded. Please check your connection.',
  'mobile.module.webview.btnRefresh': 'Try again',
};
