/*
 * Holds the simplified Chinese counterpart of the shared English texts, under the same keys and in
 * the same groups. Unlike English it isn't imported up front: `texts/index.ts` passes a function
 * that requires this module, so the table is only built once that function is called. It still
 * ships with the code, which is why `isLoaded` is true for Chinese and the first screen has no
 * file to wait for.
 */
import functions from './functions/zh';

/**
 * The table has to remain the default export, because `texts/index.ts` reads `.default` from the
 * required module. As in English, entries below win over those spread in from `functions`.
 * `{amount}` keeps its Latin name and braces, with no space before the unit, so an amount of 3
 * reads "3天" where English has "3 days". The language test expects "周一" for Monday.
 */
export default {
  ...functions,

  // Network and session
  'mobile.module.network.10000error': '无法连接服务器，请检查网络后重试。',
  'mobile.module.network.10001error': '服务器响应超时，请重试。',
  'mobile.module.network.common.error': '服务器出现异常，请稍后重试。',
  'mobile.module.network.serverprocess': '服务器正在处理您的请求，请稍候。',
  'mobile.module.login.sessionexpired': '登录已失效，请重新登录',

  // Local store
  'mobile.module.store.damaged': '手机上保存的部分数据无法读取，已单独存放；其他数据不受影响。',
  'mobile.module.store.full': '手机存储空间不足，无法保存新数据，请清理空间。',
  'mobile.module.store.failed': '暂时无法使用手机存储，新数据不会保留。请重启应用。',

  // Languages
  'mobile.module.language.autonmatic': '跟随系统',
  'mobile.module.language.chinese': '简体中文',
  'mobile.module.language.english': '英语',
  'mobile.module.language.korean': '韩语',
  'mobile.module.language.japanese': '日语',
  companyCodeFrance: '法语',
  companyCodeGerman: '德语',
  companyCodeTailand: '泰语',
  companyCodeTraditional: '繁体中文',

  // Shown before the phone asks for a permission
  'mobile.module.permission.title': '权限使用说明',
  'mobile.module.permission.startscan': '位置和附近的蓝牙设备用于确认您打卡时在工作地点。',
  'mobile.module.permission.takephotoandselectpic': '相机和相册用于在打卡、填写表单时拍照或添加图片。',
  'mobile.module.permission.camera': '相机用于录入人脸、打卡以及核实您的身份。',

  // Dates
  'mobile.consts.week.monday': '周一',
  'mobile.consts.week.tuesday': '周二',
  'mobile.consts.week.wednesday': '周三',
  'mobile.consts.week.thurday': '周四',
  'mobile.consts.week.friday': '周五',
  'mobile.consts.week.saturday': '周六',
  'mobile.consts.week.sunday': '周日',
  'mobile.module.notification.notimorning': '上午',
  'mobile.module.notification.notiafternoon': '下午',
  'mobile.module.notification.notiyesterday': '昨天',

  // Forms
  'mobile.module.myform.state.verifying': '审批中',
  'mobile.module.myform.state.completed': '已通过',
  'mobile.module.myform.state.rejected': '已驳回',
  'mobile.module.myform.state.canceled': '已撤销',
  'mobile.module.myform.state.refused': '已拒绝',
  'mobile.module.myform.state.new': '新建',
  'mobile.module.myform.state.processing': '处理中',
  'mobile.module.myform.state.submitfail': '提交失败',
  'mobile.module.myForms.approveState.Skip': '已跳过',
  'mobile.module.storesupport.confirmed': '待确认',
  'mobile.module.verify.fullday': '全天',
  'mobile.module.verify.leave.upperhalf': '上半天',
  'mobile.module.verify.leave.lowerhalf': '下半天',
  'mobile.module.verify.leave.bound': '自定义时间',
  'mobile.module.leaveapply.leaveapplylasttitlebyd': '请假时长（天）',
  'mobile.module.leaveapply.leaveapplylasttitlebyh': '请假时长（小时）',
  'mobile.module.leaveapply.leaveapplychangelasttitlebyd': '折算时长（天）',
  'mobile.module.leaveapply.leaveapplychangelasttitlebyh': '折算时长（小时）',
  'mobile.module.onbusiness.traveltitlebyday': '出差时长（天）',
  'mobile.module.myform.trave.hours': '出差时长（小时）',
  'mobile.consts.approve.submitted': '已提交',
  'mobile.consts.approve.forced': '管理员强制通过',
  'mobile.consts.approve.removed': '已移除',
  'mobile.consts.approve.finished': '已结束',
  'mobile.consts.leave.days': '{amount}天',
  'mobile.consts.leave.hours': '{amount}小时',
};
