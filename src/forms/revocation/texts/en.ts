/**
 * English texts for the revocation lists, forms and details, stored under the keys that `t` and
 * the checks in the services use. `{count}` is a placeholder and has to keep its spelling. A key
 * added or renamed here needs the same change in the Chinese table. The revocation tests find
 * buttons and messages by this wording, such as "Choose a leave" or "Revoke only a part", so
 * rewording one can break them.
 */
export default {
  // Lists
  'mobile.module.revoke.batch': 'Select',
  'mobile.module.revoke.leaveapply': 'No leave to revoke',
  'mobile.revocation.emptyhint': 'Approved leave that can still be taken back shows up here.',
  'mobile.revocation.batchtitle': 'Revoke {count} selected',

  // Forms
  'mobile.module.revoke.section': 'Revoke only a part',
  'mobile.revocation.parthint': 'Move the start or the end. The time between them is given back.',
  'mobile.module.revoke.revokeovertime': 'That time lies outside your leave.',
  'mobile.module.revoke.revokebetwentime': 'The part has to begin with your leave or end with it.',
  'mobile.module.revoke.choseleave': 'Choose a leave',
  'mobile.module.revoke.chosetime': 'Time to revoke',
  'mobile.revocation.norecords': 'No leave to revoke',
  'mobile.module.revoke.starttimeempty': 'Please choose a start time.',
  'mobile.module.revoke.endtimeempty': 'Please choose an end time.',
  'mobile.module.revoke.hourscannotempty': 'There is no leave to revoke in that time.',
  'mobile.revocation.calculating': 'Calculating…',
  'mobile.revocation.amountunknown': 'The time to revoke couldn’t be calculated. Please try again.',
  'mobile.revocation.unknown':
    'No answer came, so your revocation may have been handed in. Look in My forms before you try again.',
  'mobile.module.revoke.waitfor': 'Your revocation was handed in and is waiting for approval.',

  // Details
  'mobile.module.revoke.leaverecord': 'Revoked leave ',
};
