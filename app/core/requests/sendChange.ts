import { countLogouts } from '@/core/network/logouts';
import { isRequestFailed, isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';

/** Changes that got no answer. Each may have been carried out all the same. */
const doubted = new Set<string>();

/** Whether a change that names this id is in doubt. */
export const isInDoubt = (id: string) => [...doubted].some((change) => change.includes(id));

/**
 * Sends a change. After a try without an answer, the next one first asks `findOutcome` how the record stands: if it is
 * as wanted, what was read takes the place of the lost answer. `change` tells what is changed and into what.
 */
export async function sendChange<Answer extends ApiResponse | undefined>(
  change: string,
  send: () => Promise<Answer>,
  findOutcome: () => Promise<{ answer: Answer; isDone: boolean }>,
): Promise<Answer> {
  const key = `${countLogouts()} ${change}`;
  const isDoubted = doubted.has(key);
  if (isDoubted) {
    const { answer, isDone } = await findOutcome();
    if (isDone) doubted.delete(key);
    if (isDone || isRequestFailed(answer)) return answer;
  }
  doubted.add(key);
  const answer = await send();
  // A refusal ends no doubt: the first try may have arrived after the question.
  if (isStatusSuccess(answer) || !(isDoubted || isRequestFailed(answer))) doubted.delete(key);
  return answer;
}
