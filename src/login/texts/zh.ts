/**
 * Holds the Chinese wording under the same keys as the English texts. The sentence around the
 * policy's name is built differently: here `privacy.two` already says what the policy covers and
 * ends by asking the reader to look at it, and `privacy.three` starts with the full stop. So the
 * two have to be translated as a pair, not one by one against the English, and they need no spaces
 * at the gap. The wait named in `touchwait`, half a minute, is plain text in both languages and
 * has to be changed in both.
 */
export default {
  // Launch
  'mobile.module.home.functions.s010330': 'Zarn',
  'mobile.module.launch.verify': '开始之前，请您确认',
  'mobile.module.launch.failed': '未能启动 Zarn，请检查网络后重试。',
  'mobile.module.launch.retry': '重试',
  'mobile.module.launch.waiting': '正在启动 Zarn',
  'mobile.module.launch.slow': '网络较慢，请稍候…',

  // First launch: privacy
  'mobile.module.firstlaunch.privacy.title': '个人信息保护提示',
  'mobile.module.firstlaunch.privacy.one':
    'Zarn 为您的公司记录工作时间。为此，我们需要处理您和这部手机的部分信息：账号、手机型号，以及打卡时的位置。',
  'mobile.module.firstlaunch.privacy.two': '我们收集哪些信息、用于什么目的、您如何更正或删除，请查看',
  'mobile.module.firstlaunch.privacy.three': '。请您阅读后再选择是否同意。',
  'mobile.module.firstlaunch.privacy.refuse': '不同意',
  'mobile.module.firstlaunch.privacy.warningmsg': '未经您同意，将无法使用 Zarn。您现在可以关闭应用。',

  // Guide
  'mobile.module.guide.muiltyclockway': '多种打卡方式',
  'mobile.module.guide.anyenvironment': '定位、Wi-Fi、二维码，没有网络也能打卡',
  'mobile.module.guide.muiltytypes': '一个应用，全部搞定',
  'mobile.module.guide.anyscenarios': '排班、请假、加班、审批，随时随地处理',
  'mobile.module.guide.skip': '跳过',
  'mobile.module.guide.next': '下一步',
  'mobile.module.guide.enter': '立即体验',

  // Company code
  'mobile.module.login.welcome': '欢迎使用 Zarn',
  'mobile.module.login.typecompanycode': '企业代码',
  'mobile.module.login.codedesc': '企业代码在您收到的邀请中，也可以询问人事部门。',
  'mobile.module.login.codeempty': '请输入企业代码',
  'mobile.module.login.nullcompanycode': '企业代码只包含字母、数字和下划线，请检查后重新输入',
  'mobile.module.login.connecting': '正在连接…',

  // Warnings about the phone, and the tenant's own privacy text
  'mobile.module.login.cheat.warning': '无法在此手机上使用',
  'mobile.module.login.cheat.tips': '检测到此手机上装有可伪造位置或打卡的应用，请卸载后重新启动 Zarn。',
  'mobile.module.login.root.tips': '此手机已被 Root 或越狱，您的数据在上面无法得到保护，请换用其他手机。',
  'mobile.module.login.privacy.tips': '隐私提示',

  // By fingerprint
  'mobile.module.login.login': '登录',
  'mobile.module.login.touchid': '使用指纹或面容登录',
  'mobile.module.login.usetouchid': '登录 Zarn',
  'mobile.module.login.touchwait': '尝试次数过多。请等待半分钟，或使用锁屏密码解锁手机后再试。',
  'mobile.module.login.touchchangelogin': '使用其他方式登录',

  // Another company of the same person
  'mobile.module.login.switch.refused': '该企业需要您先重新登录并完成验证。',
  'mobile.module.login.company.join': '加入企业',
  'mobile.module.login.company.demo': '预约演示',
  'mobile.module.login.consent.agree': '同意',
};
