import { StyleSheet, Text, View } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { InfoIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { RTV_TEST_IDS } from '../testIds';

const { YELLOW_2, YELLOW_3 } = COLOR_TOKENS.SECONDARY;

interface StaticLabelProps {
  texts: readonly string[];
  leftIcon?: boolean;
  showSerialNumber?: boolean;
}

/** A notice of one or more lines. */
export const StaticLabel = ({ texts, leftIcon = false, showSerialNumber = false }: StaticLabelProps) => (
  <View style={styles.box}>
    {leftIcon && <InfoIcon color={YELLOW_3} height={24} width={24} />}
    <View style={styles.lines} testID={RTV_TEST_IDS.STATIC_LABEL.LABEL}>
      {texts.map((text, index) => (
        <Text key={text} style={styles.text}>
          {showSerialNumber ? `${index + 1}. ${text}` : text}
        </Text>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    backgroundColor: YELLOW_2,
    borderColor: YELLOW_3,
    borderRadius: 12,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 12,
    padding: 12,
  },
  lines: { flex: 1, gap: 4 },
  text: { ...typographyStyles.normalTextMedium, color: YELLOW_3, lineHeight: 18 },
});
