export default {
  'mobile.module.home.tab.home': '首页',
  'mobile.module.home.tab.functionality': '工作台',

  // Groups of features, by the back end's names for them
  'mobile.module.home.work.attendance': '考勤',
  'mobile.module.home.work.form': '表单',
  'mobile.module.home.work.manager': '团队管理',
  'mobile.module.home.work.salary': '薪资与合同',
  'mobile.module.home.work.personnel': '人事',
  'mobile.module.home.work.performance': '绩效',
  'mobile.module.home.work.flexi': '灵活用工',
  'mobile.module.home.work.tqv': '人事服务',

  // Those that the person has put at hand
  'mobile.module.home.work.localcommon': '常用功能',
  'mobile.module.home.work.change': '编辑',
  'mobile.module.home.work.choose': '添加',

  'mobile.module.home.work.noconfig': '暂无可用功能',
  'mobile.module.home.work.noconfig.hint': '功能由您的公司开通，下拉可重新获取。',
  'mobile.module.home.work.failed': '功能加载失败',
  'mobile.module.home.work.failed.hint': '请检查网络连接。',

  // Read out with a feature that has a badge
  'mobile.module.home.work.waiting': '{name}，{count}项待处理',

  // Another company of the same person
  'mobile.module.home.swtich.choose': '切换企业',
  'mobile.module.home.swtich.current': '{name}，当前企业',
  'mobile.module.home.swtich.tenant': '切换企业失败',

  // The page for employee care
};
