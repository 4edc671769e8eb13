const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

/** The generated projects ask for a component "main"; this app registers itself under the name given here. */
module.exports = (config, { name }) => {
  const edit = (place, text) => (project) => {
    const { contents } = project.modResults;
    if (!place.test(contents)) throw new Error(`No root component found in the generated project (${place})`);
    project.modResults.contents = contents.replace(place, text);
    return project;
  };
  return withAppDelegate(
    withMainActivity(config, edit(/(getMainComponentName\(\): String = )"\w+"/, `$1"${name}"`)),
    // ExpoAppSceneDelegate asks the app delegate for it.
    edit(
      /(( *)var reactNativeFactory: .*\n)( *let reactNativeFactoryModuleName = .*\n)?/,
      `$1$2let reactNativeFactoryModuleName = "${name}"\n`,
    ),
  );
};
