/*
 * Holds the English texts that the app shares, keyed by the names that `t` looks up, on top of
 * those spread in from `functions`. `texts/index.ts` registers the object as soon as it is
 * imported, so English is there before any language has been loaded. It also stands in when
 * another language's table can't be loaded, so a text missing here has nothing behind it in that
 * case. The Chinese table beside it has the same keys in the same groups, and a text added to one
 * belongs in the other too.
 */
import functions from './functions/en';

/**
 * The spread comes first, so a key repeated below replaces the one from `functions`. Keys are
 * matched letter by letter: 'mobile.module.language.autonmatic' is written the same way in
 * `LanguageConfig`, and respelling it in one place would lose the label. `{amount}` is a
 * placeholder and has to stay as written, while the words around it may change. Some wording is
 * relied on by tests: Monday has to read "Mon", and the reason for the camera permission has to
 * contain "camera". The three permission reasons are handed to the host by
 * `setPermissionLanguages`, which reads them through `t`.
 */
export default {
  ...functions,

  // Network and session
  'mobile.module.network.10000error': "Can't reach the server. Check your connection and try again.",
  'mobile.module.network.10001error': 'The server took too long to answer. Please try again.',
  'mobile.module.network.common.error': 'Something went wrong on the server. Please try again later.',
  'mobile.module.network.serverprocess': 'The server is still working on your request. Please wait a moment.',
  'mobile.module.login.sessionexpired': 'Your sign-in has expired. Please sign in again.',

  // Local store
  'mobile.module.store.damaged':
    "Some data saved on this phone couldn't be read. It was set aside; everything else is still here.",
  'mobile.module.store.full':
    "This phone is out of storage space and can't keep new data. Please free some space.",
  'mobile.module.store.failed':
    "This phone's storage can't be used right now, so new data is not kept. Please restart the app.",

  // Languages
  'mobile.module.language.autonmatic': 'Automatic',
  'mobile.module.language.chinese': 'Simplified Chinese',
  'mobile.module.language.english': 'English',
  'mobile.module.language.korean': 'Korean',
  'mobile.module.language.japanese': 'Japanese',
  companyCodeFrance: 'French',
  companyCodeGerman: 'German',
  companyCodeTailand: 'Thai',
  companyCodeTraditional: 'Traditional Chinese',

  // Shown before the phone asks for a permission
  'mobile.module.permission.title': 'Why we ask for this permission',
  'mobile.module.permission.startscan':
    'Your location and nearby Bluetooth devices show that you are at your workplace when you punch.',
  'mobile.module.permission.takephotoandselectpic':
    'The camera and your photos let you take or attach pictures when you punch or fill in a form.',
  'mobile.module.permission.camera':
    'The camera is used to register your face, to punch, and to confirm that it is really you.',

  // Dates
  'mobile.consts.week.monday': 'Mon',
  'mobile.consts.week.tuesday': 'Tue',
  'mobile.consts.week.wednesday': 'Wed',
  'mobile.consts.week.thurday': 'Thu',
  'mobile.consts.week.friday': 'Fri',
  'mobile.consts.week.saturday': 'Sat',
  'mobile.consts.week.sunday': 'Sun',
  'mobile.module.notification.notimorning': 'Morning',
  'mobile.module.notification.notiafternoon': 'Afternoon',
  'mobile.module.notification.notiyesterday': 'Yesterday',

  // Forms
  'mobile.module.myform.state.verifying': 'In approval',
  'mobile.module.myform.state.completed': 'Approved',
  'mobile.module.myform.state.rejected': 'Sent back',
  'mobile.module.myform.state.canceled': 'Withdrawn',
  'mobile.module.myform.state.refused': 'Refused',
  'mobile.module.myform.state.new': 'New',
  'mobile.module.myform.state.processing': 'Processing',
  'mobile.module.myform.state.submitfail': 'Not submitted',
  'mobile.module.myForms.approveState.Skip': 'Skipped',
  'mobile.module.storesupport.confirmed': 'To be confirmed',
  'mobile.module.verify.fullday': 'Full day',
  'mobile.module.verify.leave.upperhalf': 'First half of the day',
  'mobile.module.verify.leave.lowerhalf': 'Second half of the day',
  'mobile.module.verify.leave.bound': 'Custom time',
  'mobile.module.leaveapply.leaveapplylasttitlebyd': 'Duration (days)',
  'mobile.module.leaveapply.leaveapplylasttitlebyh': 'Duration (hours)',
  'mobile.module.leaveapply.leaveapplychangelasttitlebyd': 'Converted duration (days)',
  'mobile.module.leaveapply.leaveapplychangelasttitlebyh': 'Converted duration (hours)',
  'mobile.module.onbusiness.traveltitlebyday': 'Trip length (days)',
  'mobile.module.myform.trave.hours': 'Trip length (hours)',
  'mobile.consts.approve.submitted': 'Submitted',
  'mobile.consts.approve.forced': 'Approved by an administrator',
  'mobile.consts.approve.removed': 'Removed',
  'mobile.consts.approve.finished': 'Finished',
  'mobile.consts.leave.days': '{amount} days',
  'mobile.consts.leave.hours': '{amount} hours',
};
