import { Linking } from 'react-native';

/** Opens the app's page in the app store, where a newer version can be installed. */
export const openStoreListing = (address: string) => Linking.openURL(address);
