/**
 * Maps text keys to the English wording of the leave form: its rows, the messages of its checks
 * and its balances. Callers such as checks.ts and typedNumbers.ts name the keys as plain strings,
 * so a key's odd spelling must stay the same on both sides. Names in braces, as in `{label}:
 * {amount} {unit}`, are placeholders and have to survive rewording. The birth date label ends in a
 * space that belongs to the text. services.test.ts matches "after the start" and "one year" in the
 * two repetition messages, and the second also states the limit that repeatEndProblem enforces.
 */
export default {
  // Rows
  'mobile.module.leaveapply.leaveapplytypedefault': 'Choose a leave type',
  'mobile.module.leaveapply.secondleaveapplytype': 'Subtype',
  'mobile.module.leaveapply.secondleaveapplytypedefault': 'Choose a subtype',
  'mobile.module.leaveapply.leaveapplymodaldefault': 'Choose a leave mode',
  'mobile.module.leaveapply.leaveapplymodaldelaywork': 'Late start',
  'mobile.module.leaveapply.leaveapplymodalearlywork': 'Early leave',
  'mobile.module.leaveapply.leaveapplymodalfirsthalfvornel': 'First half of the shift',
  'mobile.module.leaveapply.leaveapplymodalsecndhalfvornel': 'Second half of the shift',
  'mobile.module.leaveapply.leaveapplymodaldelayworkvornel': 'Late start',
  'mobile.module.leaveapply.leaveapplymodalearlyworkvornel': 'Early leave',
  'mobile.module.leaveapply.leaveapplychildrenbirthdate': 'Date of birth of child ',
  'mobile.module.leaveapply.leaverepeattype': 'Repeat by',
  'mobile.module.leaveapply.leaverepeat.time': 'Number of times',
  'mobile.module.leaveapply.leaverepeat.date': 'End date',
  'mobile.leave.defaultshift': 'By the default shift',
  'mobile.leave.flexible.note': 'Takes the same hours on each of the days.',
  'mobile.leave.repeat.more': 'One more',
  'mobile.leave.repeat.fewer': 'One fewer',
  'mobile.leave.measuring': 'Calculating…',
  'mobile.leave.noshift': 'No working time falls within this period.',

  // Checks and outcomes
  'mobile.module.leaveapply.leaveapplytypeempty': 'Please choose a leave type.',
  'mobile.module.leaveapply.leaveapplytypeparamerror':
    'This leave type can’t be applied for. Please choose another.',
  'mobile.module.leaveapply.leaveapplylastempty':
    'The leave has no duration yet. Please check its dates and times.',
  'mobile.module.leaveapply.leaveapplyreasonempty': 'Please choose a reason.',
  'mobile.module.leaveapply.leavelastoveramount': 'Leave of this length needs an attachment.',
  'mobile.module.leaveapply.leaveapplyrepeatcountempty': 'Please enter the number of repetitions.',
  'mobile.module.leaveapply.leaveapplyisrepeattimesnumerr': 'There must be at least one repetition.',
  'mobile.module.leaveapply.leaveapplyisrepeattimestypeerr': 'The repetitions must be a whole number.',
  'mobile.module.leaveapply.leaveapplyisrepeattimesemptyerr': 'Please enter a number first.',
  'mobile.module.leaveapply.leaverepeat.datecheck': 'The repetition must end after the start date.',
  'mobile.module.leaveapply.leaverepeat.datespacecheck': 'Leave can repeat for one year at most.',
  'mobile.module.leaveapply.leaverepeat.enddatecheck': 'Please choose until when the leave repeats.',
  'mobile.module.leaveapply.leaveapplylessonperiodnull': 'Please enter the class hours.',
  'mobile.module.leaveapply.leaveapplylessonperiodnotnum': 'The class hours must be a number.',
  'mobile.module.leaveapply.leaveapplyadministrativeofficenull': 'Please enter the office hours.',
  'mobile.module.leaveapply.leaveapplyadministrativeofficenotnum': 'The office hours must be a number.',
  'mobile.module.leaveapply.leaveapplytotalerr': 'Class hours and office hours must add up to the duration.',
  'mobile.module.leaveapply.leaveapplytypemodalnotmatch':
    'This leave type can’t be taken as a custom time. Choose another mode first.',
  'mobile.module.leaveapply.leaveapplymodaltoast':
    'This leave doesn’t meet the hours required for its type. To apply anyway, submit it again.',
  'mobile.leave.onephoto': 'This leave type takes one photo. The first one was kept.',
  'mobile.leave.nomeasure': 'The duration couldn’t be calculated.',
  'mobile.leave.notypes': 'No leave to apply for',
  'mobile.leave.notypes.text': 'No leave types are set up for you. Please ask your HR department.',
  'mobile.leave.noreasons': 'No reasons for leave are set up, and the form needs one.',
  'mobile.leave.reasonsfailed': 'The reasons for leave couldn’t be loaded.',

  // Balances
  'mobile.leave.balance': 'Leave balance',
  'mobile.leave.figure': '{label}: {amount} {unit}',
  'mobile.module.leavelimit.balance': 'Balance',
  'mobile.module.leaveapply.leaveapplynodata': 'No balances',
  'mobile.module.leaveapply.leaveapplynodatadesc': 'You have no leave allowance at the moment.',
  'mobile.leave.unknown':
    'No answer came, so your request may or may not have been handed in. Please look in My forms before you submit it again.',
};
