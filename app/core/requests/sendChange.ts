import { isFromEndedLogin, isRequestFailed, isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';

/** By record, the last change of it that has got no answer. It may have been carried out all the same. */
const unanswered = new Map<string, string>();

export const isInDoubt = (record: string) => unanswered.has(record);

/** For the end of a login: its changes are not the next worker's. */
export const forgetChanges = () => unanswered.clear();

/** Tells changes apart by what is wanted. Versions and time stamps only say when the device learned of the record. */
const describe = (wanted: unknown) =>
  JSON.stringify(wanted, (key, value) => (/^version$|_time$|^updatedAt$/.test(key) ? undefined : value));

interface Change<Answer> {
  /** The id of what is changed. What changes apart from its job or task needs an id of its own. */
  record: string;
  /** Into what, without an id or a time that each press makes anew. */
  wanted: unknown;
  send: () => Promise<Answer>;
  /** Reads whether the record stands as wanted. Its `answer` then takes the place of the lost one. */
  findOutcome: () => Promise<{ answer: Answer; isDone: boolean }>;
}

/**
 * Sends a change that must not be carried out twice, or that is refused the second time. After a try without an
 * answer, the same change is sent again only if the record doesn't stand as wanted.
 */
export async function sendChange<Answer extends ApiResponse>({
  record,
  wanted,
  send,
  findOutcome,
}: Change<Answer>): Promise<Answer> {
  const change = describe(wanted);
  const before = unanswered.get(record);
  if (before === change) {
    const { answer, isDone } = await findOutcome();
    if (isDone) unanswered.delete(record);
    // After a logout the change would go out with the next worker's token.
    if (isDone || isRequestFailed(answer) || isFromEndedLogin(answer)) return answer;
  }
  unanswered.set(record, change);
  const answer = await send();
  if (isRequestFailed(answer)) return answer;
  // A refusal doesn't end an earlier doubt: it may come from that very change, carried out after the question.
  if (before && !isStatusSuccess(answer)) unanswered.set(record, before);
  else unanswered.delete(record);
  return answer;
}
