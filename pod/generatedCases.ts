import type { Arbitrary, Parameters } from 'fast-check';

/** What a description of cases makes. */
export type Made<Of> = Of extends Arbitrary<infer Value> ? Value : never;

/**
 * How many cases a test makes up. It plays the same ones every time, unless `CASES` asks for so many new ones:
 * `CASES=10000 npx jest generated`.
 */
export function cases(usual: number): Parameters<unknown> {
  const wanted = Number(process.env.CASES);
  return wanted ? { numRuns: wanted } : { numRuns: usual, seed: 2 };
}
