/**
 * Holds the English wording around a login, from launch, first consent and guide to company code,
 * warnings, fingerprint and change of company. The keys match the Chinese ones one for one, so a
 * key renamed here has to be renamed there and wherever it is looked up. `privacy.two` and
 * `privacy.three` are the halves of one sentence with a gap for the policy's name: 'Our ' ends
 * with a space and ' says what we collect' begins with one, and without them the words would run
 * together. `nullcompanycode` only describes the rule for codes, so a change of the rule itself
 * needs a new wording here.
 */
export default {
  // Launch
  'mobile.module.home.functions.s010330': 'Zarn',
  'mobile.module.launch.verify': 'One moment before we start',
  'mobile.module.launch.failed': 'Zarn couldn’t start. Please check your connection and try again.',
  'mobile.module.launch.retry': 'Try again',
  'mobile.module.launch.waiting': 'Starting Zarn',
  'mobile.module.launch.slow': 'The connection is slow. One moment, please.',

  // First launch: privacy
  'mobile.module.firstlaunch.privacy.title': 'Your privacy matters',
  'mobile.module.firstlaunch.privacy.one':
    'Zarn records your working time for your employer. For that it needs some data about you and this phone: your account, the phone’s model and, when you punch, where you are.',
  'mobile.module.firstlaunch.privacy.two': 'Our ',
  'mobile.module.firstlaunch.privacy.three':
    ' says what we collect, why, and how you can have it corrected or deleted. Please read it before you agree.',
  'mobile.module.firstlaunch.privacy.refuse': 'Don’t agree',
  'mobile.module.firstlaunch.privacy.warningmsg':
    'Without your consent you can’t use Zarn. You can close the app now.',

  // Guide
  'mobile.module.guide.muiltyclockway': 'Punch your way',
  'mobile.module.guide.anyenvironment': 'By location, Wi-Fi or QR code, even without a network',
  'mobile.module.guide.muiltytypes': 'Everything in one place',
  'mobile.module.guide.anyscenarios': 'Shifts, leave, overtime and approvals, wherever you are',
  'mobile.module.guide.skip': 'Skip',
  'mobile.module.guide.next': 'Next',
  'mobile.module.guide.enter': 'Get started',

  // Company code
  'mobile.module.login.welcome': 'Welcome to Zarn',
  'mobile.module.login.typecompanycode': 'Company code',
  'mobile.module.login.codedesc': 'You’ll find the code in your invitation. Your HR team knows it, too.',
  'mobile.module.login.codeempty': 'Please enter your company code.',
  'mobile.module.login.nullcompanycode':
    'A company code has only letters, digits and underscores. Please check it.',
  'mobile.module.login.connecting': 'Connecting…',

  // Warnings about the phone, and the tenant's own privacy text
  'mobile.module.login.cheat.warning': 'Zarn can’t run here',
  'mobile.module.login.cheat.tips':
    'There is an app on this phone that can fake locations or punches. Please remove it and start Zarn again.',
  'mobile.module.login.root.tips':
    'This phone has been rooted or jailbroken, so your data wouldn’t be safe on it. Please use another phone.',
  'mobile.module.login.privacy.tips': 'Privacy notice',

  // By fingerprint
  'mobile.module.login.login': 'Sign in',
  'mobile.module.login.touchid': 'Sign in with your fingerprint or face',
  'mobile.module.login.usetouchid': 'Sign in to Zarn',
  'mobile.module.login.touchwait':
    'Too many tries. Please wait half a minute, or unlock your phone with its code.',
  'mobile.module.login.touchchangelogin': 'Sign in another way',

  // Another company of the same person
  'mobile.module.login.switch.refused':
    'Please sign in to this company first: it has something to settle with you.',
  'mobile.module.login.company.join': 'Join a company',
  'mobile.module.login.company.demo': 'Book a demo',
  'mobile.module.login.consent.agree': 'Agree',
};
