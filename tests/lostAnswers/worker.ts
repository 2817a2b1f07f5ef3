import { markLogout } from '@/core/network/logouts';
import { isStatusSuccess } from '@/core/network/networkModule';
import { forgetChanges } from '@/core/requests/sendChange';
import { logInToApp } from '../../pod/appInProcess';
import type { connectBadly, Fate } from './network';
import { isChangeable, type Work } from './work';

/** What may happen before a try. If no list comes, the worker goes by the old one, if the screen keeps it. */
export const BEFORE = ['goes back', 'goes back, and no list comes', 'logs out', 'loses the task'] as const;

export interface Try {
  part: number;
  /** The number that he wants the record to show. */
  goal: number;
  before?: (typeof BEFORE)[number];
  /** What becomes of the first requests of this try. All others are fine. */
  fates: Fate[];
}

/**
 * "content": the worker sees nothing to report. "failed": he has to try again. Otherwise his report was
 * accepted: `notice` is what he was told, if anything, and `known` the number that he saw before.
 */
export type Outcome = 'content' | 'failed' | { notice?: string; known: number };

/** Sends a worker in, who goes by what he sees. Gives what he does at each try. */
export function sendWorker(work: Work, network: ReturnType<typeof connectBadly>) {
  const find = () => work.find(network.pod.state);
  function logIn() {
    markLogout();
    forgetChanges();
    logInToApp(network, ...work.who);
  }

  let list: unknown;
  let isListKept = false;
  /** The form that he has open: the part that he reports on, and the record as he sees it there. */
  let form: { part: number; seen: unknown } | undefined;

  async function meet(before: Try['before']) {
    const record = find();
    if (before === 'logs out') logIn();
    if (before === 'loses the task' && isChangeable(record)) {
      record.version += 1;
      if (record.task_state) record.task_state = 'TASK_STATE_CREATED';
    } else if (before) form = undefined;
    if (before && work.isUnguarded) await network.letArrive();
  }

  /** Goes from the list to the form, if he has reason to and can. */
  async function open({ part, goal, before }: Try): Promise<Outcome | undefined> {
    form = undefined;
    if (before !== 'goes back, and no list comes') list = structuredClone(find());
    else if (!isListKept) return 'failed';
    isListKept = !!work.keepsList;
    if (work.count(list, part) === goal || work.isOver?.(list, part, goal)) return 'content';
    const taken = await work.take?.(list, part);
    if (taken?.notice) throw new Error(`He has reported nothing yet, and is told "${taken.notice}"`);
    const isTaken = !taken || (isStatusSuccess(taken) && taken.data.data);
    if (!isTaken && (taken.status || !work.needsNoAnswer)) return 'failed';
    form = { part, seen: taken?.data.data ?? structuredClone(list) };
    return undefined;
  }

  logIn();
  return async (step: Try): Promise<Outcome> => {
    const { part, goal, before, fates } = step;
    network.foresee(fates);
    await meet(before);
    const outcome = form?.part === part ? undefined : await open(step);
    if (outcome || !form) return outcome ?? 'failed';
    const { seen } = form;
    const known = work.count(seen, part);
    const isOver = work.isOver?.(seen, part, goal);
    const answer = isOver ? undefined : await work.report(seen, goal, part);
    if (answer && !isStatusSuccess(answer)) return 'failed';
    form = undefined;
    if (!answer) return 'content';
    isListKept = false;
    return { notice: answer.notice, known };
  };
}
