const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

/** The generated projects ask for a component "main"; this app registers itself under the name given here. */
module.exports = (config, { name }) => {
  const rename = (place) => (project) => {
    const { contents } = project.modResults;
    if (!place.test(contents)) throw new Error(`No root component found in the generated project (${place})`);
    project.modResults.contents = contents.replace(place, `$1"${name}"`);
    return project;
  };
  return withAppDelegate(
    withMainActivity(config, rename(/(getMainComponentName\(\): String = )"\w+"/)),
    rename(/(withModuleName: )"\w+"/),
  );
};
