const { cpSync } = require('node:fs');
const path = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

/** Adds the class of this name to the Android project. Its source lies in this folder. */
module.exports = (config, name) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const source = `app/src/main/java/${name.replaceAll('.', '/')}.kt`;
      cpSync(
        path.join(__dirname, path.basename(source)),
        path.join(project.modRequest.platformProjectRoot, source),
      );
      return project;
    },
  ]);
