import { Text } from 'react-native';
import { BottomConfirmationPrompt } from '@/components/reusable/BottomConfirmationPrompt';
import { PICKING_TEXTS } from '@/orders/texts';
import { PickingHomeScreenImpressionType } from './impressionTypes';
import { LoginHoursCompleteImpression } from './LoginHoursCompleteImpression';
import { OrderProgramUnlockedImpression } from './OrderProgramUnlockedImpression';
import { styles } from './PickingHomeScreen.styles';
import type { usePickingHomeScreenViewController } from './usePickingHomeScreenViewController';

type Props = Pick<
  ReturnType<typeof usePickingHomeScreenViewController>,
  | 'showImpression'
  | 'userInfo'
  | 'pickerIncentives'
  | 'closeImpression'
  | 'closeOrderProgramUnlockedImpression'
  | 'closeStoreSwitchPopup'
  | 'onConfirmStoreSwitchPopup'
>;

/** What lies over the home. */
export function HomeImpression({ showImpression, userInfo, pickerIncentives, ...actions }: Props) {
  switch (showImpression) {
    case PickingHomeScreenImpressionType.LOGIN_HOURS_COMPLETE:
      return <LoginHoursCompleteImpression onClose={actions.closeImpression} />;
    case PickingHomeScreenImpressionType.ORDER_PROGRAM_UNLOCKED:
      return (
        <OrderProgramUnlockedImpression
          name={userInfo?.name ?? ''}
          onClose={actions.closeOrderProgramUnlockedImpression}
          value={pickerIncentives?.orderProgramValueRs ?? ''}
        />
      );
    case PickingHomeScreenImpressionType.STORE_TOGGLE_HALF_CARD:
      return (
        <BottomConfirmationPrompt
          containerStyles={styles.closeStore}
          goBackButtonTitle={PICKING_TEXTS.KEEP_OPEN}
          onClose={actions.closeStoreSwitchPopup}
          onConfirm={actions.onConfirmStoreSwitchPopup}
          submitButtonTitle={PICKING_TEXTS.CLOSE_STORE}
        >
          <Text style={styles.question}>{PICKING_TEXTS.CLOSE_STORE_VERBIAGE}</Text>
        </BottomConfirmationPrompt>
      );
    default:
      return null;
  }
}
