import { isRequestFailed } from '@/core/network/networkModule';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { store } from '@/core/store/store';
import { PickingFlowSliceAction } from '../pickingSlice';
import { GetStoreStatus } from './pickerService';

const answers = createAnswerOrder();

/** The store was opened or closed: what was asked before no longer counts. */
export const outdateStoreDetails = answers.outdate;

/** Learns whether the store is open, and what it demands of its pickers. Resolves with whether an answer came. */
export async function fetchStoreDetails({ tid, storeId }: { tid: string; storeId: string }) {
  const isNewest = answers.begin();
  let hasAnswer = true;
  await GetStoreStatus(
    store.dispatch,
    tid,
    storeId,
    (details) => {
      if (isNewest()) store.dispatch(PickingFlowSliceAction.addStoreDetails(details));
    },
    (_message, answer) => {
      hasAnswer = !isRequestFailed(answer);
    },
  );
  return hasAnswer;
}
