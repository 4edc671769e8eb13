/**
 * Holds the Chinese texts under the same keys as the English table, so a key added or renamed
 * there needs the same change here. The placeholder {version} keeps its English name, though it
 * may stand anywhere in the sentence. Each note carries its number in the text as well as in the
 * key. Rewording a note here alone doesn't make hasNews return true, since it reads the English
 * ones.
 */
export default {
  // A release that the company wants
  'mobile.module.tab.forcedUpdate': '更新 Zarn',
  'mobile.module.tab.forcedUpdate.version': '新版本 {version} 已发布',
  'mobile.module.tab.forcedUpdate.now': '贵公司要求使用此版本，请前往应用商店更新后继续使用。',
  'mobile.module.tab.forcedUpdate.later': '贵公司建议大家尽快更新到此版本。',
  'mobile.module.tab.forcedUpdate.own': '当前版本 {version}，更新不会丢失本机上的打卡记录。',
  'mobile.module.tab.forcedUpdate.link': '此手机无法打开应用商店，您可以暂不更新，继续使用。',
  'mobile.module.guide.download': '立即更新',
  'mobile.module.guide.wait': '稍后再说',

  // A newer release, and what the last one brought
  'mobile.module.mine.aboutus.newVersionRemind': '发现新版本',
  'mobile.module.mine.update.title': '更新内容',
  'mobile.module.mine.update.version': '版本 {version}',
  'mobile.module.mine.update.close': '知道了',

  // A new script package
  'mobile.module.hot.update.title': '版本更新',
  'mobile.module.hot.update.download.msg': '正在下载新版本。',
  'mobile.module.hot.update.completed': '新版本已准备好，重启只需几秒钟。',
  'mobile.module.hot.update.next': '下次启动时更新',
  'mobile.module.hot.update.immediately': '立即重启',
  'mobile.update.notes.1': '1.新增个人自助首页。',
  'mobile.update.notes.2': '2.新增基础排班。',
  'mobile.update.notes.3': '3.新增用户帮助中心。',
  'mobile.update.notes.4': '4.新增WIFI打卡。',
  'mobile.update.notes.5': '5.新增电子合同签署。',
  'mobile.update.notes.6': '6.修改密码添加短信安全验证。',
  'mobile.update.notes.7': '7.公告支持附件查看。',
};
