import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from 'react-native';
import { BottomConfirmationPrompt } from '@/components/reusable/BottomConfirmationPrompt';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';
import { EMPTY_STRING } from '@/core/texts/texts';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import type { PackagingBag } from '@/orders/packaging/types';
import { areAllReusableBagAreIceBox } from '../bagScanRules';
import { SwapBagDrawing } from './drawings';
import { PackagingErrorPopup } from './PackagingErrorPopup';
import { ReusableBagNotAvailable } from './ReusableBagNotAvailable';

const { ARE_YOUR_SURE_TO_SKIP_REUSABLE, CONFIRM_PACKAGING, CONFIRM_SMALL, NO, YES } = PACKAGING_TEXTS.TEXTS;

export interface FooterContainerProps {
  // The confirm button
  disable?: boolean;
  hideCTA?: boolean;
  isGiftBagOrder: () => boolean;
  goBackToOrderScreen: () => void;
  /** A press on the button while it is disabled. */
  disableConfirmButtonClick: () => void;
  /** Adds a spinner. */
  isConfirming?: boolean;
  defaultBtnColor?: string;
  disabledBtnColor?: string;
  customButtonStyle?: StyleProp<ViewStyle>;
  customTextStyle?: StyleProp<TextStyle>;

  // The way out when no reusable bag is at hand
  showSkipUi?: boolean;
  isCompostableIceBoxFlow?: boolean;
  packagingRecommendations?: readonly PackagingBag[] | null;
  toggleConfirmPromp?: () => void;
  showReusableSkipPopup?: boolean;
  skipReusablePackaging?: () => void;

  // The error popup
  wrongScan: boolean;
  toggleAlertWindow: () => void;
  wrongAlertTitle?: string;
  wrongAlertDescription?: string;
  customCTAText?: string;
  showReusable?: boolean;
  manualEnterEnabled?: boolean;
}

/**
 * What stands below the bags, and the popups that open over them. Put it directly into the screen, so that
 * the popups can cover the whole screen.
 */
export function FooterContainer({
  disable = false,
  hideCTA = false,
  isGiftBagOrder,
  goBackToOrderScreen,
  disableConfirmButtonClick,
  isConfirming = false,
  defaultBtnColor = Colors.Orange,
  disabledBtnColor = Colors.GRAY_76,
  customButtonStyle,
  customTextStyle,
  showSkipUi = false,
  isCompostableIceBoxFlow = false,
  packagingRecommendations,
  toggleConfirmPromp = () => {},
  showReusableSkipPopup = false,
  skipReusablePackaging,
  wrongScan,
  toggleAlertWindow,
  wrongAlertTitle,
  wrongAlertDescription,
  customCTAText = EMPTY_STRING,
  showReusable = false,
  manualEnterEnabled = false,
}: FooterContainerProps) {
  return (
    <>
      {showSkipUi && (
        <ReusableBagNotAvailable
          onPress={toggleConfirmPromp}
          showIceBoxText={isCompostableIceBoxFlow || areAllReusableBagAreIceBox(packagingRecommendations)}
        />
      )}
      {!manualEnterEnabled && !hideCTA && (
        <View>
          <Button
            defaultColor={defaultBtnColor}
            disabled={disable}
            disabledColor={disabledBtnColor}
            isLoading={isConfirming}
            onPress={goBackToOrderScreen}
            style={[styles.button, customButtonStyle]}
            textStyle={[styles.caption, customTextStyle]}
            title={isGiftBagOrder() ? CONFIRM_SMALL : CONFIRM_PACKAGING}
          />
          {disable && (
            // A disabled button keeps presses to itself in the browser, so they are taken above it.
            <TouchableWithoutFeedback
              accessible={false}
              focusable={false}
              onPress={disableConfirmButtonClick}
            >
              <View style={StyleSheet.absoluteFill} />
            </TouchableWithoutFeedback>
          )}
        </View>
      )}
      <PackagingErrorPopup
        alertTitle={wrongAlertTitle}
        customCTAText={customCTAText}
        errorMessage={wrongAlertDescription}
        manualEnterEnabled={manualEnterEnabled}
        onClose={toggleAlertWindow}
        show={wrongScan}
        showReusable={showReusable}
      />
      {showReusableSkipPopup && (
        <BottomConfirmationPrompt
          goBackButtonTitle={NO}
          onClose={toggleConfirmPromp}
          onConfirm={skipReusablePackaging}
          submitButtonTitle={YES}
        >
          <SwapBagDrawing />
          <Text style={styles.question}>{ARE_YOUR_SURE_TO_SKIP_REUSABLE}</Text>
        </BottomConfirmationPrompt>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  button: { borderRadius: 0, height: 58 },
  caption: { fontSize: Fonts.Size.Large },
  question: {
    ...typographyStyles.XLTextBold,
    color: Colors.DarkBlue,
    lineHeight: 26,
    marginTop: 20,
    textAlign: 'center',
  },
});
