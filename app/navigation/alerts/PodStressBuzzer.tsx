import { Text, View } from 'react-native';
import { Popup } from '@/components/reusable/Popup/Popup';
import { getCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { format } from '@/core/utils/stringUtils';
import { Image } from '@/platform/Image';
import { BuzzerActions } from './BuzzerActions';
import { styles } from './buzzer.styles';
import { LogoutConfirmAlert } from './LogoutConfirmAlert';
import { BUZZER_MODAL } from './stressTypes';
import { POD_STRESS_HANDLER_TEST_IDS } from './testIds';
import { POD_STRESS_HANDLER_TEXTS } from './texts';
import { useStressBuzzerController } from './useStressBuzzerController';

/** Tells a manager that the store has too few active pickers. */
export function PodStressBuzzer() {
  const controller = useStressBuzzerController();
  return (
    <View style={styles.darkPage}>
      <Popup
        disableBackDropClose
        extraStyles={styles.popup}
        height={BUZZER_MODAL.height}
        hideCloseCTA
        isVisible={controller.isInFront}
        onBackPress={controller.handleAssignPickerClick}
        width={BUZZER_MODAL.width}
      >
        <Image
          contentFit="contain"
          source={getCdnImageURL(ResourceURL.BUZZER_ICON)}
          style={styles.podStressIcon}
        />
        <Text accessibilityRole="header" style={styles.figure}>
          {format(POD_STRESS_HANDLER_TEXTS.HIGH_POD_STRESS, controller.stress)}
        </Text>
        <Text style={styles.figure}>
          {format(POD_STRESS_HANDLER_TEXTS.ACTIVE_PICKER_COUNT, controller.activePickers)}
        </Text>
        <Text style={styles.advice}>{POD_STRESS_HANDLER_TEXTS.GUIDE_NUDGE_TEXT}</Text>
        <BuzzerActions
          assignTestId={POD_STRESS_HANDLER_TEST_IDS.ASSIGN_PICKER}
          assignTitle={POD_STRESS_HANDLER_TEXTS.ASSIGN_PICKER}
          loginTestId={POD_STRESS_HANDLER_TEST_IDS.LOGIN_AS_PICKER_BTN}
          loginTitle={POD_STRESS_HANDLER_TEXTS.LOGIN_AS_PICKER}
          onAssign={controller.handleAssignPickerClick}
          onLogin={controller.showLoginAsPicker ? () => controller.setConfirmAlert(true) : undefined}
        />
      </Popup>
      <LogoutConfirmAlert
        isVisible={controller.isInFront && controller.showConfirmAlert}
        onDismiss={() => controller.setConfirmAlert(false)}
        onLogin={controller.handleLoginAsPickerClick}
        texts={POD_STRESS_HANDLER_TEXTS}
      />
    </View>
  );
}
