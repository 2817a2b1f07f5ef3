import { Text, View } from 'react-native';
import { safeStringify } from '@/core/utils/jsonUtils';
import type { ActionCall } from '../types';
import { styles } from './StoryBrowser.styles';

/** An event of React Native refers to the whole tree of views, too much to show. */
const describe = (value: unknown) =>
  value instanceof Object && 'nativeEvent' in value ? 'event' : (safeStringify(value) ?? String(value));

interface ActionsPanelProps {
  calls: readonly ActionCall[];
  onClear: () => void;
}

/** What the story's callbacks were called with, the newest first. */
export const ActionsPanel = ({ calls, onClear }: ActionsPanelProps) => (
  <>
    {calls.map(({ name, values }, place) => (
      <View key={calls.length - place} style={styles.control}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.value}>{values.map(describe).join(', ')}</Text>
      </View>
    ))}
    <Text accessibilityRole="button" onPress={onClear} style={styles.link}>
      Clear
    </Text>
  </>
);
