import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { AlertTopBar } from './AlertTopBar';
import { LogoutConfirmAlert } from './LogoutConfirmAlert';
import { FEATURE_FLEX_HANDLER_TEST_IDS } from './testIds';
import { FLEX_HANDLER_TEXTS } from './texts';
import { useFlexTopBarController } from './useFlexTopBarController';

const TEST_IDS = {
  container: FEATURE_FLEX_HANDLER_TEST_IDS.BACKGROUND_CONTAINER,
  help: FEATURE_FLEX_HANDLER_TEST_IDS.HELP_HANDLER_BTN,
  relief: FEATURE_FLEX_HANDLER_TEST_IDS.FLEX_HANDLER_LOW_GRADIENT,
};

const GraphIcon = () => (
  <Svg fill="none" height={12} viewBox="0 0 12 12" width={12}>
    <Path d="M1 10L4.5 6L7 8L11 2M7.5 2H11V5.5" stroke={Colors.WHITE} strokeWidth={1.6} />
  </Svg>
);

/** Reminds a manager of the orders that wait for handover. */
export function FlexHandlerTopBar() {
  const controller = useFlexTopBarController();
  return (
    <>
      <AlertTopBar
        helpTextStyle={styles.helpText}
        helpTitle={FLEX_HANDLER_TEXTS.HELP_HANDLER_BTN_TEXT}
        onHelp={controller.showLoginAsHandler ? () => controller.setShowConfirmAlert(true) : undefined}
        reliefText={FLEX_HANDLER_TEXTS.YAY_MFR_ORDERS_REDUCED}
        severity={controller.severity}
        testIds={TEST_IDS}
      >
        <View style={styles.figures}>
          <GraphIcon />
          <Text style={styles.text}>
            <Text
              style={styles.count}
            >{`${controller.mfrOrderCount ?? ''} ${FLEX_HANDLER_TEXTS.ORDERS}`}</Text>
            {` ${FLEX_HANDLER_TEXTS.PENDING_FOR_HANDOVER}`}
          </Text>
        </View>
      </AlertTopBar>
      <LogoutConfirmAlert
        isVisible={controller.showConfirmAlert}
        onDismiss={() => controller.setShowConfirmAlert(false)}
        onLogin={controller.handleLoginAsHandlerClick}
        texts={FLEX_HANDLER_TEXTS}
      />
    </>
  );
}

const styles = StyleSheet.create({
  figures: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: 6 },
  text: { color: Colors.WHITE, flexShrink: 1, fontFamily: Fonts.SemiBold, fontSize: 15 },
  count: { fontFamily: Fonts.Bold },
  helpText: { fontSize: 13 },
});
