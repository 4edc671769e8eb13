/**
 * Chinese texts under the same keys as the English table, so both have to be changed together.
 * `{count}` has to stay as it is. The wording isn't a literal translation: for a range without
 * leave, English says there is nothing to revoke, while this says that the hours can't be 0.
 */
export default {
  // Lists
  'mobile.module.revoke.batch': '批量销假',
  'mobile.module.revoke.leaveapply': '暂无可销假记录',
  'mobile.revocation.emptyhint': '已通过且可销的假期会显示在这里。',
  'mobile.revocation.batchtitle': '销假（{count}条）',

  // Forms
  'mobile.module.revoke.section': '部分销假',
  'mobile.revocation.parthint': '可调整开始或结束时间，其间的假期将被退回。',
  'mobile.module.revoke.revokeovertime': '销假时间不能超出请假时间范围。',
  'mobile.module.revoke.revokebetwentime': '只能销去假期的开头或结尾部分，不能只销中间时段。',
  'mobile.module.revoke.choseleave': '选择假期',
  'mobile.module.revoke.chosetime': '请选择销假时间',
  'mobile.revocation.norecords': '暂无可销假记录',
  'mobile.module.revoke.starttimeempty': '请选择开始时间。',
  'mobile.module.revoke.endtimeempty': '请选择结束时间。',
  'mobile.module.revoke.hourscannotempty': '销假时数不能为0。',
  'mobile.revocation.calculating': '计算中…',
  'mobile.revocation.amountunknown': '未能计算销假时数，请重试。',
  'mobile.revocation.unknown': '未收到回复，销假申请可能已提交。请先在“我的表单”中查看，再重试。',
  'mobile.module.revoke.waitfor': '销假申请已提交，请等待审批。',

  // Details
  'mobile.module.revoke.leaverecord': '销假记录',
};
