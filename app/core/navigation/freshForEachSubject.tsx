import { Fragment, type ReactNode } from 'react';

interface Subject {
  orderJobId?: string;
  orderId?: string;
  jobGroup?: { jobStateDesc?: string | null };
}

/**
 * A navigator's `screenLayout`. A push or a notification hands the screen that is open another order, or another group
 * of orders. It then begins anew, so that neither its state nor a late answer is carried over.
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
