/**
 * Maps text keys to the English wording of the overtime form, its hour totals, its messages and
 * its detail view. Many keys have a sibling ending in `.vornel` that says "extra hours" where the
 * plain one says "overtime", so a change of meaning in one belongs in the other too. The safe
 * limit label and the advice to rest read the same in both. Keys without a sibling have a single
 * wording. Two of the meal texts tell the user to enter 0 when there was no meal time, so an empty
 * field and 0 are different answers.
 */
export default {
  // Application
  'mobile.module.overtime.overtimenavigationbartitle': 'Overtime request',
  'mobile.module.overtime.overtimeapplydate2': 'Overtime date',
  'mobile.module.overtime.overtimeapplydate2.vornel': 'Date of extra hours',
  'mobile.module.overtime.overtimeapplyactualdate': 'Starts on',
  'mobile.module.overtime.overtimeapplyactualdate.vornel': 'Extra hours start on',
  'mobile.module.overtime.overtimeapplyactualdf': 'The day before',
  'mobile.module.overtime.overtimeapplyactualdc': 'The same day',
  'mobile.module.overtime.overtimeapplyactualdl': 'The day after',
  'mobile.module.overtime.overtimeapplyworkinghour': 'Total hours',
  'mobile.module.overtime.overtimeapplydepatment': 'Cost department',
  'mobile.overtime.choosetype': 'Choose a type',
  'mobile.overtime.nextday': 'It ends on the next day.',

  // Meals
  'mobile.module.overtime.overtimeapplymealhour': 'Meal time',
  'mobile.module.overtime.overtimeapplymealhourinput': '0 for none',
  'mobile.module.overtime.timetype': 'Unit',
  'mobile.module.overtime.overtimeapplymealtype': 'Meals',
  'mobile.module.overtime.overtimeapplymealtypes': 'Selected:',
  'mobile.module.overtime.overtimeapplymealtypet': 'Meals to deduct',
  'mobile.module.overtime.meallist.prompt': 'The breaks are shorter than your company requires.',

  // Hours of the period
  'mobile.module.overtime.overtimeamountattendance': 'Overtime in this attendance period',
  'mobile.module.overtime.overtimeamountattendance.vornel': 'Extra hours in this attendance period',
  'mobile.module.overtime.overtimeamountquarter': 'Overtime this quarter',
  'mobile.module.overtime.overtimeamountquarter.vornel': 'Extra hours this quarter',
  'mobile.module.overtime.overtimeamountyear': 'Overtime this year',
  'mobile.module.overtime.overtimeamountyear.vornel': 'Extra hours this year',
  'mobile.module.overtime.overtimeamountspecified': 'Overtime in this period',
  'mobile.module.overtime.overtimeamountspecified.vornel': 'Extra hours in this period',
  'mobile.module.overtime.overtimeamountweek': 'Overtime this week',
  'mobile.module.overtime.overtimeamountweek.vornel': 'Extra hours this week',
  'mobile.module.overtime.overtimehasdo': 'Hours approved',
  'mobile.module.overtime.overtimehasd': 'Approved so far',
  'mobile.module.overtime.overtimehasdo.vornel': 'Extra hours approved',
  'mobile.module.overtime.overtimesafelimit': 'Safe limit',
  'mobile.module.overtime.overtimesafelimit.vornel': 'Safe limit',
  'mobile.module.overtime.overtimehasapply': 'Awaiting approval:',
  'mobile.module.overtime.overtimeapplyinfof': 'Your overtime is beyond the safe limit.',
  'mobile.module.overtime.overtimeapplyinfof.vornel': 'Your extra hours are beyond the safe limit.',
  'mobile.module.overtime.overtimeapplyinfos': 'Please take time to rest.',
  'mobile.module.overtime.overtimeapplyinfos.vornel': 'Please take time to rest.',

  // Handing in
  'mobile.module.overtime.overtimeapplyt': 'Choose an end time.',
  'mobile.module.overtime.overtimeapplyl':
    'There are no overtime hours to hand in. Check the times and meals.',
  'mobile.module.overtime.overtimeapplyl.vornel':
    'There are no extra hours to hand in. Check the times and meals.',
  'mobile.module.overtime.overtimeapply.type': 'There is no overtime type for this request.',
  'mobile.module.overtime.overtimeapply.type.vornel': 'There is no type of extra hours for this request.',
  'mobile.module.overtime.overtimeapplym': 'Enter your meal time, or 0.',
  'mobile.module.overtime.overtimeapplyinput': 'Enter the meal time as a number, such as 0.5.',
  'mobile.module.overtime.overtimeapplycontinue': 'Hand in',
  'mobile.module.overtime.overtimeapplystop': 'Not now',
  'mobile.module.overtime.overtimeapplys': 'Your overtime request was handed in.',
  'mobile.module.overtime.overtimeapplys.vornel': 'Your request for extra hours was handed in.',
  'mobile.overtime.calculating': 'Calculating…',
  'mobile.overtime.confirm': 'Hand in this request?',
  'mobile.overtime.nopreset': 'The form for this date couldn’t be loaded.',
  'mobile.overtime.nohours': 'The hours couldn’t be worked out.',

  // Detail
  'mobile.module.verify.overtime.beyondamount': 'This overtime goes beyond the employee’s limit.',
  'mobile.module.verify.overtime.beyondamount.vornel': 'These extra hours go beyond the employee’s limit.',
};
