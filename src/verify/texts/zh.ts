/**
 * Supplies the Chinese wording under the same keys, in the same order, as the English table, so
 * that code can ask for a key without caring about the language. The slots keep their names
 * because values are matched to them by name: with `{max}` at 50, the length warning reads
 * 邮箱不能超过50个字符，请更换. In `bindexist`, `{0}` is the phone number and `{1}` the company, as in English;
 * swapping them would give a fluent but false sentence. The `.unclear` texts must go on saying
 * that the change may already be in effect, since a plain failure message would mislead someone
 * whose request did arrive.
 */
export default {
  // Codes by SMS
  'mobile.module.forgetpsd.sent': '重新获取',
  'mobile.module.quickexperience.authnumber': '请输入验证码',
  'mobile.module.quickexperience.yourphone': '请输入手机号',
  'mobile.module.forgetpsd.verify.phone': '请输入正确的手机号',
  'mobile.module.quickexperience.numbererror': '该号码无法接收验证码',
  'mobile.module.verify.areacode': '国家或地区代码 {code}',
  'mobile.consts.changepwd.success': '验证码已发送至 ',
  'mobile.module.verify.code.wrong': '验证码错误或已过期。',

  // Checks that a person is there
  'mobile.module.mine.chart.verify.notice.title': '请拖动滑块，获取验证码',
  'mobile.module.mine.chart.verify.notice.push': '向右滑动',
  'mobile.module.mine.chart.verify.success': '验证通过',
  'mobile.module.mine.chart.verify.notice.input': '请输入图中字符',
  'mobile.module.verify.picture.renew': '换一张图片',

  // Proving or binding the phone of an account
  'mobile.module.login.safeCheck': '安全验证',
  'mobile.module.bestsign.phoneNum': '手机号',
  'mobile.module.forgetpsd.phonecheck': '手机验证',
  'mobile.module.forgetpsd.youinfo': '请确认您的账号信息',
  'mobile.module.forgetpsd.phone': '手机号',
  'mobile.module.forgetpsd.email': '邮箱',
  'mobile.module.forgetpsd.inputbindphone': '请绑定您的手机号',
  'mobile.module.forgetpsd.bindexist': '手机号 {0} 已绑定企业 {1} 的其他账号',

  // Consent before a login
  'mobile.module.loginpage.one': '我已阅读并同意',
  'mobile.module.loginpage.two': '和',
  'mobile.module.loginpage.service': '《服务协议》',
  'mobile.module.loginpage.three': '',
  'mobile.module.login.privacy.server': '登录前请确认',
  'mobile.module.login.privacy.server.detail': '请您阅读并同意',
  'mobile.module.login.privacy.server.agree': '同意并继续',
  'mobile.module.firstlaunch.privacy.cancle': '暂不同意',

  // A login from another phone
  'mobile.module.login.submitchange': '您的账号已绑定其他手机，是否申请更换为此手机？',
  'mobile.module.login.reasonhint': '请填写更换原因',
  'mobile.module.login.optionno': '暂不更换',
  'mobile.module.login.changesuccess': '申请已提交，通过后即可在此手机登录',
  'mobile.module.login.submitchange.warning': '您的公司暂不支持在应用内申请，请联系人事部门',

  // Changing the password
  'mobile.module.login.firstchange_policy': '首次登录，请先设置您自己的密码',
  'mobile.module.login.passwordchangespell': '您的密码已过期，请设置新密码后继续',
  'mobile.module.login.go': '立即修改',
  'mobile.module.mine.password.oldpwd': '当前密码',
  'mobile.module.mine.password.oldpwdholder': '请输入当前密码',
  'mobile.module.login.newpwd': '新密码',
  'mobile.module.login.newpwdhint': '请输入新密码',
  'mobile.module.login.confimpwdhint': '请再次输入新密码',
  'mobile.module.verify.password.show': '显示密码',
  'mobile.module.login.pwidemptyold': '请输入当前密码',
  'mobile.module.login.pwidemptynew': '请输入新密码',
  'mobile.module.login.pwidemptynewagain': '请再次输入新密码',
  'mobile.module.mine.password.twiceerror': '两次输入的新密码不一致',
  'mobile.module.login.pwinew.specialcharacters': '密码只能包含英文字母、数字和常用符号',
  'mobile.module.login.updatepwdsuccess': '密码修改成功',
  'mobile.module.verify.registration.unclear':
    '未收到答复，但您可能已通过认证。请先返回查看，再决定是否重新获取验证码。',
  'mobile.module.verify.password.unclear': '未收到答复，新密码可能已经生效。请再次点击按钮确认。',
  'mobile.module.verify.phone.unclear': '未收到答复，新手机号可能已经生效。请再次点击按钮确认。',
  'mobile.module.verify.email.unclear': '未收到答复，新邮箱可能已经生效。请再次点击按钮确认。',
  'mobile.module.login.email.maintain': '您的账号尚未登记邮箱，请联系人事部门',
  'mobile.module.quickexperience.emailerror': '邮箱格式不正确',

  // Booking a demonstration
  'mobile.module.login.demonstrate': '预约演示',
  'mobile.module.login.demonstrate.company': '公司名称',
  'mobile.module.login.demonstrate.companyplaceholder': '请输入公司名称',
  'mobile.module.login.demonstrate.name': '姓名',
  'mobile.module.login.demonstrate.nameplaceholder': '请输入您的姓名',
  'mobile.module.login.demonstrate.email': '邮箱',
  'mobile.module.login.demonstrate.emailplaceholder': '请输入邮箱',
  'mobile.module.login.demonstrate.emailtoolong': '邮箱不能超过{max}个字符，请更换',
  'mobile.module.login.demonstrate.appoint': '立即预约',
  'mobile.module.login.demonstrate.appointsuccess': '预约成功',
  'mobile.module.login.demonstrate.contact': '我们会尽快与您联系，安排演示时间',
  'mobile.module.login.demonstrate.unclear':
    '未收到答复，但您的预约可能已经提交。请先等待我们的来电，再决定是否重新提交。',

  // Joining a company
  'mobile.module.join.registered': '注册成功',
  'mobile.module.join.offer': '注册成功！\n您还未加入企业，无法进行考勤打卡，是否立即加入',
  'mobile.module.join.join': '加入',
  'mobile.module.join.title': '加入企业',
  'mobile.module.join.companycode': '企业代码',
  'mobile.module.join.company': '公司名称',
  'mobile.module.join.account': '账号和密码',
  'mobile.module.join.number': '请输入员工编号',
  'mobile.module.join.password': '请输入密码',
  'mobile.module.join.hint': '请输入Pelta考勤系统的员工编号与登录密码进行二次身份验证',
  'mobile.module.join.known': '知道了',
  'mobile.module.forgetpsd.email.bindexist': '该邮箱已绑定其他账号。',
};
