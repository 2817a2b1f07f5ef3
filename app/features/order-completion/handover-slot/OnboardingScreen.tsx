import { StyleSheet, Text, View } from 'react-native';
import { Carousel } from '@/components/reusable/Carousel';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { ResourceURL } from '@/core/texts/resources';
import { HANDOVER_SLOT_TEST_IDS } from '../testIds';
import { HANDOVER_SLOT_TEXTS } from '../texts';
import { useOnboardingScreenController } from './useOnboardingScreenController';

const slide = (imageUrl: string, word: string, text: string) => ({
  imageUrl,
  textElm: () => (
    <Text style={styles.text}>
      <Text style={styles.word} testID={HANDOVER_SLOT_TEST_IDS.ONBOARDING_TEXT_COMPONENT}>{`${word}: `}</Text>
      {text}
    </Text>
  ),
});

const SLIDES = [
  slide(
    ResourceURL.HANDOVER_SLOT_ONBOARDING_STEP_1_IMAGE,
    HANDOVER_SLOT_TEXTS.SCAN,
    HANDOVER_SLOT_TEXTS.STEP_1_TEXT,
  ),
  slide(
    ResourceURL.HANDOVER_SLOT_ONBOARDING_STEP_2_IMAGE,
    HANDOVER_SLOT_TEXTS.PLACE,
    HANDOVER_SLOT_TEXTS.STEP_2_TEXT,
  ),
  slide(
    ResourceURL.HANDOVER_SLOT_ONBOARDING_STEP_3_IMAGE,
    HANDOVER_SLOT_TEXTS.MARK,
    HANDOVER_SLOT_TEXTS.STEP_3_TEXT,
  ),
];

/** Explains pigeon holes to pickers who are new to them. */
export function OnboardingScreen() {
  const { onSubmit, onBack } = useOnboardingScreenController();
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={onBack}
        title={HANDOVER_SLOT_TEXTS.PLACE_ITEMS}
      />
      <View style={styles.content}>
        <Text style={styles.title}>{HANDOVER_SLOT_TEXTS.HOW_TO_PLACE_ITEMS}</Text>
        <Carousel slideImages={SLIDES} />
      </View>
      <Button
        defaultColor={Colors.Orange}
        onPress={onSubmit}
        style={styles.button}
        testId={HANDOVER_SLOT_TEST_IDS.ONBOARDING_SUBMIT_BTN}
        title={HANDOVER_SLOT_TEXTS.SCAN_THE_PIGEON_HOLE}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.WHITE, flex: 1 },
  content: { flex: 1, justifyContent: 'center' },
  title: { ...typographyStyles.titleXBlack, marginVertical: 16, textAlign: 'center' },
  text: { ...typographyStyles.lightGreyTextNormal, minHeight: 66, textAlign: 'center' },
  word: { ...typographyStyles.XLTextBold, color: Colors['BLACK-100'] },
  button: { borderRadius: 0 },
});
