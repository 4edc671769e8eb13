/**
 * Gives the Chinese wording for the same keys as the English table. Keys that read alike here must
 * stay apart: three of them say 绑定手机号, but in English one of these is 'Mobile number' and the
 * others are 'Add mobile number'. The two parts of the note on deleting an account need no spaces
 * around the name between them, and the second is just the full stop, because here the sentence
 * ends with that name. The waiting time of 一小时 is written out in the text, so it has to be changed
 * along with LOCK_MINUTES in accountSearch.ts.
 */
export default {
  // The forgotten password
  'mobile.module.login.resetpassword': '重置密码',
  'mobile.module.login.usernamehint': '请输入用户名',
  'mobile.module.login.existusername': '未找到该账号',
  'mobile.module.login.existusername.detail': '请检查用户名后重试',
  'mobile.module.login.loginagain': '重新输入',
  'mobile.module.forgetpsd.safetips': '尝试次数过多',
  'mobile.module.forgetpsd.safetips.content':
    '为保护您的账号安全，请一小时后再试。如忘记用户名，请联系人事部门',
  'mobile.module.login.phonenumber.unmaintained': '未登记手机号',
  'mobile.module.login.phonenumber.maintain': '您的账号尚未登记手机号，无法接收验证码，请联系人事部门',
  'mobile.module.login.email.maintain': '您的账号尚未登记邮箱，请联系人事部门',
  'mobile.module.login.email.unmaintained': '未登记邮箱',

  // How the code comes
  'mobile.module.account.channel': '验证码接收方式',
  'mobile.module.login.select.sms': '短信验证码',
  'mobile.module.login.select.email': '邮箱验证码',

  // The new password
  'mobile.module.login.updatepwdsuccess': '密码修改成功',
  'mobile.module.forgetpsd.newpwd': '设置新密码',
  'mobile.module.login.validated.sms': '您的手机号刚刚通过验证，无需再次输入验证码',
  'mobile.module.security.passwordpolicy': '新密码规则',
  'mobile.module.common.viewall': '查看全部',
  'mobile.module.common.collapse': '收起',

  // A phone number or address for the account
  'mobile.module.forgetpsd.inputbindphone': '请绑定您的手机号',
  'mobile.module.forgetpsd.bindphone': '绑定手机号',
  'mobile.module.account.addemail': '请绑定您的邮箱',
  'mobile.module.tab.homepage.bindphone': '绑定手机号',
  'mobile.module.tab.homepage.bindsuccess': '手机号绑定成功',

  // Account and security
  'mobile.module.mine.contact.account': '账号与安全',
  'mobile.module.forgetpsd.nobind': '未绑定',
  'mobile.module.mine.contact.hand': '指纹或面容登录',
  'mobile.module.mine.contact.safe': '开启后，每次启动应用时需要验证。',
  'mobile.module.mine.account.deletion.title': '注销账号',
  'mobile.module.mine.account.deletion.tip': '注销账号说明',
  'mobile.module.mine.account.deletion.msg1':
    '您的账号由所在公司管理，如需注销，请联系公司人事。个人信息的处理方式详见',
  'mobile.module.mine.account.deletion.msg2': '。',
  'mobile.module.forgetpsd.bindphonenumber': '绑定手机号',
  'mobile.module.forgetpsd.bind': '已绑定手机号',
  'mobile.module.forgetpsd.yourphone': '您的手机号：',
  'mobile.module.forgetpsd.change': '更换手机号',
  'mobile.module.forgetpsd.changesuccess': '手机号已更换。',
  'mobile.module.mine.bindphone.tips': '手机号用于短信登录和找回密码。',
  'mobile.module.forgetpsd.bind.email': '已绑定邮箱',
  'mobile.module.forgetpsd.changeemail': '更换邮箱',
  'mobile.module.forgetpsd.inputbindemail': '请输入要绑定的邮箱',
  'mobile.module.forgetpsd.email.bindsuccess': '邮箱已绑定。',
  'mobile.module.forgetpsd.email.changesuccess': '邮箱已更换。',

  // Shared with other features
  'mobile.module.forgetpsd.email': '邮箱',
  'mobile.module.forgetpsd.phone': '手机号',
  'mobile.module.quickexperience.emailerror': '邮箱格式不正确',
};
