import { useEffect, useMemo, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { OrderHistoryObjectNames } from '../analytics';
import { OrderHistoryDetailsAdapter } from '../OrderHistoryDetailsAdapter';
import { billInvoiceHandler } from '../orderHistoryService';

const screen = ScreenNamesForInstrumentation.ORDER_HISTORY_DETAILS;

/** The order with this id in the list. If the list has lost it, its last record stays. */
function useSelectedOrder(orderJobId: string) {
  const listed = useSelectorWrapper(({ Picking }) =>
    Picking.orderHistory.history.find((order) => order.orderJobId === orderJobId),
  );
  const [selected, setSelected] = useState(listed);
  if (listed && listed !== selected) setSelected(listed);
  return listed ?? selected;
}

export function useOrderHistoryDetailsController() {
  const dispatch = useDispatchWrapper();
  const goBack = useClose();
  const { id } = useRouteWrapper<typeof ScreenNames.ORDER_HISTORY_ITEM_SCREEN>().params;
  const role = useSelectorWrapper(({ Auth }) => Auth.userRole);
  const { logImpression } = createScreenEvents(screen, id);
  const selectedOrder = useSelectedOrder(id);
  const order = useMemo(() => new OrderHistoryDetailsAdapter(selectedOrder), [selectedOrder]);
  const { items, vendorNo } = order;
  const [billNumber, setBillNumber] = useState('');
  const [isAdded, setIsAdded] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: reported once for each order
  useEffect(() => {
    const returnEligible = order.isReturnEligible(role);
    logImpression(OrderHistoryObjectNames.HISTORY_DETAILS_IMPRESSION, { vendorNo, items, returnEligible });
  }, [id]);

  const { run: submitAddInvoice, isLoading: isAdding } = useRequest(async (live) => {
    if (!selectedOrder) return;
    const showAdded = live(() => setIsAdded(true));
    await dispatch(
      billInvoiceHandler(
        id,
        billNumber,
        () => {
          showAdded();
          const details = { vendorNo, items, billNumber };
          logImpression(OrderHistoryObjectNames.HISTORY_DETAILS_INVOICE_NUMBER_ADDED, details);
        },
        (errMsg) => {
          BottomSnackBar(errMsg || ERROR_TEXTS.SOMETHING_WENT_WRONG);
          recordNREvent({
            eventName: NR_EVENT_NAMES.ORDER_HISTORY_FAILED_TO_ADD_INVOICE,
            errMsg: errMsg || '-',
            meta: { billNumber, orderId: id, vendorNo },
            screen,
          });
        },
      ),
    );
  });

  return {
    id,
    order: selectedOrder && order,
    billNumber,
    setBillNumber,
    knownBillNumber: vendorNo || (isAdded ? billNumber : null),
    submitAddInvoice,
    isAdding,
    goBack,
  };
}
