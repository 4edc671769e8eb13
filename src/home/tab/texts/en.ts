export default {
  'mobile.module.home.tab.home': 'Home',
  'mobile.module.home.tab.functionality': 'Work',
  'mobile.module.home.tab.notice': 'Messages',
  'mobile.module.home.tab.my': 'Me',
  // Read out with a tab
  'mobile.module.home.tab.waiting': '{name}, {count} new',
  'mobile.module.home.tab.news': '{name}, something new',
};
