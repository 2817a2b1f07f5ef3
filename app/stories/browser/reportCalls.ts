import type { ArgsEnhancer } from '../types';

/** Components and render functions are called while drawing; only callbacks tell what the user did. */
const isCallback = (name: string, value: unknown): value is (...values: unknown[]) => unknown =>
  typeof value === 'function' && !/^([A-Z]|render)/.test(name);

/** Shows every call of a story's callbacks in the actions panel. */
export const reportCalls: ArgsEnhancer = (args, report) =>
  Object.fromEntries(
    Object.entries(args).map(([name, value]) => [
      name,
      isCallback(name, value)
        ? (...values: unknown[]) => {
            report({ name, values });
            return value(...values);
          }
        : value,
    ]),
  );
