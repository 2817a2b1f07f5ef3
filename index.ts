import 'react-native-gesture-handler';
import 'expo';
import { AppRegistry, Platform } from 'react-native';
import { initiNewRelicNativeClient } from '@/core/logging/monitorEvents';
import { onFirebaseMessage } from '@/navigation/notifications/pushMessages';
import { setMessageHandler } from '@/platform/pushMessages';
import { Root } from '@/startup/root';
import { startProcess } from '@/startup/startProcess';

/** The host looks the root component up by this name. */
const APP_KEY = 'PelvanDadOduvadazuVuz';

startProcess();
setMessageHandler(onFirebaseMessage);
initiNewRelicNativeClient();
AppRegistry.registerComponent(APP_KEY, () => Root);
if (Platform.OS === 'web') {
  AppRegistry.runApplication(APP_KEY, { rootTag: document.getElementById('root') });
}
