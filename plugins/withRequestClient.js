const { CodeGenerator, withMainApplication } = require('expo/config-plugins');
const addSource = require('./addSource');

const CLIENT = 'store.pod.network.RequestClient';
const PROVIDER = 'com.facebook.react.modules.network.OkHttpClientProvider';

/** Has the script's requests sent by a client of the app's own. */
module.exports = (config) =>
  withMainApplication(addSource(config, CLIENT), (application) => {
    application.modResults.contents = CodeGenerator.mergeContents({
      tag: 'request-client',
      src: application.modResults.contents,
      newSrc: `    ${PROVIDER}.setOkHttpClientFactory(${CLIENT}())`,
      anchor: /loadReactNative\(this\)/,
      offset: 0,
      comment: '//',
    }).contents;
    return application;
  });
