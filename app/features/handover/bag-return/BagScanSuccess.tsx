import { StyleSheet, Text, View } from 'react-native';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { DoneIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { useScreenTimeout } from '@/core/navigation/screenFocus';
import { TEXTS } from '@/core/texts/texts';
import { DeliveryKitDrawing } from '../components/drawings';
import { BAG_SUCCESS_RETURN_IMPRESSION_VAL } from '../constants';

const { BACK_TO_HOME, BAG_SCANNED } = TEXTS.HANDOVER_FLOW;

/** Shows for a moment that a bag is back. */
export function BagScanSuccess({ onBack }: { onBack: () => void }) {
  useScreenTimeout(onBack, BAG_SUCCESS_RETURN_IMPRESSION_VAL);
  return (
    <View style={styles.page}>
      <View style={styles.content}>
        <View>
          <DeliveryKitDrawing />
          <View style={styles.mark}>
            <DoneIcon height={32} width={32} />
          </View>
        </View>
        <Text accessibilityLiveRegion="assertive" style={styles.title}>
          {BAG_SCANNED}
        </Text>
      </View>
      <Button
        defaultColor="transparent"
        isLoading
        loaderColor={Colors.Orange}
        onPress={onBack}
        textStyle={styles.back}
        title={BACK_TO_HOME}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: Colors.WHITE, paddingBottom: 16 },
  content: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  mark: { position: 'absolute', right: 0, top: 0 },
  title: { ...typographyStyles.titleX, lineHeight: 28, marginTop: 10 },
  back: { color: Colors.Orange },
});
