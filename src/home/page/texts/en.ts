export default {
  'mobile.module.home.punch': 'Punch',
  'mobile.module.home.hello': 'Hello',
  'mobile.module.home.greeting': '{hello}, {name}',
  'mobile.module.home.desc': 'Your work at a glance.',
  'mobile.module.home.noModule.desc': 'There are no cards on your home page yet.',
  'mobile.module.home.cards.choose': 'Choose cards',
  'mobile.module.home.list.failed': 'Your cards could not be loaded.',
  'mobile.module.home.list.retry': 'Try again',
};
