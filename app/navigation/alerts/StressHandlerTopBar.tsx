import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, Text } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { format } from '@/core/utils/stringUtils';
import { AlertTopBar } from './AlertTopBar';
import { LogoutConfirmAlert } from './LogoutConfirmAlert';
import { changeTopBarBgColor } from './stressRules';
import { POD_STRESS_HANDLER_TEST_IDS } from './testIds';
import { POD_STRESS_HANDLER_TEXTS } from './texts';
import { usePodStressTopBarController } from './usePodStressTopBarController';

const TEST_IDS = {
  container: POD_STRESS_HANDLER_TEST_IDS.BACKGROUND_CONTAINER,
  help: POD_STRESS_HANDLER_TEST_IDS.HELP_PICKER_BTN,
  relief: POD_STRESS_HANDLER_TEST_IDS.STRESS_PICKER_LOW_GRADIENT,
};

const PULSE_COLOR = '#8C1313';
const HALF_PULSE_MS = 1000;
/** Keeps a figure beside its word where the line wraps. */
const NO_BREAK = '\u00a0';

/** A colour that goes to dark red and back, for as long as it is needed. */
function usePulse(color: string, isPulsing: boolean) {
  const value = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    if (!isPulsing) return;
    const fadeTo = (toValue: number) =>
      Animated.timing(value, { toValue, duration: HALF_PULSE_MS, useNativeDriver: false });
    const pulse = Animated.loop(Animated.sequence([fadeTo(1), fadeTo(0)]));
    pulse.start();
    return () => pulse.stop();
  }, [isPulsing, value]);
  if (!isPulsing) return undefined;
  return value.interpolate({ inputRange: [0, 1], outputRange: [color, PULSE_COLOR] });
}

/** Reminds a manager that active pickers are too few. Its colour pulses while the store takes no orders. */
export function StressHandlerTopBar() {
  const controller = usePodStressTopBarController();
  const { severity, storeServiceable, stress, activePickers } = controller;
  const pulse = usePulse(changeTopBarBgColor(severity), !storeServiceable);
  const { SERVICEABLE_TEXT, UNSERVICEABLE_TEXT, LOW_STRESS_VIEW_TEXT } = POD_STRESS_HANDLER_TEXTS;
  return (
    <>
      <AlertTopBar
        backgroundColor={pulse}
        helpTitle={POD_STRESS_HANDLER_TEXTS.LOGIN_AS_PICKER_BTN_TEXT}
        onHelp={controller.showLoginAsPicker ? () => controller.setShowConfirmAlert(true) : undefined}
        reliefText={POD_STRESS_HANDLER_TEXTS.YAY_POD_STRESS_REDUCED}
        reliefTextStyle={styles.relief}
        severity={severity}
        testIds={TEST_IDS}
      >
        <Text style={styles.text}>
          {storeServiceable ? SERVICEABLE_TEXT : UNSERVICEABLE_TEXT}
          {format(LOW_STRESS_VIEW_TEXT, stress, activePickers).replace(/ (?=\d)/g, NO_BREAK)}
        </Text>
      </AlertTopBar>
      <LogoutConfirmAlert
        isVisible={controller.showConfirmAlert}
        onDismiss={() => controller.setShowConfirmAlert(false)}
        onLogin={controller.handleLoginAsPickerClick}
        texts={POD_STRESS_HANDLER_TEXTS}
      />
    </>
  );
}

const styles = StyleSheet.create({
  text: { color: Colors.WHITE, flexShrink: 1, fontFamily: Fonts.Bold, fontSize: 13 },
  relief: { fontFamily: Fonts.SemiBold },
});
