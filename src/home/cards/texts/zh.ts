/**
 * Maps the same keys as the English table to Chinese wording, in the same groups and order, which
 * makes the two easy to compare. A key added to one belongs in the other as well. Names in braces
 * must match the English ones, but they may stand elsewhere in the sentence and take a measure
 * word: place 2 of 5 cards becomes 第2位，共5张, and a total of 3 exceptions 3次. The hint on dragging
 * speaks of the icon on the right, so it depends on the layout where the English one just says
 * handle.
 */
export default {
  // All cards
  'mobile.module.home.twoload': '重新加载',
  'mobile.module.home.card.failed': '卡片加载失败',
  'mobile.module.home.card.stale': '数据可能不是最新',
  'mobile.module.home.page.previous': '上一页',
  'mobile.module.home.page.next': '下一页',
  'mobile.module.home.chart.none': '暂无工时记录',

  // Schedule
  'mobile.module.home.noModule.viewMore': '查看更多',
  'mobile.module.home.schedule.restschedule': '休息',
  'mobile.module.home.schedule.supportUnit': '支援单位',

  // Hours
  'mobile.module.home.mytime': '我的工时',
  'mobile.module.hours.lastweek': '上周',
  'mobile.module.hours.thisweek': '本周',

  // Exceptions
  'mobile.module.home.propdate': '上一考勤周期',
  'mobile.module.home.exceptions.count': '{count}次',
  'mobile.module.home.exceptions.total': '{count}次',
  'mobile.module.home.noException': '无异常',

  // Leave balance
  'mobile.module.home.leavebalance': '假期余额',
  'mobile.module.home.noleavebalance': '暂无假期余额',
  'mobile.module.home.leave.approving': '审批中',
  'mobile.module.home.leave.expires': '有效期至',
  'mobile.module.leavelimit.valid': '额度及有效期',
  'mobile.module.leaveapply.leaveapplycreadittotal': '总额度',

  // Choosing the cards
  'mobile.module.home.homeconfig': '首页卡片设置',
  'mobile.module.home.touchmove': '按住右侧图标拖动，可调整卡片顺序',
  'mobile.module.home.mytimetitle': '查看本周和上周的工时',
  'mobile.module.home.myscheduletitle': '查看近三天的排班',
  'mobile.module.home.leavebalancetitle': '查看剩余的假期额度',
  'mobile.module.home.myabnormaltitle': '查看迟到、早退和漏打卡',
  'mobile.module.home.homeconfig.show': '显示{card}',
  'mobile.module.home.homeconfig.move': '移动{card}',
  'mobile.module.home.homeconfig.place': '第{place}位，共{count}张',

  // Common functions
  'mobile.module.home.work.editor': '管理我的功能',
  'mobile.module.home.work.localall': '全部功能',
  'mobile.module.home.work.add': '添加{name}',
  'mobile.module.home.work.remove': '移除{name}',

  // Availability
  'mobile.module.available.submit.picker.unavailable': '不可用',
  'mobile.module.available.submit.picker.prior': '优先',
};
