import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { TEST_IDS } from '@/components/reusable/testIds';
import { getHeaderText, type TaskLocationSummary } from './headerText';
import { styles } from './LocationList.styles';

export interface HeaderTexts {
  firstText?: string;
  secondText?: string;
}

export interface CustomHeaderTextProps {
  summary?: TaskLocationSummary;
  /** Takes the place of the texts made from `summary`. */
  parentProvidedText?: HeaderTexts;
  hideLocationHeaderText?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** How far the work at a location is, or any other pair of short texts. */
export function CustomHeaderText({
  summary,
  parentProvidedText,
  hideLocationHeaderText = false,
  wrapperStyle,
}: CustomHeaderTextProps) {
  const [first = '', second = ''] = parentProvidedText
    ? [parentProvidedText.firstText, parentProvidedText.secondText]
    : getHeaderText(summary);
  if (hideLocationHeaderText || (!first && !second)) return null;
  return (
    <View style={wrapperStyle}>
      <View style={styles.progress} testID={TEST_IDS.LOCATION_LIST.CUSTOM_HEADER.SUB_TITLE}>
        <Text style={styles.progressText}>{first}</Text>
        {second !== '' && <View style={styles.progressDot} />}
        <Text style={styles.progressText}>{second}</Text>
      </View>
    </View>
  );
}

export default CustomHeaderText;
