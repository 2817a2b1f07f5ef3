import type { ComponentType } from 'react';
import type { RouteName } from './screenNames';

/** The screen or navigator of each route. */
export type RouteTable = Partial<Record<RouteName, () => ComponentType>>;

/**
 * The tables of `startup/screens.ts`. Start-up hands them over: the screens import this folder, so importing
 * them here would make a cycle.
 */
export const rootRoutes: RouteTable = {};
const nestedRoutes: Partial<Record<RouteName, RouteTable>> = {};

export function registerRoutes(root: RouteTable, nested: typeof nestedRoutes) {
  Object.assign(rootRoutes, root);
  Object.assign(nestedRoutes, nested);
}

/** The routes of a table as a list, for a navigator to register. */
export const routesOf = (table: RouteTable) =>
  Object.entries(table).map(([name, getComponent]) => ({ name: name as RouteName, getComponent }));

export const routesInside = (navigator: RouteName) => routesOf(nestedRoutes[navigator] ?? {});

/** The navigators that lead from the root stack to a route, and the route itself. */
export function pathTo(name: RouteName): RouteName[] {
  if (rootRoutes[name]) return [name];
  const holder = Object.entries(nestedRoutes).find(([, table]) => table[name]);
  return holder ? [...pathTo(holder[0] as RouteName), name] : [];
}
