export default {
  // The company's own sign-in page
  'mobile.module.login.adfssinglelogin': '企业单点登录',
  'mobile.module.keldorlogin.failed': '登录页面加载失败，请检查网络连接。',
  'mobile.module.login.error.accessdenied': '您没有访问权限，请联系公司 IT 部门，或换一个账号重试。',
  'mobile.module.login.oktarefresh': '重新加载',

  // In the phone's browser
  'mobile.module.login.external.warning': '请在浏览器中继续',
  'mobile.module.login.external.detail': '已在浏览器中打开公司的登录页面，登录成功后会自动返回。',
  'mobile.module.login.external.btn': '重新打开',
};
