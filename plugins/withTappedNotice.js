const { withMainActivity } = require('expo/config-plugins');

const START = /( *if \(savedInstanceState != null\) .*\n)?( *)(super\.onCreate\(null\))/;

/**
 * Android restarts an app that it has ended with the intent of the first start, and hands over the new one after it.
 * Of two notices the library keeps the first: the one that was just tapped would open nothing.
 */
module.exports = (config) =>
  withMainActivity(config, (project) => {
    const { contents } = project.modResults;
    if (!START.test(contents)) throw new Error('No start of the activity found in the generated project');
    const forget = 'if (savedInstanceState != null) intent.removeExtra("google.message_id")';
    project.modResults.contents = contents.replace(START, `$2${forget}\n$2$3`);
    return project;
  });
