import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/components/theme/colors';
import { ChevronIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { TEST_IDS } from '../testIds';

interface ManualScanButtonViewProps {
  onPress: (isOpen: true) => void;
  chevronIconSize?: number;
  chevronColor?: string;
  customTextStyle?: StyleProp<TextStyle>;
  customContainerStyle?: StyleProp<ViewStyle>;
}

/** The button that opens the sheet for typing a code. */
export const ManualScanButtonView = ({
  onPress,
  chevronIconSize = 11,
  chevronColor = Colors.Orange,
  customTextStyle,
  customContainerStyle,
}: ManualScanButtonViewProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={() => onPress(true)}
    style={[styles.row, customContainerStyle]}
    testID={TEST_IDS.MANUAL_SCAN_BUTTON_VIEW}
  >
    <Text style={[styles.text, customTextStyle]}>{PACKAGING_TEXTS.TEXTS.SCANNING_ISSUE}</Text>
    <ChevronIcon
      color={chevronColor}
      height={chevronIconSize}
      style={styles.chevron}
      width={chevronIconSize}
    />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', minHeight: 48 },
  text: { ...typographyStyles.smallTextBold, color: Colors.Orange },
  chevron: { marginLeft: 4, transform: [{ rotate: '180deg' }] },
});
