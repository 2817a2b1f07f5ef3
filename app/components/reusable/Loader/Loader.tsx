import { ActivityIndicator, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { TEST_IDS } from '@/components/reusable/testIds';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

export interface LoaderProps {
  title?: string;
  loaderColor?: string;
  loaderSize?: 'small' | 'large';
  testId?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** Draws the spinner alone. */
  disableContainer?: boolean;
}

export function Loader({
  title,
  loaderColor = Colors.Orange,
  loaderSize = 'large',
  testId,
  containerStyle,
  disableContainer = false,
}: LoaderProps) {
  const spinner = (
    <ActivityIndicator
      accessibilityLabel={title || 'Loading'}
      color={loaderColor}
      size={loaderSize}
      testID={testId}
    />
  );
  if (disableContainer) return spinner;
  return (
    <View style={[styles.container, containerStyle]} testID={TEST_IDS.LOADER_VIEW}>
      {spinner}
      {Boolean(title) && <Text style={styles.title}>{title}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    alignItems: 'center',
    backgroundColor: Colors.DarkBlue,
    height: '100%',
    justifyContent: 'center',
    width: '100%',
  },
  title: {
    ...typographyStyles.normalTextBold,
    color: Colors.WHITE,
    marginHorizontal: 24,
    marginTop: 16,
    textAlign: 'center',
  },
});
