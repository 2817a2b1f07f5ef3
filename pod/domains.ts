import type { Domain } from './domain';
import { alerts } from './domains/alerts';
import { bags } from './domains/bags';
import { billing } from './domains/billing';
import { catalogue } from './domains/catalogue';
import { handover } from './domains/handover';
import { itemQc } from './domains/itemQc';
import { jobs } from './domains/jobs';
import { orderHistory } from './domains/orderHistory';
import { orders } from './domains/orders';
import { people } from './domains/people';
import { photos } from './domains/photos';
import { pickerMetrics } from './domains/pickerMetrics';
import { podConfiguration } from './domains/podConfiguration';
import { purchaseReturns } from './domains/purchaseReturns';
import { racks } from './domains/racks';
import { remoteConfiguration } from './domains/remoteConfiguration';
import { reviews } from './domains/reviews';
import { salesReturns } from './domains/salesReturns';
import { scriptUpdates } from './domains/scriptUpdates';
import { skus } from './domains/skus';
import { storeStatus } from './domains/storeStatus';
import { tasks } from './domains/tasks';
import { webPicker } from './domains/webPicker';

/** Every domain of the pod. Its name here is its key in the state. */
export const domains = {
  people,
  orders,
  bags,
  billing,
  handover,
  orderHistory,
  salesReturns,
  jobs,
  tasks,
  itemQc,
  purchaseReturns,
  reviews,
  alerts,
  skus,
  catalogue,
  racks,
  storeStatus,
  podConfiguration,
  remoteConfiguration,
  scriptUpdates,
  pickerMetrics,
  photos,
  webPicker,
};

export type DomainName = keyof typeof domains;
export type PodState = {
  [Name in DomainName]: (typeof domains)[Name] extends Domain<infer State> ? State : never;
};

export const isDomainName = (name: string): name is DomainName => name in domains;

export function openingState(now: number): PodState {
  const states = Object.entries(domains).map(([name, { opening }]) => [name, opening(now)]);
  // Copied, since some domains open with constants of their module, which no change of the state may reach.
  return structuredClone(Object.fromEntries(states));
}
