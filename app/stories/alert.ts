import { Alert } from 'react-native';

export const openAlert = (title: string, message?: string) => Alert.alert(title, message);
