import { memo } from 'react';
import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { bodyFont } from '@/components/theme/typography';
import { Defaults, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { resetNavigation } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useRequest } from '@/core/requests/useRequest';
import { userLogout } from '@/core/session/sessionService';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { TEXTS } from '@/core/texts/texts';
import { OrderDataState, type PickerOrderJob, type PickerStoreStatus } from '@/orders/types';
import { PICKING_NR_EVENT_NAMES, PickingObjectNames } from '../analytics';
import { getAttachedTitle, getHeaderSubtitle, getOrderHeaderTitle } from '../pickingItemRules';
import type { BarcodeIssueConfig } from '../scanStateSlice';
import { ORDER_PICKING_TEXTS } from '../texts';

interface PickingScreenHeaderProps {
  barcodeIssue: Pick<BarcodeIssueConfig, 'isBarcodeIssueMode'>;
  onCancelOrder: () => void;
  storeStatus: PickerStoreStatus | null;
  isPickerRole: boolean;
  currentOrderJob?: PickerOrderJob;
  handleBarcodeIssueBack: () => void;
}

/** States in which an order can't be cancelled from here any more. */
const LATER_STATES: readonly OrderDataState[] = [
  OrderDataState.PICKING,
  OrderDataState.DELIVERY_READY,
  OrderDataState.UPCOMING,
];

/** Category that marks a store allowed to sell alcohol. */
const ALCOHOL_IDENTIFIER = 23;
const isStoreAlcohol = (status?: { categories?: { id: number }[] | null } | null) =>
  status?.categories?.some(({ id }) => id === ALCOHOL_IDENTIFIER) ?? false;

// Counted with the logouts of the side menu.
const { logClick } = createScreenEvents(ScreenNamesForInstrumentation.SIDEBAR_MENU_NATIVE, Defaults.CONTEXT);

const RedAction = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.action}>
    <Text style={styles.actionText}>{text}</Text>
  </TouchableOpacity>
);

function LogoutAction() {
  const dispatch = useDispatchWrapper();
  const { run } = useRequest(() => {
    logClick(PickingObjectNames.HEADER_LOGOUT_CTA, { success: true });
    recordNREvent({ eventName: PICKING_NR_EVENT_NAMES.LOGOUT_FROM_HEADER });
    return dispatch(userLogout(() => resetNavigation(ScreenNames.LOGIN_PART_ONE)));
  });
  return <RedAction onPress={run} text={TEXTS.LOGOUT} />;
}

/**
 * Names the order. If the store's settings allow, there is also a button: to log out or, in a store that may
 * sell alcohol, to cancel the order.
 */
export const PickingScreenHeader = memo(function PickingScreenHeader({
  barcodeIssue,
  onCancelOrder,
  storeStatus,
  isPickerRole,
  currentOrderJob,
  handleBarcodeIssueBack,
}: PickingScreenHeaderProps) {
  const close = useClose();
  const isAlcoholStore = isStoreAlcohol(storeStatus);
  if (barcodeIssue.isBarcodeIssueMode && !isAlcoholStore) {
    return (
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={handleBarcodeIssueBack}
        title={ORDER_PICKING_TEXTS.REPORT_BARCODE_ISSUE}
      />
    );
  }
  const { orderJobId, orderJobCreateTime, state } = currentOrderJob ?? {};
  const { autoAcknowledgementEnabled, autoAssignmentEnabled, cancellationEnabled } =
    storeStatus?.storeConfig ?? {};
  const canCancel = cancellationEnabled && autoAssignmentEnabled && state && !LATER_STATES.includes(state);
  const canLogOut = autoAcknowledgementEnabled && autoAssignmentEnabled && isPickerRole;
  const action = isAlcoholStore
    ? canCancel && <RedAction onPress={onCancelOrder} text={ORDER_PICKING_TEXTS.CANCEL_ORDER} />
    : canLogOut && <LogoutAction />;
  return (
    <HeaderBarCustom2
      action1Type={ActionType.BACK}
      action2CustomUI={action}
      action2Type={action ? ActionType.CHILDREN : ActionType.NONE}
      attachedTitleText={getAttachedTitle(orderJobId)}
      attachedTitleTextStyle={[styles.attachedTitle, isAlcoholStore && styles.smallAttachedTitle]}
      onAction1={close}
      subTitle={getHeaderSubtitle(orderJobCreateTime)}
      title={getOrderHeaderTitle(orderJobId)}
      titleStyle={isAlcoholStore && styles.smallTitle}
    />
  );
});

const styles = StyleSheet.create({
  attachedTitle: { color: COLOR_TOKENS.PRIMARY.ORANGE_1, fontSize: 22 },
  smallAttachedTitle: { fontSize: 19 },
  smallTitle: { fontSize: 16 },
  action: { justifyContent: 'center', minHeight: 48 },
  actionText: bodyFont(14, COLOR_TOKENS.COMMS.NEGATIVE),
});
