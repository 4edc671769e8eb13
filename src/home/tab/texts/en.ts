/**
 * English texts for the tab bar, the help choices and the prompts over the tabs, looked up by key.
 * `tabOf` builds a tab's title key from 'mobile.module.home.tab.' and a short name; those ending
 * in 'home' and 'functionality' are in the texts of src/home. Words in braces, such as {name} and
 * {count}, are filled in when a text is used, so they must keep their spelling.
 */
export default {
  'mobile.module.home.tab.notice': 'Messages',
  'mobile.module.home.tab.my': 'Me',
  // Read out with a tab
  'mobile.module.home.tab.waiting': '{name}, {count} new',
  'mobile.module.home.tab.news': '{name}, something new',

  // Help
  'mobile.module.customservice.title': 'How can we help?',
  'mobile.module.customservice.customerservice': 'Customer service',
  'mobile.module.customservice.zarnai': 'Zarn assistant',
  'mobile.module.zarnassitant.notice': 'You have a new message from me.',

  // Told and asked over the tabs
  'mobile.module.clock.facedetect.entry': 'Punch',
  'mobile.module.notice.exit': 'Leave the app',
  'mobile.module.tab.homepage.tip':
    'Your account has no phone number yet. Please add one, so that your company can reach you.',
  'mobile.module.tab.homepage.gobind': 'Add a phone number',
  'mobile.module.home.help.systemupdate_hint': 'Update your phone’s system',
  'mobile.module.home.help.systemupdate_checkhelp': 'Show me how',
  'mobile.module.home.work.sap.alert':
    'This feature needs another app that isn’t on your phone. Do you want to see how to get it?',
  'mobile.module.customservice.qiyu': 'Live chat',
};
