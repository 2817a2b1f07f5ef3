import type { Route } from './domain';
import { domains } from './domains';

interface CompiledRoute {
  route: Route;
  pattern: RegExp;
  names: string[];
  /** Fixed characters: of two routes that fit, the more exact one counts. */
  exactness: number;
}

const compile = (route: Route): CompiledRoute => {
  const names = [...route.path.matchAll(/\{(\w+)\}/g)].map(([, name = '']) => name);
  const fixed = route.path.split(/\{\w+\}/);
  return {
    route,
    names,
    pattern: new RegExp(`^${fixed.map((part) => part.replaceAll('.', '\\.')).join('([^/]*)')}$`),
    exactness: fixed.join('').length,
  };
};

const compiledRoutes = Object.values(domains)
  .flatMap((domain) => domain.routes.map(compile))
  .sort((one, other) => other.exactness - one.exactness);

type Found = { route: Route; params: Record<string, string> } | { status: number; reason: string };

export function findRoute(method: string, path: string): Found {
  const fitting = compiledRoutes.filter(({ pattern }) => pattern.test(path));
  const compiled = fitting.find(({ route }) => route.method === method);
  if (!compiled) {
    const [known] = fitting;
    return known
      ? { status: 405, reason: `${path} takes ${known.route.method}, not ${method}` }
      : { status: 404, reason: `nothing answers ${method} ${path}` };
  }
  const values = compiled.pattern.exec(path)?.slice(1) ?? [];
  const params = compiled.names.map((name, index) => [name, decodeURIComponent(values[index] ?? '')]);
  return { route: compiled.route, params: Object.fromEntries(params) };
}
