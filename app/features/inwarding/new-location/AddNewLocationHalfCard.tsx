import { StyleSheet, Text, View } from 'react-native';
import { BottomSheet } from '@/components/reusable/BottomSheet';
import { ConfirmFooter } from '@/components/reusable/ConfirmFooter';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { bodyFont, headerH2Font } from '@/components/theme/typography';
import { INWARDING_TEST_IDS } from '../testIds';
import { INWARDING_TEXTS } from '../texts';

interface AddNewLocationHalfCardProps {
  show: boolean;
  locationId: string;
  onClose: () => void;
  onSubmit: () => void;
}

const HEIGHT = 300;
const TEST_ID = INWARDING_TEST_IDS.ADD_NEW_LOCATION_HALF_CARD;

export const AddNewLocationHalfCard = ({
  show,
  locationId,
  onClose,
  onSubmit,
}: AddNewLocationHalfCardProps) => (
  <BottomSheet hideDagger maxHeight={HEIGHT} onClose={onClose} onExpand={show}>
    <View style={styles.content} testID={TEST_ID.MAIN}>
      <Text style={styles.caption}>{INWARDING_TEXTS.NEW_LOCATION_SCANNED}</Text>
      <Text accessibilityRole="header" style={styles.location}>
        {locationId}
      </Text>
      <ConfirmFooter
        back={{ onPress: onClose, testId: TEST_ID.GO_BACK, title: INWARDING_TEXTS.GO_BACK }}
        confirm={{ onPress: onSubmit, testId: TEST_ID.CONFIRM, title: INWARDING_TEXTS.CONFIRM }}
      />
    </View>
  </BottomSheet>
);

const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 24 },
  caption: { ...bodyFont(undefined, COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS), textAlign: 'center' },
  location: {
    ...headerH2Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS, FontFamily.Gilroy.Heavy, 32),
    letterSpacing: 2,
    lineHeight: 40,
    marginBottom: 28,
    marginTop: 8,
    textAlign: 'center',
  },
});
