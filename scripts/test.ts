import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { runTool } from './commands';
import { inRoot } from './files';

export interface Counts {
  passed: number;
  failed: number;
}

const RESULTS = 'test-results';
const UNIT_RESULTS = `${RESULTS}/units.json`;
const JOURNEY_RESULTS = `${RESULTS}/journeys.json`;
/** The totals of the last run, which `ci.ts` reads. */
export const COUNTS = `${RESULTS}/counts.json`;

const readResults = (file: string) =>
  existsSync(inRoot(file)) ? JSON.parse(readFileSync(inRoot(file), 'utf8')) : undefined;

function unitCounts(): Counts | undefined {
  const results = readResults(UNIT_RESULTS);
  // A test file that can't be loaded counts as one failure: Jest counts none of its tests.
  return (
    results && {
      passed: results.numPassedTests,
      failed: results.numFailedTests + results.numRuntimeErrorTestSuites,
    }
  );
}

function journeyCounts(): Counts | undefined {
  const results = readResults(JOURNEY_RESULTS);
  return (
    results && {
      passed: results.stats.expected + results.stats.flaky,
      failed: results.stats.unexpected + results.errors.length,
    }
  );
}

interface Check {
  title: string;
  tool: string;
  args: string[];
  /** Absent for a check without tests of its own: it counts only when it fails. */
  counts?: () => Counts | undefined;
}

const CHECKS: Check[] = [
  { title: 'Types', tool: 'typescript/bin/tsc', args: ['--noEmit'] },
  { title: 'Linter', tool: '@biomejs/biome/bin/biome', args: ['check'] },
  {
    title: 'Units',
    tool: 'jest/bin/jest.js',
    args: ['--json', `--outputFile=${UNIT_RESULTS}`],
    counts: unitCounts,
  },
  { title: 'Journeys', tool: 'playwright/cli.js', args: ['test', '-c', 'tests'], counts: journeyCounts },
];

async function run({ title, tool, args, counts }: Check): Promise<Counts> {
  console.log(`\n${title}`);
  const { status } = await runTool(tool, args);
  const { passed, failed } = counts?.() ?? { passed: 0, failed: 0 };
  // A run that ends badly without a failed test has failed as a whole.
  return { passed, failed: status !== 0 ? Math.max(1, failed) : failed };
}

export async function main() {
  rmSync(inRoot(RESULTS), { recursive: true, force: true });
  mkdirSync(inRoot(RESULTS));
  const total: Counts = { passed: 0, failed: 0 };
  for (const check of CHECKS) {
    const { passed, failed } = await run(check);
    total.passed += passed;
    total.failed += failed;
  }
  writeFileSync(inRoot(COUNTS), JSON.stringify(total));
  console.log(`\n${total.passed} passed, ${total.failed} failed`);
  process.exitCode = total.failed > 0 ? 1 : 0;
}
