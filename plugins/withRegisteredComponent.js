const { withMainActivity } = require('expo/config-plugins');

const MAIN_COMPONENT = /(getMainComponentName\(\): String = )"[^"]*"/;

/** The generated Android project starts a component named "main"; the app registers its root under its own name. */
module.exports = (config, { name }) =>
  withMainActivity(config, (activity) => {
    const { contents } = activity.modResults;
    if (!MAIN_COMPONENT.test(contents)) throw new Error('MainActivity names no main component');
    activity.modResults.contents = contents.replace(MAIN_COMPONENT, `$1"${name}"`);
    return activity;
  });
