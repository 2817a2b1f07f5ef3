import * as Application from 'expo-application';
import { Linking } from 'react-native';

/** Opens the app's page in the store, where a newer version can be installed. */
export const openStoreListing = () =>
  Linking.openURL(`market://details?id=${Application.applicationId ?? ''}`);
