/**
 * Gives the English wording, by text key, for the approval lists, batches, single decisions and
 * history. Keys must stay exactly as they are, `messge` and `addvice` included, because a text is
 * found by its key; only the wording on the right can change freely. Placeholders must survive any
 * rewording: `{0}` is filled by position, `{count}` and `{total}` by name, so 3 and 5 turn
 * `{count} of {total} child forms` into "3 of 5 child forms". The texts for an unanswered request
 * say that the decision may have been recorded; worded as a failure, they would invite a second
 * try.
 */
export default {
  // Lists
  'mobile.module.verify.approving': 'Waiting',
  'mobile.module.verify.approved': 'Decided',
  'mobile.module.verify.handleresult.agreed': 'Agreed',
  'mobile.module.verify.empty.title': 'No forms here',
  'mobile.module.verify.empty.subtitle': 'There is nothing for this search and filter.',
  'mobile.approvals.empty.older': 'Older forms are found with the filter.',

  // Batches
  'mobile.module.verify.batch': 'Select several',
  'mobile.module.verify.uploadlimit.alert': 'You can select up to {0} forms at a time.',
  'mobile.module.verify.messge.batch.hint': 'Select at least one form.',
  'mobile.module.verify.approveAuto.alert': '“{0}” is not open to you for the selected forms.',
  'mobile.module.verify.Jurisdiction': 'You have no right to decide on a change of phone.',
  'mobile.consts.basicSchedule.dataProcessing': 'Saving…',
  'mobile.approvals.batch.single': 'Open this form to decide on it.',
  'mobile.approvals.batch.selected': '{count} selected',
  'mobile.approvals.batch.more': 'More forms are waiting. They load once you have finished here.',
  'mobile.approvals.summary.whole': 'Your decision was recorded',
  'mobile.approvals.summary.partly': 'Not everything went through',
  'mobile.approvals.summary.none': 'Your decision was not recorded',
  'mobile.approvals.summary.open': 'Please check the list',
  'mobile.approvals.summary.done': 'Done: {count}',
  'mobile.approvals.summary.failed': 'Failed: {count}',
  'mobile.approvals.summary.unknown': 'No answer (may be done): {count}',
  'mobile.approvals.summary.unsent': 'Not sent (session ended): {count}',
  'mobile.approvals.summary.leftOut': 'Left out (not allowed): {count}',

  // One decision
  'mobile.module.verify.comment': 'Comment',
  'mobile.module.verify.comment.hint': 'Please enter your comment',
  'mobile.module.detail.approval.addvice': 'Agree',
  'mobile.module.detail.reject.addvice': 'Send back',
  'mobile.module.detail.refuse.addvice': 'Refuse',
  'mobile.module.detail.viewall': 'Show all',
  'mobile.module.verify.overtime.selectunknowtype': 'No overtime type',
  'mobile.module.verify.overtime.selectsametype': 'Select forms of one overtime type at a time.',
  'mobile.approvals.sign.children': '{count} of {total} child forms',
  'mobile.approvals.sign.mixed': 'These forms differ. Each keeps its own choice unless you change it here.',
  'mobile.approvals.sign.nohours': 'The overtime hours could not be worked out, so nothing was signed.',
  'mobile.approvals.sign.unknown':
    'No answer came, so your decision may have been recorded. Check the list before you try again.',
  'mobile.approvals.sign.changed':
    'The form has changed since you opened it, perhaps by your first try. See how it stands now.',
  'mobile.approvals.sign.unchecked':
    'Not sent: your first decision may have been recorded, and the form could not be loaded to check. Please try again.',

  // History
  'mobile.module.verify.history.title': 'History',
  'mobile.module.verify.handleresult.completed': 'Approved',
  'mobile.module.verifyhistory.empty.title': 'No decided forms',
  'mobile.module.verifyhistory.empty.subtitle': 'Forms that you have decided on appear here.',
  'mobile.module.myform.formstatus': 'Outcome',
  'mobile.module.myform.currentmonth': 'This month',
  'mobile.module.myform.lastmonth': 'Last month',
};
