/**
 * Chinese wording under the same keys as the English table; a new key belongs in both.
 */
export default {
  'mobile.module.mine.aboutus.privacy': '隐私政策',
  'mobile.module.new.privacy.rejected.title.one': '未经您同意，将无法继续使用',
  'mobile.module.new.privacy.rejected.title.two':
    'Zarn 为您的公司记录工作时间，为此需要处理协议中列明的信息。',
  'mobile.module.new.privacy.rejected.title.three':
    '请您重新阅读协议。如有疑问，可先向人事部门咨询，再做决定。',
  'mobile.module.new.privacy.notrecorded': '您的同意未能记录，稍后会再次请您确认。',
};
