import 'react-native-gesture-handler';
import { AppRegistry } from 'react-native';
import { Try } from './app/Try';

AppRegistry.registerComponent('PelvanDadOduvadazuVuz', () => Try);
if (typeof document !== 'undefined') {
  AppRegistry.runApplication('PelvanDadOduvadazuVuz', { rootTag: document.getElementById('root') });
}
