import { isFromEndedLogin, isRequestFailed, isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { format } from '@/core/utils/stringUtils';

interface Attempt<Wanted> {
  wanted: Wanted;
  /** Less than is wanted, where an earlier attempt had been carried out. */
  sent: Wanted;
}

/** By record, the last change of it that has got no answer. It may have been carried out all the same. */
const unanswered = new Map<string, Attempt<unknown>>();

export const isInDoubt = (record: string) => unanswered.has(record);

/** For the end of a login: its changes are not the next worker's. */
export const forgetChanges = () => unanswered.clear();

/**
 * Tells changes apart by what is wanted. Versions and time stamps only say when the device learned of the record, and
 * the settings of a form only how it was shown.
 */
const describe = (wanted: unknown) =>
  JSON.stringify(wanted, (key, value) => (/^version$|_time$|^updatedAt$|^ui_/.test(key) ? undefined : value));

/** The change in doubt, and whether the worker wants the same again. */
export interface Doubt<Wanted> extends Attempt<Wanted> {
  isRepeated: boolean;
}

export interface Outcome<Answer, Wanted> {
  /** When it is done, this takes the place of the answer. */
  answer: Answer;
  /** Nothing is left to send: the record stands as wanted, or can't be changed like this any more. */
  isDone: boolean;
  /** What is left to send, if that isn't what is wanted as it stands. */
  rest?: Wanted;
  /** What the change in doubt has booked, in words: whoever wants something else by now is told. */
  booked?: string;
}

interface Change<Answer, Wanted> {
  /** The id of what is changed. What changes apart from its job or task needs an id of its own. */
  record: string;
  /** Into what, without an id or a time that each press makes anew. */
  wanted: Wanted;
  /** Gets what is wanted, or the rest of it. */
  send: (wanted: Wanted) => Promise<Answer>;
  /** Reads how the record stands, once: the worker waits for it. */
  findOutcome: (doubt: Doubt<Wanted>) => Promise<Outcome<Answer, Wanted>>;
}

/**
 * Sends a change that must not be carried out twice, or that is refused the second time. After a try without an
 * answer nothing is sent for the record, neither the same change nor a corrected one, before it is known how the
 * record stands.
 */
export async function sendChange<Answer extends ApiResponse, Wanted = unknown>({
  record,
  wanted,
  send,
  findOutcome,
}: Change<Answer, Wanted>): Promise<Answer> {
  // Whoever names the same record wants the same kind of thing of it.
  const last = unanswered.get(record) as Attempt<Wanted> | undefined;
  let sent = wanted;
  if (last) {
    const isRepeated = describe(last.wanted) === describe(wanted);
    const { answer, isDone, rest = wanted, booked } = await findOutcome({ ...last, isRepeated });
    if (isDone) {
      unanswered.delete(record);
      if (isRepeated || !booked) return answer;
      return { ...answer, notice: format(ERROR_TEXTS.FIRST_REPORT_HAS_ARRIVED, booked) };
    }
    // After a logout the change would go out with the next worker's token.
    if (isRequestFailed(answer) || isFromEndedLogin(answer)) return answer;
    sent = rest;
  }
  unanswered.set(record, { wanted, sent });
  const answer = await send(sent);
  if (isRequestFailed(answer)) return answer;
  // A refusal doesn't end an earlier doubt: it may come from that very change, carried out after the question.
  if (last && !isStatusSuccess(answer)) unanswered.set(record, last);
  else unanswered.delete(record);
  return answer;
}
