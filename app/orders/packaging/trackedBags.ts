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

/** How long a bag may hold up an order that has further steps before it. */
const SHORT_WAIT_MS = 1000;

const keyOf = (code: string) => code.toLowerCase();

/** The requests under way by the code of their bag. Whoever asks for the same waits for the end of the first. */
const underWay = new Map<string, Promise<unknown>>();

/** What is being settled, likewise. Nobody has pressed for it, so whoever then wants something of the bag comes next. */
const settling = new Map<string, Promise<unknown>>();

const getDoubts = (orderId: string) => packagingSelector(getState(), orderId).bagsInDoubt ?? [];

const isAbout = (lpn: string) => (bag: AssetIssueRequest) => keyOf(bag.lpn) === keyOf(lpn);

function noteDoubt(bag: BagInDoubt, isInDoubt: boolean) {
  const { orderId, lpn } = bag;
  const doubts = getDoubts(orderId);
  const others = doubts.filter((doubt) => !isAbout(lpn)(doubt));
  // A late answer leaves nothing behind for the next login.
  if (!isInDoubt && others.length === doubts.length) return;
  dispatch(PickingFlowSliceAction.setBagsInDoubt({ orderId, bags: isInDoubt ? [...others, bag] : others }));
}

/**
 * Sends what gives the bag to its order or takes it back. Only the first one's promise carries the outcome. Until there
 * is an answer nobody knows whose bag it is; the order keeps that in mind, also when the app ends meanwhile.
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
      // A refusal doesn't tell what became of the request before.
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
 * Has the bag counted to the order if it was scanned for it, and else to none. Only whose bag it is gets it a second
 * time. So nothing is taken from another order.
 */
export async function settleDoubt({ isGivenBack = false, ...bag }: BagInDoubt) {
  const { orderId, lpn, spinId } = bag;
  // What is out may be refused even to the order that has it.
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
 * Ends once the order has just the bags that were scanned for it, as far as the back end can be reached. Only the last
 * step of an order waits for that as long as it takes.
 */
export async function settleBags(orderId: string, { isLastStep = true } = {}) {
  // They may yet bring the order a bag.
  await Promise.allSettled(getDoubts(orderId).map(({ lpn }) => underWay.get(keyOf(lpn))));
  const settled = Promise.all(getDoubts(orderId).map(settleOnce));
  await (isLastStep ? settled : Promise.race([settled, wait(SHORT_WAIT_MS)]));
}
