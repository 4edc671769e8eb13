export default {
  'mobile.module.login.signinto': '登录 {company}',

  // By password
  'mobile.module.login.clearname': '清除用户名',
  'mobile.module.login.pwhint': '密码',
  'mobile.module.login.idisempty': '请输入用户名',
  'mobile.module.login.pwidempty': '请输入密码',
  'mobile.module.login.forgetpw': '忘记密码？',
  'mobile.module.forgetpsd.alert': '您的公司要求登录时验证手机，请先绑定手机号。',
  'mobile.module.forgetpsd.bindnow': '立即绑定',

  // By a code
  'mobile.module.quickexperience.yourphone': '请输入手机号',
  'mobile.module.quickexperience.authnumber': '请输入验证码',
  'mobile.module.bestsign.phoneplacehodler': '请输入手机号',
  'mobile.module.forgetpsd.verify.incorrect': '手机号不正确，请检查后重新输入',
  'mobile.consts.changepwd.phonemiss': '没有账号绑定该手机号，请检查，或使用密码登录',
  'mobile.consts.changepwd.sent': '验证码已发送',

  // Other ways
  'mobile.module.login.loginviaphone': '短信验证码登录',
  'mobile.module.login.loginvianame': '密码登录',
  'mobile.module.login.changecode': '切换企业',
  'mobile.module.multiplelogin.otherbuttonhint': '其他登录方式',
  'mobile.module.multiplelogin.title': '欢迎使用 Zarn',
  'mobile.module.multiplelogin.zarnbutton': 'Zarn 账号登录',
  'mobile.module.firstlaunch.privacy.agreefirst': '请先阅读并同意隐私政策和服务协议',

  // Help
  'mobile.module.login.button.issuereport': '问题反馈',
  'mobile.module.mine.aboutus.version': '版本',
  'mobile.module.login.deviceid': '设备 ID：',
  'mobile.module.login.showdeviceid': '查看',
};
