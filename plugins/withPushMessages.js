const { readFileSync } = require('node:fs');
const {
  AndroidConfig: { Manifest, Permissions },
  withAndroidManifest,
  withAppBuildGradle,
} = require('expo/config-plugins');
const addSource = require('./addSource');

const SERVICE = 'store.pod.messages.PushMessageService';

/** Has each push message that carries data handed to the app, also while the app is away. */
module.exports = (config) => {
  const withFirebase = withAppBuildGradle(addSource(config, SERVICE), (gradle) => {
    // The service derives from one of Firebase, whose version the notifications' library chooses.
    const library = readFileSync(require.resolve('expo-notifications/android/build.gradle'), 'utf8');
    const [firebase] = library.match(/com\.google\.firebase:firebase-messaging:[\d.]+/);
    gradle.modResults.contents = gradle.modResults.contents.replace(
      /^dependencies \{$/m,
      `$&\n    implementation("${firebase}")`,
    );
    return gradle;
  });
  return withAndroidManifest(withFirebase, (manifest) => {
    Permissions.ensurePermission(manifest.modResults, 'android.permission.WAKE_LOCK');
    const application = Manifest.getMainApplicationOrThrow(manifest.modResults);
    // This service gets the messages in place of the library's own, which has a lower priority.
    application.service = [
      ...(application.service ?? []),
      {
        $: { 'android:name': SERVICE, 'android:exported': 'false' },
        'intent-filter': [{ action: [{ $: { 'android:name': 'com.google.firebase.MESSAGING_EVENT' } }] }],
      },
    ];
    // Else Google's services may show a message themselves, and the app isn't even started.
    Manifest.addMetaDataItemToMainApplication(
      application,
      'firebase_messaging_notification_delegation_enabled',
      'false',
    );
    return manifest;
  });
};
