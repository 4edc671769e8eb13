/**
 * English texts by key. The Chinese table has the same keys, and a text with `{areaCode}` must
 * keep that slot in both languages.
 */
export default {
  'mobile.module.overtime.agree': 'Please agree to',
  'mobile.module.overtime.pleaseenterinteger': 'must be a whole number',
  'mobile.module.overtime.pleaseenterdecimal': 'must be a number',
  'mobile.apply.list': 'List',
  'mobile.apply.help': 'Help',
  'mobile.apply.areacode': 'Calling code +{areaCode}',
  'mobile.apply.unknown':
    'No answer came, so your form may have been handed in. Look in My forms before you try again.',
};
