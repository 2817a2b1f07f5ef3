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

/** How long a step that isn't the order's last waits for bags in doubt to be settled. */
const SHORT_WAIT_MS = 1000;

/** Names a bag. Its code may be typed in any letter case. */
const keyOf = (code: string) => code.toLowerCase();

// A bag is in doubt from a request for it until an answer tells whose it is. Bags in doubt are stored with their
// order, also for the time after a restart.

const getBagsInDoubt = (orderId: string) => packagingSelector(getState(), orderId).bagsInDoubt ?? [];

const findInDoubt = ({ orderId, lpn }: BagInDoubt) =>
  getBagsInDoubt(orderId).find((bag) => keyOf(bag.lpn) === keyOf(lpn));

const getOthersInDoubt = ({ orderId, lpn }: BagInDoubt) =>
  getBagsInDoubt(orderId).filter((bag) => keyOf(bag.lpn) !== keyOf(lpn));

function beginDoubt(bag: BagInDoubt) {
  // A return without an answer counts also if the worker has scanned the bag again since.
  const isGivenBack = bag.isGivenBack || findInDoubt(bag)?.isGivenBack;
  const bags = [...getOthersInDoubt(bag), { ...bag, isGivenBack }];
  dispatch(PickingFlowSliceAction.setBagsInDoubt({ orderId: bag.orderId, bags }));
}

function endDoubt(bag: BagInDoubt) {
  // After a logout no bag is in doubt any more. A dispatch would create an entry for the order.
  if (!findInDoubt(bag)) return;
  dispatch(PickingFlowSliceAction.setBagsInDoubt({ orderId: bag.orderId, bags: getOthersInDoubt(bag) }));
}

// What the worker asks for

/** The worker's running requests, by bag. */
const underWay = new Map<string, Promise<unknown>>();

/** The bags in doubt that the app is settling by itself. */
const settling = new Map<string, Promise<unknown>>();

async function sendInDoubt<Outcome extends RequestOutcome>(
  bag: BagInDoubt,
  send: (wasInDoubt: boolean) => Promise<Outcome>,
) {
  const wasInDoubt = findInDoubt(bag) !== undefined;
  beginDoubt(bag);
  const outcome = await send(wasInDoubt);
  const isAccepted = Boolean(outcome);
  const isRefused = outcome === false;
  // After a refusal the bag is whose it was before. If an earlier request got no answer, nobody knows whose that is.
  if (isAccepted || (isRefused && !wasInDoubt)) endDoubt(bag);
  return outcome;
}

/**
 * Sends the worker's request to give a bag to its order, or to take it back. `send` learns whether the bag was in
 * doubt before. If another request of the worker runs for the bag, nothing is sent: the promise resolves with
 * undefined once that request has ended.
 */
export async function changeTrackedBag<Outcome extends RequestOutcome>(
  bag: BagInDoubt,
  send: (wasInDoubt: boolean) => Promise<Outcome>,
) {
  const key = keyOf(bag.lpn);
  if (settling.has(key)) await settling.get(key);
  const running = underWay.get(key);
  if (running) {
    await running;
    return undefined;
  }
  const request = sendInDoubt(bag, send).finally(() => underWay.delete(key));
  underWay.set(key, request);
  return request;
}

// Settling whose a bag in doubt is

const ask = (path: string, body: object, onError?: OnError) =>
  deliverAnswer(sendRequest(postTo(path, getState().Auth.tid, body)), { dispatch, onError });

/** Asks for the bag once more, and resolves with whether the order has it now. The bag of another order stays there. */
async function takeForOrder(bag: AssetIssueRequest, isGivenBack: boolean) {
  let isStillOut = false;
  const isIssued = await ask(FETCH_PICK_ASSET, bag, (_message, { status }) => {
    isStillOut = status === WRONG_BAG_SCAN_STATUS;
  });
  // The back end may refuse a bag as "still out" even to the order that has it. If the
  // worker was about to give the bag back, his order had it.
  return Boolean(isIssued) || (isStillOut && isGivenBack);
}

function isScanned({ orderId, lpn }: AssetIssueRequest) {
  const { packagingRecommendations } = packagingSelector(getState(), orderId);
  return getProcessedItems(packagingRecommendations, false).some(
    (bag) => keyOf(getUserScannedBarcode(bag)) === keyOf(lpn),
  );
}

const giveBack = ({ lpn, spinId }: AssetIssueRequest) =>
  ask(FETCH_DROP_ASSET, { lpn, spinId, storeId: getState().Auth.storeId });

/**
 * Makes the back end count a bag in doubt to its order if the worker has scanned it there, and otherwise to none.
 * While another order has the bag, or no answer comes, it stays in doubt.
 */
export async function settleDoubt({ isGivenBack = false, ...bag }: BagInDoubt) {
  if (!(await takeForOrder(bag, isGivenBack))) return;
  if (isScanned(bag) || (await giveBack(bag))) endDoubt(bag);
}

function settleOnce(bag: BagInDoubt) {
  const key = keyOf(bag.lpn);
  const settled = settling.get(key) ?? settleDoubt(bag).finally(() => settling.delete(key));
  settling.set(key, settled);
  return settled;
}

/**
 * Settles the order's bags in doubt, so that the back end counts exactly the scanned ones to it. Only the
 * last step of an order waits until this was tried for every bag. A bag that can't be settled stays in doubt,
 * and the order goes on all the same.
 */
export async function settleBags(orderId: string, { isLastStep = true } = {}) {
  // Running requests may still give a bag to the order.
  await Promise.allSettled(getBagsInDoubt(orderId).map(({ lpn }) => underWay.get(keyOf(lpn))));
  const settled = Promise.all(getBagsInDoubt(orderId).map(settleOnce));
  await (isLastStep ? settled : Promise.race([settled, wait(SHORT_WAIT_MS)]));
}
