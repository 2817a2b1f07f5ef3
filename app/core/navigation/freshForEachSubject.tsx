import { Fragment, type ReactNode } from 'react';

interface Subject {
  orderJobId?: string;
  orderId?: string;
  jobGroup?: { jobStateDesc?: string | null };
}

/**
 * A navigator's `screenLayout`. A push message or a notification can hand the open screen another order, or
 * another group of orders. The screen is then mounted anew, and keeps neither its state nor a late answer.
 */
export function freshForEachSubject({
  route,
  children,
}: {
  route: { params?: object };
  children: ReactNode;
}) {
  const { orderJobId, orderId, jobGroup }: Subject = route.params ?? {};
  return <Fragment key={orderJobId ?? orderId ?? jobGroup?.jobStateDesc}>{children}</Fragment>;
}
