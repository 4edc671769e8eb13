export default {
  // Before a feature that wants the person's own number
  'mobile.module.zarnpass.identify': 'Verify your identity',
  'mobile.module.zarnpass.identify.hint':
    'To keep your account safe, please verify with your own mobile number.',
  'mobile.module.forgetpsd.bindsuccess': 'Your mobile number has been added.',
};
