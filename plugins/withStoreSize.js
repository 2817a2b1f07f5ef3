const {
  AndroidConfig: { BuildProperties },
  withGradleProperties,
} = require('expo/config-plugins');

/** Lets the device store grow to this size. Its own limit is 6 MB, and then it refuses to save anything more. */
module.exports = (config, { megabytes }) =>
  withGradleProperties(config, (properties) => {
    BuildProperties.updateAndroidBuildProperty(
      properties.modResults,
      'AsyncStorage_db_size_in_MB',
      String(megabytes),
    );
    return properties;
  });
