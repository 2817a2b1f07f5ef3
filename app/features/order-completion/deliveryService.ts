import { fillPath } from '@/core/network/address';
import { MARK_ORDER_FOR_DELIVERY } from '@/core/network/endpoints';
import { handleAccessRefusal, NetworkModule } from '@/core/network/networkModule';
import { HTTPStatusCode } from '@/core/network/networkTypes';
import type { OnBody, OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import type { PackagingBag } from '@/features/packaging/types';

import { activeJobsAnswers, deliverPickerAnswer, postTo } from '@/features/picking-home/pickerRequest';
import type { PickerOrderJob } from '@/features/picking-home/types';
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
  NetworkModule.fetchWithRetry<ReadyOrder>(
    postTo(
      fillPath(MARK_ORDER_FOR_DELIVERY, orderJobId),
      tid,
      getMarkOrderForDeliveryBody(pigeonHoleNumber, isPackagingSent, bags),
    ),
  );

export async function MarkOrderForDelivery(
  dispatch: AppDispatch,
  tid: string,
  orderJobId: string,
  pigeonHoleNumber: string,
  isPackagingSent: boolean,
  bags: Bags,
  onSuccess: OnBody<ReadyOrder>,
  onError?: OnError,
  onOrderCancelled?: () => void,
) {
  const request = MarkOrderForDeliveryAPI(tid, orderJobId, pigeonHoleNumber, isPackagingSent, bags);
  const response = await request.catch(() => undefined);
  if (
    response?.data?.statusCode === HTTPStatusCode.ONE_HUNDRED_ONE &&
    !handleAccessRefusal(response, dispatch)
  ) {
    activeJobsAnswers.outdate();
    onOrderCancelled?.();
    return;
  }
  await deliverPickerAnswer(request, { dispatch, onSuccess, onError, showToast: true, changesOrder: true });
}
