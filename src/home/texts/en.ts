export default {
  'mobile.module.home.tab.home': 'Home',
  'mobile.module.home.tab.functionality': 'Work',

  // Groups of features, by the back end's names for them
  'mobile.module.home.work.attendance': 'Attendance',
  'mobile.module.home.work.form': 'Forms',
  'mobile.module.home.work.manager': 'Team',
  'mobile.module.home.work.salary': 'Pay and contract',
  'mobile.module.home.work.personnel': 'Personnel',
  'mobile.module.home.work.performance': 'Performance',
  'mobile.module.home.work.flexi': 'Flexible work',
  'mobile.module.home.work.tqv': 'HR services',

  // Those that the person has put at hand
  'mobile.module.home.work.localcommon': 'Favourites',
  'mobile.module.home.work.change': 'Change',
  'mobile.module.home.work.choose': 'Choose',

  'mobile.module.home.work.noconfig': 'No features yet',
  'mobile.module.home.work.noconfig.hint':
    'Your company decides what you find here. Pull down to look again.',
  'mobile.module.home.work.failed': 'Your features couldn’t be loaded',
  'mobile.module.home.work.failed.hint': 'Please check your connection.',

  // Read out with a feature that has a badge
  'mobile.module.home.work.waiting': '{name}, {count} to do',

  // Another company of the same person
  'mobile.module.home.swtich.choose': 'Switch company',
  'mobile.module.home.swtich.current': '{name}, current company',
  'mobile.module.home.swtich.tenant': 'Couldn’t switch the company',

  // The page for employee care
};
