import { StyleSheet, Text, View } from 'react-native';
import { Popup } from '@/components/reusable/Popup';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { FORCE_UPDATE_FEATURE_TEST_IDS } from './forceUpdateVocabulary';
import { HandWithPhone } from './HandWithPhone';

export interface ForceUpdatePopupProps {
  isVisible: boolean;
  /** The worker can't put the update off. */
  isMandatory: boolean;
  onClose: () => void;
  onSubmit: () => void;
  popupTitle?: string;
  popupSubText?: string;
  popupCTA?: string;
  popupSkipCTA?: string;
}

export function ForceUpdatePopup({
  isVisible,
  isMandatory,
  onClose,
  onSubmit,
  popupTitle,
  popupSubText,
  popupCTA,
  popupSkipCTA,
}: ForceUpdatePopupProps) {
  return (
    <Popup
      disableBackDropClose={isMandatory}
      hideCloseCTA={isMandatory}
      isVisible={isVisible}
      onClose={onClose}
    >
      <View style={styles.content} testID={FORCE_UPDATE_FEATURE_TEST_IDS.FORCE_UPDATE_POPUP}>
        <HandWithPhone />
        <Text accessibilityRole="header" style={styles.title}>
          {popupTitle}
        </Text>
        <Text style={styles.text}>{popupSubText}</Text>
        <Button
          defaultColor={Colors.ORANGE_PRIMARY}
          onPress={onSubmit}
          style={styles.button}
          testId={FORCE_UPDATE_FEATURE_TEST_IDS.FORCE_UPDATE_POPUP_SUBMIT_BTN}
          title={popupCTA}
        />
        {!isMandatory && (
          <Button
            defaultColor={Colors.WHITE}
            onPress={onClose}
            style={styles.button}
            testId={FORCE_UPDATE_FEATURE_TEST_IDS.FORCE_UPDATE_POPUP_MAYBE_LATER_BTN}
            textStyle={styles.skip}
            title={popupSkipCTA}
          />
        )}
      </View>
    </Popup>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingBottom: 24, paddingHorizontal: 24, paddingTop: 32 },
  title: { ...typographyStyles.titleX, marginTop: 20, textAlign: 'center' },
  text: {
    ...typographyStyles.normalTextMedium,
    color: Colors.MID_GREY,
    lineHeight: 20,
    marginBottom: 20,
    marginTop: 8,
    textAlign: 'center',
  },
  button: { alignSelf: 'stretch', borderRadius: 12 },
  skip: { color: Colors.ORANGE_PRIMARY },
});
