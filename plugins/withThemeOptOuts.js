const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;

const names = [
  // Since Android 15 a line must also hold what its letters jut out. React Native measures without that, and the last
  // word would wrap to a line that isn't there.
  'android:useBoundsForWidth',
  // The dark modes of some makers turn the colours of light apps around.
  'android:forceDarkAllowed',
];

/** What Android does to an app's texts and colours unless its theme declines. */
module.exports = (config) =>
  withAndroidStyles(config, (project) => {
    for (const name of names) {
      assignStylesValue(project.modResults, { add: true, name, value: 'false', parent: getAppThemeGroup() });
    }
    return project;
  });
