import { ServiceURL } from '@/core/network/endpoints';
import { type ApiResponse, HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeadersXTid } from '@/core/network/requestHeaders';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { deliverAnswer, type Handling } from '@/core/requests/deliverAnswer';

/** Tells which answer of active jobs is the newest, so that older ones are ignored. */
export const activeJobsAnswers = createAnswerOrder();

interface OrderHandling<Data, Extra> extends Handling<Data, Extra> {
  /** The request changes an order's state. Active jobs asked for before its success are then outdated. */
  changesOrder?: boolean;
}

/** Hands the outcome of a picker's request to its callbacks. */
export const deliverPickerAnswer = <Data, Extra>(
  request: Promise<ApiResponse<Data, Extra>>,
  { changesOrder, onSuccess, ...handling }: OrderHandling<Data, Extra>,
) =>
  deliverAnswer(request, {
    ...handling,
    onSuccess: (body) => {
      if (changesOrder) activeJobsAnswers.outdate();
      onSuccess?.(body);
    },
  });

/** A POST to the picker's gateway. Without a token it goes with that of the login. */
export const postTo = (url: string, tid: string | undefined, body: unknown) => ({
  host: ServiceURL.PICKER_API_GATEWAY_SERVICE,
  url,
  method: HTTPMethod.POST,
  headers: getRequestHeadersXTid(tid),
  body,
});
