import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { BrokenLine } from '@/components/reusable/widgets/BrokenLine';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { ORDER_SUMMARY_TEST_IDS } from '../../testIds';
import { ORDER_SUMMARY_TEXTS } from '../../texts';
import { EditIcon } from './drawings';

/** The way back to scanning bags. */
export const EditPackaging = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={onPress}
    style={styles.link}
    testID={ORDER_SUMMARY_TEST_IDS.EDIT_PACKAGING}
  >
    <EditIcon color={Colors.GREEN_10} height={18} width={18} />
    <View>
      <Text style={styles.text}>{ORDER_SUMMARY_TEXTS.ADD_EDIT_BAGGAGE}</Text>
      <BrokenLine color={Colors.GREEN_10} style={styles.underline} />
    </View>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  link: { alignItems: 'center', alignSelf: 'flex-start', flexDirection: 'row', gap: 8, minHeight: 48 },
  text: { ...typographyStyles.normalTextBold, color: Colors.GREEN_10, paddingBottom: 3 },
  underline: { bottom: 0, left: 0, position: 'absolute' },
});
