import { Text, View } from 'react-native';
import { getCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { Image } from '@/platform/Image';
import { BuzzerActions } from './BuzzerActions';
import { styles } from './buzzer.styles';
import { LogoutConfirmAlert } from './LogoutConfirmAlert';
import { FEATURE_FLEX_HANDLER_TEST_IDS } from './testIds';
import { FLEX_HANDLER_TEXTS } from './texts';
import { useFlexBuzzerController } from './useFlexBuzzerController';

/** Tells a manager that orders pile up waiting for handover. */
export function FlexHandlerBuzzer() {
  const controller = useFlexBuzzerController();
  return (
    <View style={styles.whitePage}>
      <Image
        contentFit="contain"
        source={getCdnImageURL(ResourceURL.BUZZER_ICON)}
        style={styles.flexHandlerIcon}
      />
      <Text accessibilityRole="header" style={styles.figure}>
        {`${controller.mfrOrderCount ?? ''} ${FLEX_HANDLER_TEXTS.MFR_ORDER_PENDING}`}
      </Text>
      <Text style={styles.advice}>{FLEX_HANDLER_TEXTS.HELP_HANDLER}</Text>
      <BuzzerActions
        assignTestId={FEATURE_FLEX_HANDLER_TEST_IDS.ASSIGN_HANDLER}
        assignTitle={FLEX_HANDLER_TEXTS.ASSIGN_HANDLER}
        loginTestId={FEATURE_FLEX_HANDLER_TEST_IDS.LOGIN_AS_HANDLER_BTN}
        loginTitle={FLEX_HANDLER_TEXTS.LOGIN_AS_HANDLER}
        onAssign={controller.handleAssignHandlerClick}
        onLogin={controller.showLoginAsHandler ? () => controller.setConfirmAlert(true) : undefined}
      />
      <LogoutConfirmAlert
        isVisible={controller.showConfirmAlert}
        onDismiss={() => controller.setConfirmAlert(false)}
        onLogin={controller.handleLoginAsHandlerClick}
        texts={FLEX_HANDLER_TEXTS}
      />
    </View>
  );
}
