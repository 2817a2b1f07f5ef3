const {
  AndroidConfig: { Styles },
  withAndroidStyles,
} = require('expo/config-plugins');

/**
 * From Android 15 on a text breaks its lines by the letters' ink, but React Native measures their advance. Where the
 * ink is a pixel wider, the last word would fall to a line for which there is no room.
 */
module.exports = (config) =>
  withAndroidStyles(config, (styles) => {
    styles.modResults = Styles.assignStylesValue(styles.modResults, {
      add: true,
      parent: Styles.getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
    });
    return styles;
  });
