/**
 * Gives the Chinese wording under the same keys as the English table, so both have to change
 * together. The consent texts are pieces of one sentence, to be put together around the names of
 * the documents; rewording one piece means reading it along with its neighbours.
 */
export default {
  // Codes by SMS
  'mobile.module.forgetpsd.sent': '已发送',
  'mobile.module.quickexperience.authnumber': '请输入验证码',
  'mobile.module.quickexperience.yourphone': '请输入手机号',
  'mobile.module.forgetpsd.verify.phone': '请输入正确的手机号',
  'mobile.module.quickexperience.numbererror': '该号码无法接收验证码',

  // Checks that a person is there
  'mobile.module.mine.chart.verify.notice.title': '滑动滑块获取验证码',
  'mobile.module.mine.chart.verify.notice.push': '向右滑动到底',
  'mobile.module.mine.chart.verify.success': '验证通过',
  'mobile.module.mine.chart.verify.notice.input': '请输入图中字符',
  'mobile.module.verify.picture.renew': '换一张图片',

  // Consent before a login
  'mobile.module.loginpage.one': '我已阅读并同意',
  'mobile.module.loginpage.two': '和',
  'mobile.module.loginpage.service': '《服务协议》',
  'mobile.module.loginpage.three': '',
  'mobile.module.login.privacy.server': '登录前请确认',
  'mobile.module.login.privacy.server.detail': '请您阅读并同意',
  'mobile.module.login.privacy.server.agree': '同意并继续',
  'mobile.module.firstlaunch.privacy.cancle': '暂不同意',
};
