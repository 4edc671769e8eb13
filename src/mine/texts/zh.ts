/**
 * Maps message keys to their Simplified Chinese wording, for signing in on a computer by QR code,
 * the language, privacy and version entries, choosing a phone number's country or region, and the
 * help pages. The map is flat: the dots belong to the key and no objects are nested. A key's
 * prefix doesn't tell where its text belongs, as the code list's title sits under `forgetpwd` and
 * the invalid login code under `clock`, so go by the wording before changing one. `{name}` is a
 * placeholder and has to stay as it is within the sentence.
 */
export default {
  'mobile.module.home.tab.my': '我的',
  'mobile.module.mine.qr.title': '扫码登录电脑端',
  'mobile.module.mine.contact.set': '设置',
  'mobile.module.mine.aboutus.privacy': '隐私政策',
  'mobile.module.mine.aboutus.version': '版本',
  'mobile.module.mine.aboutus.haveNewVersion': '有新版本',

  'mobile.module.mine.aboutus.languageset': '语言',
  'mobile.module.mine.contact.title': '公司服务热线',
  'mobile.module.mine.feedback.logout': '退出登录',

  'mobile.module.language.hint': '公司提供的部分内容可能仍以其他语言显示。',

  'mobile.module.mine.qr.accurate': '请将电脑登录页上的二维码放入框内。',
  'mobile.module.mine.qr.determine': '以{name}的身份登录电脑端？',
  'mobile.module.mine.qr.determine.hint': '请确认该页面由您本人打开。',
  'mobile.module.mine.qr.expired': '二维码已过期，请刷新页面后重新扫描。',
  'mobile.module.mine.qr.cancel': '取消登录',
  'mobile.module.mine.qr.done': '您已在电脑端登录。',
  'mobile.module.login.login': '登录',
  'mobile.module.login.servererror': '登录未成功，请重新扫描新的二维码。',
  'mobile.module.temporaryauth.scan.retry': '重新扫描',
  'mobile.module.clock.invalidqrcode': '这不是登录二维码。',
  'mobile.module.clock.homeback': '返回',
  'mobile.module.mine.qr.camera': '相机未开启',
  'mobile.module.mine.qr.camera.hint': '请在手机设置中允许本应用使用相机。',
  'mobile.module.clock.getit': '我知道了',

  // Country codes of phone numbers
  'mobile.module.forgetpwd.title': '选择国家或地区',
  'mobile.module.forgetpwd.region': '最近使用',
  'mobile.module.forgetpwd.nosearchresult': '没有找到相关结果',
  'mobile.module.forgetpwd.clear': '清除搜索内容',
  'mobile.module.workhourreport.search': '搜索',

  'mobile.module.mine.aboutus.service': '服务协议',

  // Help
  'mobile.module.home.help.helpcenter': '帮助中心',
  'mobile.module.home.help.iossystemupdate': 'iPhone 系统升级',
  'mobile.module.home.help.iossystemupgradetext':
    '请先连接 Wi-Fi 并接上充电器。打开“设置”，依次点按“通用”和“软件更新”，再点按“立即更新”。升级完成后手机会自动重启。',
  'mobile.module.home.help.androidsystemupdate': '安卓系统升级',
  'mobile.module.home.help.androidsystemupgradetext':
    '请先连接 Wi-Fi，并确保电量在一半以上。打开“设置”，找到“系统更新”或“软件更新”（部分手机在“系统”或“关于手机”中），下载并安装更新。升级完成后手机会自动重启。',
};
