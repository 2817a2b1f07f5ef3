const { withDangerousMod } = require('expo/config-plugins');

/** Ends `prebuild` when settings are missing: the APK would be built all the same, and not work. */
module.exports = (config, { missing }) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      if (missing.length === 0) return project;
      throw new Error(`These settings are missing: ${missing.join(', ')}. See docs/handheld.md.`);
    },
  ]);
