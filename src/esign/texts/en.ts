/**
 * English wording for the real-name steps, the registration details and the scanning of ID and
 * bank cards, looked up by key. The keys are matched letter for letter, so spellings such as
 * `phoneplacehodler` and `unidentifytowidthdraw` must stay unless their callers change too. Three
 * texts, `newPhone`, `newCard` and `bestInfoError`, are questions that end in a space, which keeps
 * them apart from whatever is put after them on the same line; trimming it would join the two.
 * Several keys share one wording, for example `inputIdcard` and `idCard`, so a change to one
 * leaves the other as it was.
 */
export default {
  // Real-name registration
  'mobile.module.mine.wallet.widget.description.unidentifytowidthdraw':
    'Please verify your real name before you use the wallet.',
  'mobile.module.bestsign.go': 'Verify now',
  'mobile.module.bestsign.confirm': 'Confirm',
  'mobile.module.bestsign.byphone': 'Verify by mobile number',
  'mobile.module.bestsign.bycard': 'Verify by bank card',
  'mobile.module.quickexperience.namenull': 'Please enter your name.',
  'mobile.module.bestsign.inputIdcard': 'ID card number',
  'mobile.module.bestsign.phoneplacehodler': 'Please enter your mobile number.',
  'mobile.module.bestsign.cardNum': 'Bank card number',
  'mobile.module.bestsign.inputCardName': 'Card holder’s name',
  'mobile.module.bestsign.inputCardIdcard': 'Card holder’s ID card number',
  'mobile.module.bestsign.phoneCardplacehodler': 'Mobile number held by the bank',
  'mobile.module.bestsign.newPhone': 'Number not in your name? ',
  'mobile.module.bestsign.newCard': 'No bank card at hand? ',
  'mobile.module.bestsign.changeWay': 'Verify another way',
  'mobile.module.bestsign.bankVeryModalText': 'Verify with a bank card',
  'mobile.module.bestsign.phoneVeryModalText': 'Verify with a mobile number',
  'mobile.module.entry.check.idcard': 'This is not a valid ID card number.',
  'mobile.module.bestsign.samePhoneNum': 'This is the number you are registered with already.',
  'mobile.module.bestsign.registerSuccess': 'Your real name is verified',

  // Registration details
  'mobile.module.bestsign.registeredbyPhone': 'Verified by mobile number',
  'mobile.module.bestsign.registeredbyCard': 'Verified by bank card',
  'mobile.module.bestsign.notyet': 'You have not verified your real name yet.',
  'mobile.module.bestsign.phoneNum': 'Mobile number',
  'mobile.module.bestsign.idCard': 'ID card number',
  'mobile.module.bestsign.bankCard': 'Bank card number',
  'mobile.module.bestsign.bestInfoError': 'Has your number changed? ',
  'mobile.module.bestsign.bestInfoTryAgain': 'Verify again',

  // Cards
  'mobile.module.entry.scan.idcard': 'Scan ID card',
  'mobile.module.entry.scan.bankcard': 'Scan bank card',
  'mobile.module.entry.scan.hint.front': 'Fit the side with your photo into the frame.',
  'mobile.module.entry.scan.hint.back': 'Fit the side with the emblem into the frame.',
  'mobile.module.entry.scan.hint.bank': 'Fit the side with the number into the frame.',
  'mobile.module.entry.scan.take': 'Take picture',
  'mobile.module.entry.scan.album': 'Choose from album',
  'mobile.module.entry.scan.nocamera':
    'The app may not use the camera. You can allow it in your phone’s settings.',
  'mobile.module.entry.scan.idcarderror': 'The ID card could not be read. Please try again.',
  'mobile.module.entry.scan.bankcarderror': 'The bank card could not be read. Please try again.',
  'mobile.module.entry.scan.noalbum':
    'The app may not open your album. You can allow it in your phone’s settings.',
  'mobile.module.entry.attachment.idcarderror': 'This picture does not show the right side of an ID card.',
  'mobile.module.entry.attachment.bankcarderror': 'This picture does not show a bank card.',
  'mobile.module.entry.uploadidcardfront': 'Side with the photo',
  'mobile.module.entry.uploadidcardback': 'Side with the emblem',
  'mobile.module.entry.uploadbankcard': 'Bank card',
};
