/**
 * Chinese texts under the same keys as the English table, with the same `{areaCode}` slot.
 */
export default {
  'mobile.module.overtime.agree': '请同意',
  'mobile.module.overtime.pleaseenterinteger': '请输入整数',
  'mobile.module.overtime.pleaseenterdecimal': '请输入数字',
  'mobile.apply.list': '列表',
  'mobile.apply.help': '帮助',
  'mobile.apply.areacode': '区号 +{areaCode}',
  'mobile.apply.unknown': '未收到响应，表单可能已提交。请先在“我的表单”中查看，再决定是否重试。',
};
