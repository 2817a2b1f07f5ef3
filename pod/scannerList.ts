import type { OpenedScreen } from '@/platform/handheld.web';
import type { CodeGroup } from './domain';
import { domains } from './domains';
import { sessionOf } from './domains/people';
import type { Pod } from './pod';

export interface ListedGroup extends CodeGroup {
  /** It belongs to the screen in front, or to the order or job last opened. */
  isAtHand: boolean;
}

/** A replenishment's screen gets the id as it is shown: "#" and its last characters. */
const findTask = ({ state: { tasks } }: Pod, id: string) =>
  id.startsWith('#')
    ? Object.values(tasks.byId).find(({ task_id }) => task_id.endsWith(id.slice(1)))
    : tasks.byId[id];

/** The orders, jobs and tasks among the ids. An open task counts as its job, too. */
const workAmong = (pod: Pod, ids: string[]) =>
  ids.flatMap((id) => {
    const task = findTask(pod, id);
    if (task) return [task.task_id, task.job_id];
    return pod.state.orders.byId[id] || pod.state.jobs.byId[id] ? [id] : [];
  });

/**
 * Notes which screen a worker has opened. Many screens open without a request, so the page around the app
 * reports each. One that names no order, job or task leaves the last one at hand.
 */
export function noteScreen(pod: Pod, token: string, { name, ids }: OpenedScreen) {
  const named = workAmong(pod, ids);
  pod.opened[token] = { screen: name, work: named.length > 0 ? named : (pod.opened[token]?.work ?? []) };
}

/** The codes of the screen in front, then those of the order or job last opened, then the worker's others. */
export function codesWorthScanning(pod: Pod, token: string): ListedGroup[] {
  const { worker } = sessionOf(pod, token);
  const { screen, work = [] } = pod.opened[token] ?? {};
  const groups = Object.values(domains)
    .flatMap((domain) => domain.codes?.(pod, worker) ?? [])
    .filter(({ codes }) => codes.length > 0);
  const atHand = new Set([
    ...groups.filter(({ screens }) => screens?.some((name) => name === screen)),
    ...groups.filter(({ about }) => about?.some((id) => work.includes(id))),
  ]);
  return [...new Set([...atHand, ...groups])].map((group) => ({ ...group, isAtHand: atHand.has(group) }));
}
