/**
 * Chinese wording for clocking in and out: the ways to punch, the day's shift, the result of a
 * punch, the reasons it is blocked, the permissions it needs and the prompts of the face check. It
 * is one flat object from a full dotted key to a finished sentence, with no placeholders to fill
 * in. The keys are spelled exactly as callers must ask for them, odd spellings such as "waite"
 * included, so renaming one here alone breaks its lookup. The success prompt ends in a space
 * because the time is appended straight after it, while the plain success text has none.
 */
export default {
  // Ways to punch
  'mobile.module.home.functions.candushbht': '蓝牙打卡',
  'mobile.module.clock.new.title.wifi': 'Wi-Fi打卡',
  'mobile.module.clock.new.title.gps': '定位打卡',
  'mobile.module.clock.new.title.qr': '扫码打卡',
  'mobile.module.temporaryauth.device.bht': '蓝牙打卡设备',

  // Today's shift
  'mobile.module.clock.new.desc.duration': '今日工作时间',
  'mobile.module.clock.noworktoday': '今天没有排班',
  'mobile.module.clock.update.sun': '星期日',
  'mobile.module.clock.update.mon': '星期一',
  'mobile.module.clock.update.tue': '星期二',
  'mobile.module.clock.update.wed': '星期三',
  'mobile.module.clock.update.thu': '星期四',
  'mobile.module.clock.update.fri': '星期五',
  'mobile.module.clock.update.sat': '星期六',

  // How a punch went; the time follows the prompt
  'mobile.module.clock.punchsuccess': '打卡成功',
  'mobile.module.clock.punchsuccessprompt': '打卡成功 ',
  'mobile.module.clock.punch.waite.successprompt': '打卡成功，等待审批',
  'mobile.module.clock.punch.busy': '上一次打卡正在提交，请稍候。',
  'mobile.module.clock.punch.refused': '打卡未被接受，请重试。',
  'mobile.module.clock.punch.failed': '打卡未能提交，请重试。',
  'mobile.module.clock.punch.unfinished': '打卡信息不完整，本次未记录。请重新打开打卡页面。',
  'mobile.module.clock.matchOvertime': '停留时间过长，正在重新匹配打卡地点。',

  // Why nobody can punch now
  'mobile.module.clock.invalidaddresssubtitle': '无法获取您的位置，请到室外或窗边重试。',
  'mobile.module.clock.punch.pregnancylimit': '您处于孕期工时保护中，当前时间不能打卡。',
  'mobile.module.clock.punch.noschedule': '您今天没有排班，不能打卡。',
  'mobile.module.clock.facedetect.please.contactadmin': '您还没有录入人脸，请联系人事管理员录入。',

  // What a punch needs
  'mobile.module.clock.opengps': '打开定位',
  'mobile.module.clock.opengpssubtitle': '打卡需要定位来确认您在工作地点。',
  'mobile.module.clock.openwifi': '打开Wi-Fi',
  'mobile.module.clock.openwifisubtitle': '打开Wi-Fi后，手机定位更快更准。',
  'mobile.module.clock.locationaccess': '无法获取位置',
  'mobile.module.clock.locationaccesssubtitle': '暂时找不到您的位置，请允许Zarn使用定位后重试。',
  'mobile.module.clock.opencamera': '允许使用相机',
  'mobile.module.clock.opencamerasubtitle': '本次打卡需要拍照，请在手机设置中允许Zarn使用相机。',

  // What the camera says during a face check
  'mobile.module.facelandmarker.preparing': '正在准备相机…',
  'mobile.module.facelandmarker.faceinitialfailed': '人脸识别启动失败，请重试',
  'mobile.module.facelandmarker.orientationportrait': '请竖直握持手机',
  'mobile.module.facelandmarker.facedetecting': '正在检测人脸…',
  'mobile.module.facelandmarker.noface': '未检测到人脸',
  'mobile.module.facelandmarker.multiface': '请确保画面中只有一个人',
  'mobile.module.facelandmarker.fullface': '请露出完整面部',
  'mobile.module.facelandmarker.facecamera': '请正对摄像头',
  'mobile.module.facelandmarker.facecenter': '请将面部移到画面中央',
  'mobile.module.facelandmarker.stayawayscreen': '请离屏幕远一点',
  'mobile.module.facelandmarker.stayclosescreen': '请离屏幕近一点',
  'mobile.module.facelandmarker.mouthopen': '请张嘴',
  'mobile.module.facelandmarker.mouthopenkeep': '请保持张嘴',
  'mobile.module.facelandmarker.mouthclose': '请闭嘴',
  'mobile.module.facelandmarker.mouthclosekeep': '请保持闭嘴',
  'mobile.module.facelandmarker.turnleft': '请向左转头',
  'mobile.module.facelandmarker.keepleft': '请保持向左',
  'mobile.module.facelandmarker.turnright': '请向右转头',
  'mobile.module.facelandmarker.keepright': '请保持向右',
  'mobile.module.facelandmarker.processing': '请稍候…',
  'mobile.module.facelandmarker.facevalidated': '识别完成',
};
