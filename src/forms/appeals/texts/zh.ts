/**
 * Chinese words for appeals; the record title needs no space before its number: 异常记录1.
 */
export default {
  'mobile.module.detail.types': '异常类型',
  'mobile.module.detail.abnormalrecord': '异常记录',
  'mobile.module.exception.appeal': '异常申诉',
};
