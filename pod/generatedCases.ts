import type { Arbitrary, Parameters } from 'fast-check';

/** The type of the cases that an `Arbitrary` makes up. */
export type Made<Of> = Of extends Arbitrary<infer Value> ? Value : never;

/** Ends the search for a shorter failing case before Jest's time is up: Jest's own error names no case. */
const SEARCH_MS = 50_000;

/**
 * How many cases a test makes up. It plays the same ones every time, unless `CASES` asks for so many new
 * ones: `CASES=10000 npx jest generated`. A failure names the seed and the path of its case, which is then
 * played alone: `SEED=2 REPLAY=17:3:0 npx jest FILE -t TEST`.
 */
export function cases(usual: number): Parameters<unknown> {
  const { CASES, SEED = 2, REPLAY } = process.env;
  if (CASES) return { numRuns: Number(CASES) };
  const seed = Number(SEED);
  if (REPLAY) return { seed, path: REPLAY, endOnFailure: true };
  return { numRuns: usual, seed, skipAllAfterTimeLimit: SEARCH_MS };
}
