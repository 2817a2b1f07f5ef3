import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { greyedOut, ReusableButton } from '@/components/reusable/ReusableButton/ReusableButton';
import { TEST_IDS } from '@/components/reusable/testIds';
import { Colors } from '@/components/theme/colors';
import { ErrorIllustration } from '@/components/theme/illustrations';
import { headerH4Font } from '@/components/theme/typography';

export interface ErrorViewProps {
  title?: string;
  buttonTitle?: string;
  onPress?: () => void;
  isDisabled?: boolean;
  hideButton?: boolean;
  customWrapperStyle?: StyleProp<ViewStyle>;
}

/** Fills a dark page that has nothing to show, with a way on if there is one. */
export const ErrorView = ({
  title,
  buttonTitle,
  onPress,
  isDisabled = false,
  hideButton = false,
  customWrapperStyle,
}: ErrorViewProps) => (
  <View style={[styles.view, customWrapperStyle]}>
    <ErrorIllustration />
    <Text accessibilityRole="alert" style={styles.title}>
      {title}
    </Text>
    {!hideButton && (
      <ReusableButton
        onPress={onPress}
        testId={TEST_IDS.FAILED_TO_LOAD_VIEW}
        title={buttonTitle}
        {...greyedOut(isDisabled)}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  view: { alignItems: 'center', backgroundColor: Colors.DarkBlue, padding: 16 },
  title: { ...headerH4Font(Colors.WHITE), marginVertical: 24, maxWidth: 264, textAlign: 'center' },
});
