import { isFromEndedLogin, isRequestFailed, isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { format } from '@/core/utils/stringUtils';

/** By record, the last change of it that has got no answer. It may have been carried out all the same. */
const unanswered = new Map<string, unknown>();

export const isInDoubt = (record: string) => unanswered.has(record);

/** All changes of one record are of the same type, which the caller names. */
export const getUnanswered = <Wanted>(record: string) => unanswered.get(record) as Wanted | undefined;

/** By record, its change that is on its way. */
const underWay = new Map<string, Promise<ApiResponse>>();

/** Records with a second change that waits for the first. */
const awaited = new Set<string>();

/**
 * Ends the doubt about a record, unless another change waits: that change was pressed before the worker could see
 * what is booked, so it has to look that up first.
 */
function endDoubt(record: string) {
  if (!awaited.has(record)) unanswered.delete(record);
}

/** For the end of a login: its changes are not the next worker's. */
export function forgetChanges() {
  unanswered.clear();
  underWay.clear();
}

export interface Outcome<Answer, Wanted> {
  /** The answer for the caller, if nothing more is sent. */
  answer: Answer;
  /** Nothing is left to send: the record stands as wanted, or can't be changed like this any more. */
  isDone: boolean;
  /** What is booked, in words for the worker, if that differs from what he wanted. */
  booked?: string;
  /** What to send in place of `wanted`, such as the same change with the record's new version. */
  next?: Wanted;
}

interface Change<Answer, Wanted> {
  /** Names what is changed, such as a task by its id, or an item's bin by both ids. */
  record: string;
  wanted: Wanted;
  send: (wanted: Wanted) => Promise<Answer>;
  /** Reads how the record stands after a change without an answer. Tries once: the worker waits for it. */
  findOutcome: (sent: Wanted) => Promise<Outcome<Answer, Wanted>>;
}

/**
 * Sends a change that must not be carried out twice, or that is refused the second time. After a try without
 * an answer nothing is sent for the record, neither the same change nor a corrected one, before it is known
 * how the record stands. The same holds while a change is on its way: the worker may open the record again
 * without waiting for the answer, and press again.
 */
export async function sendChange<Answer extends ApiResponse, Wanted extends object | string = object>(
  change: Change<Answer, Wanted>,
): Promise<Answer> {
  const { record } = change;
  const running = underWay.get(record);
  if (running) {
    awaited.add(record);
    const answer = await running.finally(() => awaited.delete(record));
    return isFromEndedLogin(answer) ? (answer as Answer) : sendChange(change);
  }
  const request = sendOnceKnown(change).finally(() => underWay.delete(record));
  underWay.set(record, request);
  return request;
}

async function sendOnceKnown<Answer extends ApiResponse, Wanted extends object | string>({
  record,
  wanted,
  send,
  findOutcome,
}: Change<Answer, Wanted>): Promise<Answer> {
  const last = getUnanswered<Wanted>(record);
  let next = wanted;
  if (last) {
    const outcome = await findOutcome(last);
    const { answer, booked } = outcome;
    if (outcome.isDone) {
      endDoubt(record);
      return booked ? { ...answer, notice: format(ERROR_TEXTS.REPORTED_BEFORE, booked) } : answer;
    }
    // After a logout the change would go out with the next worker's token.
    if (isRequestFailed(answer) || isFromEndedLogin(answer)) return answer;
    next = outcome.next ?? wanted;
  }
  unanswered.set(record, next);
  const answer = await send(next);
  if (isRequestFailed(answer)) return answer;
  if (isStatusSuccess(answer)) {
    endDoubt(record);
  } else if (last) {
    // `last` may have arrived after `findOutcome` looked, and have led to this refusal. So it stays in doubt.
    unanswered.set(record, last);
  } else {
    unanswered.delete(record);
  }
  return answer;
}
