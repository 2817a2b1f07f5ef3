import { StyleSheet, Text, View } from 'react-native';
import { ItemCardBackground } from '@/components/reusable/ItemCardBackground';
import { ButtonSize, ReusableButton } from '@/components/reusable/ReusableButton';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';
import { getSkuIDFormatted, getSkuImage, getSkuName, getSkuVariant } from '../inwardingRules';
import { INWARDING_TEST_IDS } from '../testIds';
import { INWARDING_TEXTS } from '../texts';
import type { ExcessDateGroup, InwardingTask } from '../types';
import { DispositionCard } from './DispositionCard';

const TEST_ID = INWARDING_TEST_IDS.INPUT_SCREEN;

interface ExcessScreenProps {
  remainingInwardableQty: number;
  showExcessPopup: readonly ExcessDateGroup[];
  showButtonLoading: boolean;
  ongoingTask: InwardingTask | null;
  onComplete: (skipExcess: boolean, skipLpnCheck: boolean) => void;
}

/** Tells which units to take out again before the task is reported. */
export const ExcessScreen = ({
  remainingInwardableQty,
  showExcessPopup,
  showButtonLoading,
  ongoingTask,
  onComplete,
}: ExcessScreenProps) => (
  <View style={styles.screen} testID={TEST_ID.EXCESS_SCREEN}>
    <ItemCardBackground
      hideClose
      itemImageUrl={getSkuImage(ongoingTask)}
      itemQty={remainingInwardableQty}
      itemTitle={getSkuName(ongoingTask)}
      itemVariant={getSkuVariant(ongoingTask)}
      shortDescription={getSkuIDFormatted(ongoingTask?.task_payload)}
    >
      <View style={styles.body}>
        <Text style={styles.hint}>{INWARDING_TEXTS.START_MOVING_UNITS_IN_THE_COLORED_AREAS}</Text>
        <DispositionCard items={showExcessPopup} />
      </View>
    </ItemCardBackground>
    <View style={styles.footer}>
      <ReusableButton
        buttonSize={ButtonSize.SMALL}
        disable={showButtonLoading}
        isLoading={showButtonLoading}
        onPress={() => onComplete(true, true)}
        testId={TEST_ID.OKAY_BUTTON}
        title={INWARDING_TEXTS.OKAY_GOT_IT}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.WHITE, flex: 1 },
  body: { gap: 20, paddingBottom: 24, paddingHorizontal: 24, paddingTop: 24 },
  hint: {
    ...bodyFont(undefined, COLOR_TOKENS.COMMS.WARNING, FontFamily.Gilroy.Bold),
    textAlign: 'center',
  },
  footer: { backgroundColor: Colors.WHITE, padding: 16 },
});
