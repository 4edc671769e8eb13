export default {
  'mobile.module.home.tab.home': '首页',
  'mobile.module.home.tab.functionality': '工作台',
  'mobile.module.home.tab.notice': '消息',
  'mobile.module.home.tab.my': '我的',
  'mobile.module.home.tab.waiting': '{name}，{count} 条新内容',
  'mobile.module.home.tab.news': '{name}，有新内容',
};
