import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { ChevronIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { TEST_IDS } from '../testIds';
import { BagMissingIcon } from './icons';

const { ICE_BOX_BAG_NOT_AVAILABLE, PLEASE_PICK_COMPOSTABLE_BAG, REUSABLE_OR_ICE_BAG_NOT_AVAILABLE } =
  PACKAGING_TEXTS.TEXTS;

interface ReusableBagNotAvailableProps {
  onPress: () => void;
  showIceBoxText: boolean;
}

export const ReusableBagNotAvailable = ({ onPress, showIceBoxText }: ReusableBagNotAvailableProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={onPress}
    style={styles.row}
    testID={TEST_IDS.REUSABLE_BAG_NOT_AVAILABLE}
  >
    <BagMissingIcon color={Colors.WHITE} height={28} width={28} />
    <View style={styles.texts}>
      <Text style={styles.question}>
        {showIceBoxText ? ICE_BOX_BAG_NOT_AVAILABLE : REUSABLE_OR_ICE_BAG_NOT_AVAILABLE}
      </Text>
      <Text style={styles.advice}>{PLEASE_PICK_COMPOSTABLE_BAG}</Text>
    </View>
    <ChevronIcon color={Colors.WHITE} height={20} style={styles.chevron} width={20} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderColor: Colors.BORDER_GREY_MID,
    borderRadius: 8,
    borderWidth: 1,
    flexDirection: 'row',
    margin: 12,
    padding: 12,
  },
  texts: { flex: 1, marginHorizontal: 12 },
  question: { ...typographyStyles.normalTextBold, color: Colors.WHITE },
  advice: { ...typographyStyles.smallTextMedium, color: Colors.BRAND_SUCCESS, marginTop: 4 },
  chevron: { transform: [{ rotate: '180deg' }] },
});
