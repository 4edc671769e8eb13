/**
 * Maps text keys to the English wording of the home page's cards, of the screens for choosing
 * cards and common functions, and of the availability picker. Code refers to a text by its key, as
 * the availability types 0 and 2 do for "Unavailable" and "Preferred", so a renamed key has to
 * change there and in the Chinese table too. Names in braces are places for values and must keep
 * their spelling: with place 2 and count 5, the position text reads "Place 2 of 5". Wording around
 * them may differ by language; the exceptions total is a bare number here.
 */
export default {
  // All cards
  'mobile.module.home.twoload': 'Reload',
  'mobile.module.home.card.failed': 'This card could not be loaded.',
  'mobile.module.home.card.stale': 'Not up to date',
  'mobile.module.home.page.previous': 'Previous page',
  'mobile.module.home.page.next': 'Next page',
  'mobile.module.home.chart.none': 'No hours recorded',

  // Schedule
  'mobile.module.home.noModule.viewMore': 'View more',
  'mobile.module.home.schedule.restschedule': 'Day off',
  'mobile.module.home.schedule.supportUnit': 'Helping out at',

  // Hours
  'mobile.module.home.mytime': 'My hours',
  'mobile.module.hours.lastweek': 'Last week',
  'mobile.module.hours.thisweek': 'This week',

  // Exceptions
  'mobile.module.home.propdate': 'Previous period',
  'mobile.module.home.exceptions.count': '{count}×',
  'mobile.module.home.exceptions.total': '{count}',
  'mobile.module.home.noException': 'No exceptions',

  // Leave balance
  'mobile.module.home.leavebalance': 'Leave balance',
  'mobile.module.home.noleavebalance': 'You have no leave balance yet.',
  'mobile.module.home.leave.approving': 'In approval',
  'mobile.module.home.leave.expires': 'Use it by',
  'mobile.module.leavelimit.valid': 'Balances and validity',
  'mobile.module.leaveapply.leaveapplycreadittotal': 'Total',

  // Choosing the cards
  'mobile.module.home.homeconfig': 'Home page cards',
  'mobile.module.home.touchmove': 'Drag a card by its handle to move it.',
  'mobile.module.home.mytimetitle': 'This week and last week',
  'mobile.module.home.myscheduletitle': 'The next three days',
  'mobile.module.home.leavebalancetitle': 'How much leave you have left',
  'mobile.module.home.myabnormaltitle': 'Late, early, missing punches',
  'mobile.module.home.homeconfig.show': 'Show {card}',
  'mobile.module.home.homeconfig.move': 'Move {card}',
  'mobile.module.home.homeconfig.place': 'Place {place} of {count}',

  // Common functions
  'mobile.module.home.work.editor': 'My favourites',
  'mobile.module.home.work.localall': 'All features',
  'mobile.module.home.work.add': 'Add {name}',
  'mobile.module.home.work.remove': 'Remove {name}',

  // Availability
  'mobile.module.available.submit.picker.unavailable': 'Unavailable',
  'mobile.module.available.submit.picker.prior': 'Preferred',
};
