/** What is wrong with a value from outside: where it stands, and what belongs there. */
export class Malformed extends Error {}

export interface Check<T> {
  /** Gives the value back when it is what it should be, else throws `Malformed`. */
  read: (value: unknown, at: string) => T;
}
type Checked<C> = C extends Check<infer T> ? T : never;

const describe = (value: unknown) => (JSON.stringify(value) ?? 'absent').slice(0, 80);

const expecting = <T>(expected: string, holds: (value: unknown) => value is T): Check<T> => ({
  read(value, at) {
    if (!holds(value)) throw new Malformed(`${at} must be ${expected}, not ${describe(value)}`);
    return value;
  },
});

export const text = expecting('a text', (value): value is string => typeof value === 'string');
export const number = expecting('a number', (value): value is number => Number.isFinite(value));
export const flag = expecting('true or false', (value): value is boolean => typeof value === 'boolean');
export const bytes = expecting('bytes', (value): value is Buffer => Buffer.isBuffer(value));
export const anyRecord = expecting(
  'a record',
  (value): value is Record<string, unknown> =>
    typeof value === 'object' && value !== null && !Array.isArray(value),
);

export const matching = (pattern: RegExp, expected: string) =>
  expecting(expected, (value): value is string => typeof value === 'string' && pattern.test(value));
export const filledText = matching(/\S/, 'a text that is not empty');

export const oneOf = <const T extends string | number>(...values: readonly T[]) =>
  expecting(`one of ${values.join(', ')}`, (value): value is T => values.some((known) => known === value));

/** `null` counts as absent: the app sends records back as it received them, with every `null` in them. */
export const optional = <T>(check: Check<T>): Check<T | undefined> => ({
  read: (value, at) => (value === undefined || value === null ? undefined : check.read(value, at)),
});

export const list = <T>(item: Check<T>): Check<T[]> => ({
  read(value, at) {
    if (!Array.isArray(value)) throw new Malformed(`${at} must be a list`);
    return value.map((entry, index) => item.read(entry, `${at}[${index}]`));
  },
});

/** A text that holds JSON. */
export const json = <T>(content: Check<T>): Check<T> => ({
  read(value, at) {
    try {
      return content.read(JSON.parse(text.read(value, at)), at);
    } catch (error) {
      throw error instanceof Malformed ? error : new Malformed(`${at} is no JSON: ${describe(value)}`);
    }
  },
});

export type Shape = Record<string, Check<unknown>>;
export type Shaped<S extends Shape> = { [Key in keyof S]: Checked<S[Key]> };

/** A record that may have further members; they are kept. */
export const openRecord = <S extends Shape>(shape: S): Check<Shaped<S> & Record<string, unknown>> => ({
  read(value, at) {
    const members = anyRecord.read(value, at);
    const checked = Object.entries(shape).map(([key, check]) => [
      key,
      check.read(members[key], `${at}.${key}`),
    ]);
    return { ...members, ...Object.fromEntries(checked) };
  },
});

/** A record with these members and no others. */
export const record = <S extends Shape>(shape: S): Check<Shaped<S>> => ({
  read(value, at) {
    const members = openRecord(shape).read(value, at);
    const unknown = Object.keys(members).find((key) => !(key in shape));
    if (unknown !== undefined) throw new Malformed(`${at}.${unknown} does not belong there`);
    return members;
  },
});
