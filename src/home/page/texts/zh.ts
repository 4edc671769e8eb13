export default {
  'mobile.module.home.punch': '打卡',
  'mobile.module.home.hello': '您好',
  'mobile.module.home.greeting': '{hello}，{name}',
  'mobile.module.home.desc': '您的工作，一目了然。',
  'mobile.module.home.noModule.desc': '首页还没有卡片',
  'mobile.module.home.cards.choose': '选择卡片',
  'mobile.module.home.list.failed': '卡片加载失败',
  'mobile.module.home.list.retry': '重试',
};
