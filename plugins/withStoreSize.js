const {
  AndroidConfig: { BuildProperties },
  withGradleProperties,
} = require('expo/config-plugins');

/** Lets the device store grow to this size. By itself it refuses to save anything beyond 6 MB. */
module.exports = (config, { megabytes }) =>
  withGradleProperties(config, (properties) => {
    BuildProperties.updateAndroidBuildProperty(
      properties.modResults,
      'AsyncStorage_db_size_in_MB',
      String(megabytes),
    );
    return properties;
  });
