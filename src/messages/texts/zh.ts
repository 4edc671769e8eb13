/**
 * Maps text keys to the Chinese wording of the messages module. It holds a smaller set of keys
 * than the English table, though a few, such as the one for 公告, are only here. Names in braces
 * must stay as they are when a text is reworded.
 */
export default {
  'mobile.module.home.tab.notice': '消息',
  'mobile.module.notification.bulletin': '公告',
  'mobile.module.notification.notinotification': '工作通知',
  'mobile.module.notification.todo': '待办',
  'mobile.module.temporaryauth.entry.title': '临时授权',
  'mobile.module.notification.shift.shiftconfirmation': '班次确认',

  'mobile.module.notification.oneclickread': '全部标为已读',
  'mobile.module.notification.unread': '{name}，{count} 条未读',
  'mobile.module.notification.muted': '[{count}条] {text}',
  'mobile.module.notification.notinonotification': '暂无消息',
  'mobile.module.notification.notinonotification2': '公司和同事发给您的消息会显示在这里。',
  'mobile.module.notification.failed': '消息加载失败',
  'mobile.module.notification.failed.hint': '请检查网络连接。',
  'mobile.module.notification.retry': '重试',
};
