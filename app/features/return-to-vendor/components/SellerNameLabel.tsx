import { StyleSheet, Text, View } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { LineIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { RTV_TEST_IDS } from '../testIds';
import { RTV_TEXTS } from '../texts';

const YELLOW = COLOR_TOKENS.SECONDARY.YELLOW_1;
const SCAN_FRAME = 'M4 8V4h4M16 4h4v4M20 16v4h-4M8 20H4v-4M4 12h16';
const TEST_ID = RTV_TEST_IDS.SELLER_NAME_LABEL;

interface SellerNameLabelProps {
  sellerName?: string;
  showQRScannerLabel?: boolean;
}

/** To whom the stock goes back, and that the scanner is the way to begin. */
export const SellerNameLabel = ({ sellerName, showQRScannerLabel = false }: SellerNameLabelProps) => (
  <>
    {Boolean(sellerName) && (
      <View style={styles.seller} testID={TEST_ID.SELLER_NAME}>
        <Text style={styles.caption}>{RTV_TEXTS.JOB_DETAILS_SCREEN.SELLER_NAME_LABEL}</Text>
        <Text numberOfLines={1} style={styles.name}>
          {sellerName}
        </Text>
      </View>
    )}
    {showQRScannerLabel && (
      <View style={styles.hint} testID={TEST_ID.SHOW_QR_SCANNER_LABEL}>
        <LineIcon color={YELLOW} height={20} path={SCAN_FRAME} width={20} />
        <Text style={styles.hintText}>{RTV_TEXTS.SCAN_GUIDLINE_LABEL}</Text>
      </View>
    )}
  </>
);

const styles = StyleSheet.create({
  seller: { backgroundColor: Colors.WHITE, borderRadius: 12, gap: 4, padding: 12 },
  caption: {
    color: COLOR_TOKENS.TEXTS.LOW_EMPHASIS,
    fontFamily: Fonts.Medium,
    fontSize: Fonts.Size.Small,
  },
  name: { ...typographyStyles.titleLarge, color: COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS },
  hint: { alignItems: 'center', flexDirection: 'row', gap: 8, justifyContent: 'center', paddingVertical: 16 },
  hintText: { ...typographyStyles.normalTextBold, color: YELLOW },
});
