const {
  withAlternateAppIconsGenerator,
} = require('expo-alternate-app-icons/plugin/build/ios/withAlternateAppIconsGenerator');
const {
  withXcodeProjectUpdate,
} = require('expo-alternate-app-icons/plugin/build/ios/withXcodeProjectUpdate');

const names = [7, 8, 9, 10, 11, 12, 13, 14].map((type) => `switchicon${type}`);

/** The library's steps for iOS alone: on Android a changed icon disables the activity that takes our links. */
module.exports = (config) => {
  const icons = names.map((name) => ({ name, ios: `./assets/icons/${name}.png` }));
  return withXcodeProjectUpdate(withAlternateAppIconsGenerator(config, icons), names);
};
