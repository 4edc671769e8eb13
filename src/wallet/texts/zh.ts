export default {
  // Before a feature that wants the person's own number
  'mobile.module.zarnpass.identify': '身份验证',
  'mobile.module.zarnpass.identify.hint': '为了您的账号安全，请使用个人手机号进行身份验证。',
  'mobile.module.forgetpsd.bindsuccess': '手机号绑定成功',
};
