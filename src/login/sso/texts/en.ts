/**
 * Gives the English texts for the company's sign-in page and for the wait while it is open in the
 * phone's browser, under the same keys as the Chinese file, so both change together.
 */
export default {
  // The company's own sign-in page
  'mobile.module.login.adfssinglelogin': 'Company sign-in',
  'mobile.module.keldorlogin.failed': 'The sign-in page can’t be loaded. Please check your connection.',
  'mobile.module.login.error.accessdenied':
    'Your company didn’t let you in. Please ask your IT team for access, or try another account.',
  'mobile.module.login.oktarefresh': 'Try again',

  // In the phone's browser
  'mobile.module.login.external.warning': 'Continue in your browser',
  'mobile.module.login.external.detail':
    'Your company’s sign-in page has opened there. You’ll come back here once you’re signed in.',
  'mobile.module.login.external.btn': 'Open it again',
};
