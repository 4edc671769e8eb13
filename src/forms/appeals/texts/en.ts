/**
 * English words for appeals; 'Exception ' ends in a space because the record's number follows it
 * directly.
 */
export default {
  'mobile.module.detail.types': 'Type',
  'mobile.module.detail.abnormalrecord': 'Exception ',
  'mobile.module.exception.appeal': 'Exception appeal',
};
