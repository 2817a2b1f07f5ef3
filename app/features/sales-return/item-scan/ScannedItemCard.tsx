import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { format } from '@/core/utils/stringUtils';

const QUANTITY_UI_TEXT = '{0} Qty';

interface ScannedItemCardProps {
  CustomizedCard: ReactNode;
  quantity: number;
  quantityScannedTxt?: string;
}

/** An item, and below it how many units of it were scanned. */
export const ScannedItemCard = ({
  CustomizedCard,
  quantity,
  quantityScannedTxt = '',
}: ScannedItemCardProps) => (
  <>
    {CustomizedCard}
    <View style={styles.block}>
      <Text style={styles.label}>{quantityScannedTxt}</Text>
      <Text accessibilityLiveRegion="polite" style={styles.quantity}>
        {format(QUANTITY_UI_TEXT, quantity)}
      </Text>
    </View>
  </>
);

const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    backgroundColor: COLOR_TOKENS.PRIMARY.GREEN_1,
    borderRadius: 16,
    marginTop: 16,
    paddingVertical: 14,
  },
  label: { ...typographyStyles.normalTextMedium, color: Colors.WHITE },
  quantity: { ...typographyStyles.size32ExtraBold, color: Colors.WHITE, marginTop: 2 },
});
