import { FETCH_DROP_ASSET, FETCH_PICK_ASSET } from '@/core/network/endpoints';
import { sendRequest } from '@/core/network/networkModule';
import { deliverAnswer, type OnError, type RequestOutcome } from '@/core/requests/deliverAnswer';
import { store } from '@/core/store/store';
import { wait } from '@/core/utils/wait';
import { postTo } from '../pickerRequest';
import { PickingFlowSliceAction } from '../pickingSlice';
import { WRONG_BAG_SCAN_STATUS } from './constants';
import { packagingSelector } from './orderPackagingService';
import { getProcessedItems, getUserScannedBarcode } from './packagingRules';
import type { AssetIssueRequest, BagInDoubt } from './types';

const { dispatch, getState } = store;

/** How long bags in doubt may delay a step that isn't the order's last. */
const SHORT_WAIT_MS = 1000;

const keyOf = (code: string) => code.toLowerCase();

/** Running requests by bag code. A second one for the same bag isn't sent: it waits for the first. */
const underWay = new Map<string, Promise<unknown>>();

/** Bags in doubt that the app is just settling, by code. A worker's request for one is sent afterwards. */
const settling = new Map<string, Promise<unknown>>();

const getDoubts = (orderId: string) => packagingSelector(getState(), orderId).bagsInDoubt ?? [];

const isAbout = (lpn: string) => (bag: AssetIssueRequest) => keyOf(bag.lpn) === keyOf(lpn);

function noteDoubt(bag: BagInDoubt, isInDoubt: boolean) {
  const { orderId, lpn } = bag;
  const doubts = getDoubts(orderId);
  const others = doubts.filter((doubt) => !isAbout(lpn)(doubt));
  // Nothing to remove. A dispatch would create an entry for the order, even after a logout.
  if (!isInDoubt && others.length === doubts.length) return;
  dispatch(PickingFlowSliceAction.setBagsInDoubt({ orderId, bags: isInDoubt ? [...others, bag] : others }));
}

/**
 * Sends the request that gives a bag to its order or takes it back. Resolves with undefined if another one
 * runs for the bag: then nothing is sent. Until the answer comes nobody knows whose bag it is, so it is
 * stored with the order as "in doubt", also for the time after a restart.
 */
export async function changeTrackedBag<Outcome extends RequestOutcome>(
  bag: BagInDoubt,
  send: (isInDoubt: boolean) => Promise<Outcome>,
) {
  const key = keyOf(bag.lpn);
  if (settling.has(key)) await settling.get(key);
  const running = underWay.get(key);
  if (running) {
    await running;
    return undefined;
  }
  const wasInDoubt = getDoubts(bag.orderId).some(isAbout(bag.lpn));
  noteDoubt(bag, true);
  const request = send(wasInDoubt)
    .then((outcome) => {
      // If an earlier request got no answer, a refusal of this one doesn't tell whether that was carried out.
      if (outcome || (outcome === false && !wasInDoubt)) noteDoubt(bag, false);
      return outcome;
    })
    .finally(() => underWay.delete(key));
  underWay.set(key, request);
  return request;
}

const ask = (path: string, body: object, onError?: OnError) =>
  deliverAnswer(sendRequest(postTo(path, getState().Auth.tid, body)), { dispatch, onError });

/**
 * Makes the back end count a bag in doubt to the order if it was scanned for it, and otherwise to none. It
 * first asks for the bag again: the back end refuses that if another order has it, and then nothing changes.
 */
export async function settleDoubt({ isGivenBack = false, ...bag }: BagInDoubt) {
  const { orderId, lpn, spinId } = bag;
  // `WRONG_BAG_SCAN_STATUS` says that the bag is still out. Even the order that has it may get that answer.
  let isStillOut = false;
  const isIssued = await ask(FETCH_PICK_ASSET, bag, (_message, { status }) => {
    isStillOut = isGivenBack && status === WRONG_BAG_SCAN_STATUS;
  });
  if (!isIssued && !isStillOut) return;
  const { packagingRecommendations } = packagingSelector(getState(), orderId);
  const isScanned = getProcessedItems(packagingRecommendations, false).some(
    (scanned) => keyOf(getUserScannedBarcode(scanned)) === keyOf(lpn),
  );
  const { storeId } = getState().Auth;
  if (isScanned || (await ask(FETCH_DROP_ASSET, { lpn, spinId, storeId }))) noteDoubt(bag, false);
}

function settleOnce(bag: BagInDoubt) {
  const key = keyOf(bag.lpn);
  const settled = settling.get(key) ?? settleDoubt(bag).finally(() => settling.delete(key));
  settling.set(key, settled);
  return settled;
}

/**
 * Settles the order's bags in doubt, so that the back end counts exactly the scanned ones to it. Resolves
 * also if the back end can't be reached. Only the last step of an order waits as long as that takes.
 */
export async function settleBags(orderId: string, { isLastStep = true } = {}) {
  // Running requests may still give a bag to the order.
  await Promise.allSettled(getDoubts(orderId).map(({ lpn }) => underWay.get(keyOf(lpn))));
  const settled = Promise.all(getDoubts(orderId).map(settleOnce));
  await (isLastStep ? settled : Promise.race([settled, wait(SHORT_WAIT_MS)]));
}
