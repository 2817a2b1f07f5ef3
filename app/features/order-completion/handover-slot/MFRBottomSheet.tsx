import { StyleSheet, Text, View } from 'react-native';
import { BottomSheet } from '@/components/reusable/BottomSheet';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { HANDOVER_SLOT_TEST_IDS } from '../testIds';
import { HANDOVER_SLOT_TEXTS } from '../texts';
import { RoundShapeText } from './RoundShapeText';

const MAX_HEIGHT = 200;

interface MFRBottomSheetProps {
  show: boolean;
  pigeonHoleNumber: string;
  loading: boolean;
  btnText: string;
  onSubmit: () => void;
  onClose: () => void;
}

/** Asks the worker to mark an order ready that lies in its pigeon hole. */
export const MFRBottomSheet = ({
  show,
  pigeonHoleNumber,
  loading,
  btnText,
  onSubmit,
  onClose,
}: MFRBottomSheetProps) => (
  <BottomSheet
    hideDagger
    maxHeight={MAX_HEIGHT}
    onClose={onClose}
    onExpand={show}
    testId={HANDOVER_SLOT_TEST_IDS.MFR_BOTTOM_SHEET_BODY}
  >
    <View style={styles.place}>
      <Text style={styles.text}>
        {`${HANDOVER_SLOT_TEXTS.ITEM_PLACED_IN_PIGEON_HOLE} ${pigeonHoleNumber || ' '}`}
      </Text>
      <RoundShapeText color={Colors.LIGHT_YELLOW} text={pigeonHoleNumber || ' '} />
    </View>
    <Button
      defaultColor={Colors.Orange}
      disabled={loading}
      isLoading={loading}
      onPress={onSubmit}
      style={styles.button}
      testId={HANDOVER_SLOT_TEST_IDS.MFR_BOTTOM_SHEET_SUBMIT_BTN}
      title={btnText}
    />
  </BottomSheet>
);

const styles = StyleSheet.create({
  place: { alignItems: 'center', flexDirection: 'row', gap: 16, padding: 20 },
  text: { ...typographyStyles.titleXBlack, flex: 1, lineHeight: 26 },
  button: { borderRadius: 0 },
});
