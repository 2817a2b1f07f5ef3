import type { RouteName } from './screenNames';

const built = new Set<string>();

/** Told by the route tables. The names lie apart from the screens, so that screens can ask without importing each other. */
export function addBuiltRoutes(names: readonly string[]) {
  for (const name of names) built.add(name);
}

/** Whether the app has a screen for the route. */
export const canOpenRoute = (name: RouteName) => built.has(name);
