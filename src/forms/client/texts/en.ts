/**
 * English wording for the client's forms, looked up by key from the checks and screens. The keys
 * must keep their exact spelling, including "Reuqired", because languageSubsidy.ts asks for them
 * that way. Some texts serve two forms: education.apply.emptyerr also appears for language
 * courses, and languageSubsidy.subsidyAmountRequired also for education, so their wording has to
 * fit both. A key's name doesn't tell its use: congratulation's errmsg1 and errmsg2 hold hints,
 * not errors. In worktitle, {title} is a placeholder and must stay as it is.
 */
export default {
  'mobile.module.mine.newfeedback.suggest_four': 'Other',
  'mobile.module.myinfonew.savesuccess': 'saved',
  'mobile.module.congratulation.apply.fundcompany': 'From the company',
  'mobile.module.congratulation.apply.fundemployee': 'From the employee fund',
  'mobile.module.congratulation.apply.fundgift': 'Gift',
  'mobile.module.congratulation.apply.fundgiftaddress': 'Address for the gift',
  'mobile.module.congratulation.apply.name': 'Person concerned',
  'mobile.module.congratulation.apply.relation': 'Relationship',
  'mobile.module.congratulation.apply.birthdate': 'Their date of birth',
  'mobile.module.congratulation.apply.fundtyperemind': 'Please choose the occasion.',
  'mobile.module.congratulation.apply.funddateremind': 'Please choose the date of the event.',
  'mobile.module.congratulation.apply.nameremind': 'Please enter the name of the person concerned.',
  'mobile.module.congratulation.apply.relationremind': 'Please choose the relationship.',
  'mobile.module.congratulation.apply.birthdateremind': 'Please choose their date of birth.',
  'mobile.module.congratulation.apply.success': 'Your application was handed in.',
  'mobile.module.congratulation.apply.errmsg1': 'The amounts follow from the occasion that you choose.',
  'mobile.module.congratulation.apply.errmsg2':
    'Attach proof of the event and of your relationship, such as a certificate or an invitation.',
  'mobile.module.employeeResign.account': 'Bank account',
  'mobile.module.employeeResign.bank': 'Bank',
  'mobile.module.employeeResign.openAccountTip': 'About your bank account',
  'mobile.module.employeeResign.openaccount.text.one':
    'Give the account into which what is still due to you should be paid.',
  'mobile.module.employeeResign.openaccount.text.two': 'The account must be in your own name.',
  'mobile.module.employeeResign.openaccount.text.three': 'Enter its number in digits only, without blanks.',
  'mobile.module.employeeResign.openaccount.text.four':
    'If you have to open an account first, ask HR which kind you need.',
  'mobile.module.employeeResign.attachment.tip':
    'If you have given an account, add a photo that shows its number and your name.',
  'mobile.module.employeeResign.resignAgreement.read': 'Please read',
  'mobile.module.employeeResign.resignDateAlert': 'Please choose your last day.',
  'mobile.module.employeeResign.resignReasonAlert': 'Please choose your reason for leaving.',
  'mobile.module.employeeResign.checkaccount': 'The bank account may hold digits only.',
  'mobile.module.employeeResign.resignApplySuccess': 'Your resignation was handed in.',
  'mobile.module.employeeResign.agreementpage.title': 'Before you apply',
  'mobile.module.employeeResign.agreementpage.conf.one':
    'I hand in this resignation of my own free will, and what I have entered is true.',
  'mobile.module.employeeResign.agreementpage.conf.two':
    'By my last day I will hand over my work and return what belongs to the company.',
  'mobile.module.employeeResign.agreementpage.conf.three':
    'The company uses my bank and contact details to settle my employment.',
  'mobile.module.pregnancy.apply.pregnant': 'Pregnant',
  'mobile.module.pregnancy.apply.confirmation': 'the declaration',
  'mobile.module.pregnancy.apply.confirmationdetail1':
    'What I have entered about my pregnancy is true, and the attached documents are my own.',
  'mobile.module.pregnancy.apply.confirmationdetail2':
    'I agree that the company uses this information to protect my health at work and to arrange my working hours and leave.',
  'mobile.module.pregnancy.apply.confirmationdetail3': 'I will tell the company when any of it changes.',
  'mobile.module.pregnancy.apply.tips1': '1. Attach a doctor’s certificate that shows the due date.',
  'mobile.module.pregnancy.apply.tips2':
    '2. When the pregnancy has ended, hand in this form again with the date.',
  'mobile.module.pregnancy.apply.tips3': '3. To correct a due date that you have reported, ask HR.',
  'mobile.module.pregnancy.apply.datemisserr': 'Please choose the due date.',
  'mobile.module.pregnancy.apply.confirmmisserr': 'Please confirm the declaration.',
  'mobile.module.pregnancy.apply.maleerr': 'This form is for employees who are on record as female.',
  'mobile.module.languageSubsidy.language': 'Language',
  'mobile.module.languageSubsidy.Institution': 'School or institute',
  'mobile.module.languageSubsidy.courseStart': 'Course starts',
  'mobile.module.languageSubsidy.courseEnd': 'Course ends',
  'mobile.module.languageSubsidy.totalTuition': 'Total tuition',
  'mobile.module.languageSubsidy.settlementStart': 'Claimed from',
  'mobile.module.languageSubsidy.settlementEnd': 'Claimed until',
  'mobile.module.languageSubsidy.subsidyAmount': 'Subsidy claimed',
  'mobile.module.languageSubsidy.totalTuitionRequired':
    'Enter the tuition as an amount above 0, with at most two decimals.',
  'mobile.module.languageSubsidy.subsidyAmountRequired':
    'Enter the subsidy as an amount above 0, with at most two decimals.',
  'mobile.module.languageSubsidy.courseEndReuqired': 'A course can’t end before it starts.',
  'mobile.module.languageSubsidy.settlementReuqired': 'The period that you claim must lie within the course.',
  'mobile.module.languageSubsidy.settlementEndReuqired':
    'The period that you claim can’t end before it starts.',
  'mobile.module.languageSubsidy.applySuccess': 'Your application was handed in.',
  'mobile.module.languageSubsidy.applicationGuide': 'How to claim for a language course',
  'mobile.module.languageSubsidy.applicationGuide.tip':
    'Please read this before you apply. HR can tell you the rates and limits.',
  'mobile.module.languageSubsidy.applicationGuide.text.one':
    '1. You can claim for a course in one of the languages that the form offers.',
  'mobile.module.languageSubsidy.applicationGuide.text.two': '2. Add one entry for each course.',
  'mobile.module.languageSubsidy.applicationGuide.text.three':
    '3. The total tuition is what the whole course costs.',
  'mobile.module.languageSubsidy.applicationGuide.text.four':
    '4. The period that you claim must lie within the course.',
  'mobile.module.languageSubsidy.applicationGuide.text.five':
    '5. The subsidy is what you ask for that period.',
  'mobile.module.languageSubsidy.applicationGuide.text.six':
    '6. Attach up to five photos for each course, which show:',
  'mobile.module.languageSubsidy.applicationGuide.text.six.one': '• your name',
  'mobile.module.languageSubsidy.applicationGuide.text.six.two': '• the school and the course',
  'mobile.module.languageSubsidy.applicationGuide.text.six.three': '• the dates that you attended',
  'mobile.module.languageSubsidy.applicationGuide.text.six.four': '• the amount that you paid',
  'mobile.module.languageSubsidy.applicationGuide.text.seven':
    '7. You can follow your application in My forms.',
  'mobile.module.education.apply.item': 'Claimed for',
  'mobile.module.education.apply.school': 'School',
  'mobile.module.education.apply.grade': 'Grade',
  'mobile.module.education.apply.semester': 'Term',
  'mobile.module.education.apply.emptyerr':
    'Please fill in everything marked with *, and add the attachments.',
  'mobile.module.education.apply.success': 'Your application was handed in.',
  'mobile.module.education.apply.tips1': 'Add one entry for each child and term.',
  'mobile.module.education.apply.tips2': 'Each entry needs a photo of its receipt.',
  'mobile.module.education.apply.guide': 'Application guide',
  'mobile.module.education.apply.guidesubtitle': 'How to claim for your children’s education',
  'mobile.module.education.apply.msg1':
    'You can claim for the costs that the form lists. HR can tell you the rates and limits.',
  'mobile.module.education.apply.msg2': 'For each entry you need:',
  'mobile.module.education.apply.msg3': '• the child’s name, school, grade and term',
  'mobile.module.education.apply.msg4': '• the amount, and a photo of the receipt',
  'mobile.module.education.apply.msg5': 'Don’t claim for costs that somebody else has already paid for.',
  'mobile.module.education.apply.msg6': 'You can follow your application in My forms.',
  'mobile.client.worktitle': 'the “{title}”',
  'mobile.client.notypes': 'Your company offers no occasion at the moment.',
  'mobile.client.notsetup': 'Your company hasn’t finished setting up this form. Please ask HR.',
};
