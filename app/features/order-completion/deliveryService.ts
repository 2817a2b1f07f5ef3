import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { fillPath } from '@/core/network/address';
import { MARK_ORDER_FOR_DELIVERY } from '@/core/network/endpoints';
import { getResponseMessage, sendRequest } from '@/core/network/networkModule';
import { HTTPStatusCode } from '@/core/network/networkTypes';
import type { OnBody, OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { takeOffList } from '@/orders/jobs/activeOrderList';
import type { PackagingBag } from '@/orders/packaging/types';
import { activeJobsAnswers, deliverPickerAnswer, postTo } from '@/orders/pickerRequest';
import type { PickerOrderJob } from '@/orders/types';
import { getMarkOrderForDeliveryBody } from './handoverSlotRules';

type ReadyOrder = Pick<PickerOrderJob, 'pigeonHole'>;

type Bags = readonly PackagingBag[] | null | undefined;

export const MarkOrderForDeliveryAPI = (
  tid: string,
  orderJobId: string,
  pigeonHoleNumber: string,
  isPackagingSent: boolean,
  bags: Bags,
) =>
  sendRequest<ReadyOrder>(
    postTo(
      fillPath(MARK_ORDER_FOR_DELIVERY, orderJobId),
      tid,
      getMarkOrderForDeliveryBody(pigeonHoleNumber, isPackagingSent, bags),
    ),
  );

export const MarkOrderForDelivery = (
  dispatch: AppDispatch,
  tid: string,
  orderJobId: string,
  pigeonHoleNumber: string,
  isPackagingSent: boolean,
  bags: Bags,
  onSuccess: OnBody<ReadyOrder>,
  onError?: OnError,
  onOrderCancelled?: () => void,
) =>
  deliverPickerAnswer(MarkOrderForDeliveryAPI(tid, orderJobId, pigeonHoleNumber, isPackagingSent, bags), {
    dispatch,
    onSuccess(answer) {
      dispatch(takeOffList(orderJobId));
      onSuccess(answer);
    },
    onError(message, answer) {
      if (answer.data.statusCode === HTTPStatusCode.ONE_HUNDRED_ONE) {
        activeJobsAnswers.outdate();
        dispatch(takeOffList(orderJobId));
        onOrderCancelled?.();
        return;
      }
      BottomSnackBar(getResponseMessage(answer));
      onError?.(message, answer);
    },
    changesOrder: true,
  });
