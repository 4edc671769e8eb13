const { withMainActivity } = require('expo/config-plugins');

const START = /( *)super\.onCreate\(null\)\n(.*clearOnExitAnimationListener.*\n)?/;

/**
 * The library has Android hand over the start picture to take it away itself, but no longer does so once the activity
 * has stopped: on Android 12 and 13 the picture may then lie over the app for good. Without its listener Android does it.
 */
module.exports = (config) =>
  withMainActivity(config, (project) => {
    const { contents } = project.modResults;
    if (!START.test(contents)) throw new Error('No start of the activity found in the generated project');
    const clear =
      'if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S) splashScreen.clearOnExitAnimationListener()';
    project.modResults.contents = contents.replace(START, `$1super.onCreate(null)\n$1${clear}\n`);
    return project;
  });
