export default {
  'mobile.module.common.attachment': 'Attachment',
  'mobile.module.common.add': 'Add',
  'mobile.module.common.selectall': 'Select all',
  'mobile.module.common.empty': 'Nothing here yet',
  'mobile.module.workhourreport.search': 'Search',
  'mobile.module.forgetpwd.nosearchresult': 'No matches',
  'mobile.module.overtime.agree': 'Please agree to',
  'mobile.module.overtime.pleaseenterinteger': 'must be a whole number',
  'mobile.module.overtime.pleaseenterdecimal': 'must be a number',
  'mobile.module.detail.expend': 'Show more',
  'mobile.module.notification.shift.collapse': 'Show less',
  'mobile.apply.list': 'List',
  'mobile.apply.help': 'Help',
  'mobile.apply.areacode': 'Calling code +{areaCode}',
  'mobile.apply.deleteitem': 'Delete {title}',
  'mobile.apply.unknown':
    'No answer came, so your form may have been handed in. Look in My forms before you try again.',
};
