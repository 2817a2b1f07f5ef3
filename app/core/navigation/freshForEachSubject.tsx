import { Fragment, type ReactNode } from 'react';

interface Route {
  params?: object;
}

interface Subject {
  orderJobId?: string;
  orderId?: string;
  jobGroup?: { jobStateDesc?: string | null };
}

const subjectOf = ({ params }: Route): Subject => params ?? {};

/** The order that a screen is about, if it is about one. */
export function orderOf(route: Route) {
  const { orderJobId, orderId } = subjectOf(route);
  return orderJobId ?? orderId;
}

/**
 * A navigator's `screenLayout`. A push message or a notification can hand the open screen another order, or
 * another group of orders. The screen is then mounted anew, and keeps neither its state nor a late answer.
 */
export const freshForEachSubject = ({ route, children }: { route: Route; children: ReactNode }) => (
  <Fragment key={orderOf(route) ?? subjectOf(route).jobGroup?.jobStateDesc}>{children}</Fragment>
);
