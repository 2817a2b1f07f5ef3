import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { HeaderTexts } from '@/components/reusable/LocationList/CustomHeaderText';
import type { TaskLocationSummary } from '@/components/reusable/LocationList/headerText';
import { getHeaderText } from '@/components/reusable/LocationList/headerText';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { EMPTY_STRING } from '@/core/texts/texts';
import { RTV_TEST_IDS } from '../testIds';

interface CustomHeaderTextProps {
  summary?: TaskLocationSummary;
  /** Takes the place of the texts made from `summary`. */
  parentProvidedText?: HeaderTexts;
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** Two short texts below a title. */
export function CustomHeaderText({ summary, parentProvidedText, wrapperStyle }: CustomHeaderTextProps) {
  const [first = EMPTY_STRING, second = EMPTY_STRING] = parentProvidedText
    ? [parentProvidedText.firstText, parentProvidedText.secondText]
    : getHeaderText(summary);
  if (!first && !second) return null;
  return (
    <View style={wrapperStyle}>
      <View style={styles.row} testID={RTV_TEST_IDS.CUSTOM_HEADER.SUB_TITLE}>
        <Text style={styles.text}>{first}</Text>
        <View style={styles.dot} />
        <Text style={styles.text}>{second}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  text: { color: Colors.WHITE, fontFamily: Fonts.Regular, fontSize: Fonts.Size.Small },
  dot: { backgroundColor: Colors.WHITE, borderRadius: 2, height: 4, width: 4 },
});
