import { StyleSheet, View } from 'react-native';
import type { Decorator, Parameters } from './types';

export const decorators: Decorator[] = [(story) => <View style={styles.page}>{story()}</View>];

export const parameters: Parameters = {
  controls: { matchers: { color: /(background|color)$/i, date: /Date$/ } },
};

const styles = StyleSheet.create({ page: { backgroundColor: 'white', flex: 1, padding: 8 } });
