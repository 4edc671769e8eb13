/**
 * Supplies the English wording of the verification, sign-in, password, demo-booking and
 * company-joining screens as one flat object from dotted keys to texts. The Chinese table has the
 * same keys in the same order, so a key added, renamed or dropped here needs the same change
 * there. `UserCenterService` passes `code.wrong` for a refused code, and the registration,
 * password, phone and e-mail `.unclear` texts to `orUnclear`; those say that the change may have
 * happened, not that it failed. Names in braces such as `{code}`, `{0}` and `{max}` are slots and
 * must survive rewording. 'Resend ' and 'We’ve sent a code to ' end in a space that separates what
 * follows.
 */
export default {
  // Codes by SMS
  'mobile.module.forgetpsd.sent': 'Resend ',
  'mobile.module.quickexperience.authnumber': 'Enter the code',
  'mobile.module.quickexperience.yourphone': 'Enter your mobile number',
  'mobile.module.forgetpsd.verify.phone': 'Please check the mobile number.',
  'mobile.module.quickexperience.numbererror': 'Codes can’t be sent to this number.',
  'mobile.module.verify.areacode': 'Country code {code}',
  'mobile.consts.changepwd.success': 'We’ve sent a code to ',
  'mobile.module.verify.code.wrong': 'This code is wrong or has expired.',

  // Checks that a person is there
  'mobile.module.mine.chart.verify.notice.title':
    'Drag the button to the other end, and we’ll send you a code.',
  'mobile.module.mine.chart.verify.notice.push': 'Slide to get a code',
  'mobile.module.mine.chart.verify.success': 'Done',
  'mobile.module.mine.chart.verify.notice.input': 'Text in the picture',
  'mobile.module.verify.picture.renew': 'Show another picture',

  // Proving or binding the phone of an account
  'mobile.module.login.safeCheck': 'Security check',
  'mobile.module.bestsign.phoneNum': 'Mobile number',
  'mobile.module.forgetpsd.phonecheck': 'Verify your phone',
  'mobile.module.forgetpsd.youinfo': 'Is this your account?',
  'mobile.module.forgetpsd.phone': 'Mobile number',
  'mobile.module.forgetpsd.email': 'E-mail address',
  'mobile.module.forgetpsd.inputbindphone': 'Enter your mobile number',
  'mobile.module.forgetpsd.bindexist': '{0} already belongs to another account of {1}.',

  // Consent before a login
  'mobile.module.loginpage.one': 'I have read and agree to the',
  'mobile.module.loginpage.two': 'and the',
  'mobile.module.loginpage.service': 'Terms of Service',
  'mobile.module.loginpage.three': '',
  'mobile.module.login.privacy.server': 'Before you sign in',
  'mobile.module.login.privacy.server.detail': 'Please read and agree to the',
  'mobile.module.login.privacy.server.agree': 'Agree and continue',
  'mobile.module.firstlaunch.privacy.cancle': 'Not now',

  // A login from another phone
  'mobile.module.login.submitchange': 'Your account is linked to another phone. Ask to use this one instead?',
  'mobile.module.login.reasonhint': 'Please tell us why.',
  'mobile.module.login.optionno': 'Not now',
  'mobile.module.login.changesuccess':
    'Your request has been sent. You can sign in here once it is approved.',
  'mobile.module.login.submitchange.warning':
    'Your company doesn’t accept such requests in the app. Please ask your HR team.',

  // Changing the password
  'mobile.module.login.firstchange_policy':
    'This is your first sign-in. Please choose a password of your own before you go on.',
  'mobile.module.login.passwordchangespell':
    'Your password has expired. Please choose a new one before you go on.',
  'mobile.module.login.go': 'Change password now',
  'mobile.module.mine.password.oldpwd': 'Current password',
  'mobile.module.mine.password.oldpwdholder': 'Enter your current password',
  'mobile.module.login.newpwd': 'New password',
  'mobile.module.login.newpwdhint': 'Enter a new password',
  'mobile.module.login.confimpwdhint': 'Enter it again',
  'mobile.module.verify.password.show': 'Show password',
  'mobile.module.login.pwidemptyold': 'Please enter your current password.',
  'mobile.module.login.pwidemptynew': 'Please enter a new password.',
  'mobile.module.login.pwidemptynewagain': 'Please enter the new password again.',
  'mobile.module.mine.password.twiceerror': 'The new passwords don’t match.',
  'mobile.module.login.pwinew.specialcharacters':
    'Please use only English letters, digits and common symbols.',
  'mobile.module.login.updatepwdsuccess': 'Your password has been changed.',
  'mobile.module.verify.registration.unclear':
    'No answer came, but you may be verified already. Go back and look before you ask for a new code.',
  'mobile.module.verify.password.unclear':
    'No answer came, so your new password may already be in effect. Press the button again to find out.',
  'mobile.module.verify.phone.unclear':
    'No answer came, so your new number may already be in effect. Press the button again to find out.',
  'mobile.module.verify.email.unclear':
    'No answer came, so your new address may already be in effect. Press the button again to find out.',
  'mobile.module.login.email.maintain':
    'Your account has no e-mail address yet. Please ask your HR team to add one.',
  'mobile.module.quickexperience.emailerror': 'Please check the e-mail address.',

  // Booking a demonstration
  'mobile.module.login.demonstrate': 'Book a demo',
  'mobile.module.login.demonstrate.company': 'Company',
  'mobile.module.login.demonstrate.companyplaceholder': 'Company name',
  'mobile.module.login.demonstrate.name': 'Name',
  'mobile.module.login.demonstrate.nameplaceholder': 'Your name',
  'mobile.module.login.demonstrate.email': 'E-mail',
  'mobile.module.login.demonstrate.emailplaceholder': 'name@company.com',
  'mobile.module.login.demonstrate.emailtoolong':
    'This e-mail address is too long. Please use one with up to {max} characters.',
  'mobile.module.login.demonstrate.appoint': 'Book',
  'mobile.module.login.demonstrate.appointsuccess': 'You’re booked',
  'mobile.module.login.demonstrate.contact': 'We’ll get in touch with you soon to arrange a time.',
  'mobile.module.login.demonstrate.unclear':
    'No answer came, but your request may have arrived. Wait for our call before you send it again.',

  // Joining a company
  'mobile.module.join.registered': 'Registered',
  'mobile.module.join.offer':
    'Welcome to Zarn!\nYou don’t belong to a company yet, so you can’t punch. Join one now?',
  'mobile.module.join.join': 'Join',
  'mobile.module.join.title': 'Join a company',
  'mobile.module.join.companycode': 'Company code',
  'mobile.module.join.company': 'Company',
  'mobile.module.join.account': 'Employee number and password',
  'mobile.module.join.number': 'Enter your employee number',
  'mobile.module.join.password': 'Enter your password',
  'mobile.module.join.hint':
    'To confirm that it’s you, enter your employee number and password of the Pelta attendance system.',
  'mobile.module.join.known': 'Got it',
  'mobile.module.forgetpsd.email.bindexist': 'This e-mail address belongs to another account.',
};
