import type { ApiResponse } from '@/core/network/networkTypes';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { deliverAnswer, type Handling, type OnError } from '@/core/requests/deliverAnswer';

export type { OnError };

/** The order of the active-jobs answers. */
export const activeJobsAnswers = createAnswerOrder();

interface OrderHandling<Data, Extra> extends Handling<Data, Extra> {
  /** A success moves an order on, so that active jobs asked for earlier no longer count. */
  changesOrder?: boolean;
}

/** Hands the outcome of a picker's request to its callbacks. */
export const deliverPickerAnswer = <Data, Extra>(
  request: Promise<ApiResponse<Data, Extra> | undefined>,
  { changesOrder, onSuccess, ...handling }: OrderHandling<Data, Extra>,
) =>
  deliverAnswer(request, {
    ...handling,
    onSuccess: (body) => {
      if (changesOrder) activeJobsAnswers.outdate();
      onSuccess?.(body);
    },
  });
