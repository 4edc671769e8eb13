export default {
  'mobile.module.home.tab.my': '我的',
  'mobile.module.mine.qr.title': '扫码登录电脑端',
  'mobile.module.mine.contact.set': '设置',
  'mobile.module.mine.aboutus.privacy': '隐私协议',
  'mobile.module.mine.aboutus.version': '版本',
  'mobile.module.mine.aboutus.haveNewVersion': '有新版本',

  'mobile.module.mine.aboutus.languageset': '语言',
  'mobile.module.mine.contact.title': '公司服务热线',
  'mobile.module.mine.feedback.logout': '退出登录',

  'mobile.module.language.hint': '公司提供的部分内容可能仍以其他语言显示。',
};
