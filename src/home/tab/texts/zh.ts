/**
 * Chinese texts under the same keys as the English ones beside it. A key added, renamed or removed
 * in one language needs the same change in the other, and {name} and {count} stay untranslated
 * because the code fills them in by those names.
 */
export default {
  'mobile.module.home.tab.notice': '消息',
  'mobile.module.home.tab.my': '我的',
  'mobile.module.home.tab.waiting': '{name}，{count} 条新内容',
  'mobile.module.home.tab.news': '{name}，有新内容',
  'mobile.module.customservice.title': '需要帮助吗？',
  'mobile.module.customservice.customerservice': '在线客服',
  'mobile.module.customservice.zarnai': 'Zarn 智能助手',
  'mobile.module.zarnassitant.notice': '我有新消息给您。',

  'mobile.module.clock.facedetect.entry': '去打卡',
  'mobile.module.notice.exit': '退出应用',
  'mobile.module.tab.homepage.tip': '您的账号尚未绑定手机号，请先绑定，以便公司与您联系。',
  'mobile.module.tab.homepage.gobind': '去绑定',
  'mobile.module.home.help.systemupdate_hint': '建议更新手机系统',
  'mobile.module.home.help.systemupdate_checkhelp': '查看更新方法',
  'mobile.module.home.work.sap.alert': '该功能需要使用另一个应用，您的手机上尚未安装。是否查看安装方法？',
  'mobile.module.customservice.qiyu': '在线咨询',
};
