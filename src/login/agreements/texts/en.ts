/**
 * English wording for the agreement pages, which look each text up by its key, so a key changed
 * here has to change in the Chinese table and the pages too.
 */
export default {
  'mobile.module.mine.aboutus.privacy': 'Privacy Policy',
  'mobile.module.new.privacy.rejected.title.one': 'Without your consent you can’t go on',
  'mobile.module.new.privacy.rejected.title.two':
    'Zarn records your working time for your employer. For that it has to handle the data that the agreement names.',
  'mobile.module.new.privacy.rejected.title.three':
    'Please read the agreement again. If something is unclear, ask your HR team before you decide.',
  'mobile.module.new.privacy.notrecorded': 'Your consent could not be recorded. You will be asked again.',
};
