import type { ComponentType } from 'react';
import { addBuiltRoutes } from './builtRoutes';
import type { RouteName } from './screenNames';

/**
 * The screen or navigator of each route, loaded when it is first opened:
 *
 *   [ScreenNames.PUTAWAY]: () => require('@/features/putaway/PutAwayScreen').PutAwayScreen,
 */
export type RouteTable = Partial<Record<RouteName, () => ComponentType>>;

/** The root stack: screens that cover everything, and the navigators of the roles. The app starts with the first. */
export const rootRoutes: RouteTable = {};

/** The tables of the navigators inside the root stack. */
const nestedRoutes: RouteTable[] = [];

for (const table of [rootRoutes, ...nestedRoutes]) addBuiltRoutes(Object.keys(table));

/** What a navigator registers. */
export const routesOf = (table: RouteTable) =>
  Object.entries(table).map(([name, getComponent]) => ({ name: name as RouteName, getComponent }));
