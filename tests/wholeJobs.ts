import { isDeepStrictEqual } from 'node:util';
import type { Locator, Page } from 'playwright/test';
import type { Pod } from '../pod/pod';
import { expect, test } from './fixtures';
import { GO_ON, type Sign, type Step, type Worker } from './jobSteps';
import type { WorkerName } from './savedLogin';
import { passTime, restart } from './steps';
import { makeTrouble, type NetworkTrouble, type Trouble } from './trouble';
import { untilQuiet } from './waiting';

// A worker who knows his job: he does what the screen in front of him asks for, not what a script says comes next. So
// he goes on after any failure as a person does, and a job needs no word about failures.

export interface Job {
  worker: WorkerName;
  prepare?: (pod: Pod) => void;
  /** The first one that fits is taken: put what is pressed before what is scanned. */
  steps: Step[];
  /** What the app shows once the worker is free for the next job; his home when left out. */
  free?: Sign;
  /** What the store has recorded of the job. */
  stored: (pod: Pod) => unknown;
  /** What `stored` gives once the job is done. */
  becomes: unknown;
  /** Texts that match `UNTRUE`, but are true in this job. */
  truths?: RegExp;
}

const HOMES: Record<WorkerName, Sign> = {
  picker: /good going today/,
  loader: 'TASKS TO DO',
  manager: 'TASKS TO DO',
  handler: 'SCAN THE QR CODE',
};

/** What the app must not claim, whatever fails: the worker does everything right. */
const UNTRUE =
  /\b(wrong (item|code|order|bag|location|bin)|not part of|no such|unknown|invalid|incorrect|already|not found|no .* found|mismatch)\b(?!.*\?$)/i;

/** How often a worker tries the same step before he gives up. */
const PATIENCE = 8;
/** How many seconds he looks at a page that offers him no step before he gives up. */
const LONGEST_LOOK = 40;

/** The last element of this kind that a finger would meet. Covered screens keep theirs. */
async function inFront({ page, pod }: Worker, sign: Sign) {
  const all = typeof sign === 'function' ? sign(page, pod) : page.getByText(sign, { exact: true });
  const place = await all.evaluateAll((elements) =>
    elements.findLastIndex((element) => {
      const { left, right, top, bottom } = element.getBoundingClientRect();
      const x = (Math.max(left, 0) + Math.min(right, innerWidth)) / 2;
      const y = (Math.max(top, 0) + Math.min(bottom, innerHeight)) / 2;
      const met = x > left && x < right && y > top && y < bottom && document.elementFromPoint(x, y);
      return met && (element.contains(met) || met.contains(element));
    }),
  );
  return place < 0 ? undefined : all.nth(place);
}

async function findStep(worker: Worker, steps: Step[]) {
  const route = await worker.page.evaluate(() =>
    String(window.handheld.records.findLast(({ name }) => name === 'recordRoute')?.data),
  );
  for (const step of steps) {
    if (step.on && step.on !== route) continue;
    const signs = [step.sees ?? ((page: Page) => page.locator('body'))].flat();
    const [sign, ...others] = await Promise.all(signs.map((one) => inFront(worker, one)));
    if (sign && !others.includes(undefined)) return { step, sign };
  }
  return undefined;
}

interface Trial {
  job: Job;
  worker: Worker;
  trouble: NetworkTrouble;
  /** All that happens, for the report of a failure. */
  story: string[];
  /** What the app claims though it isn't so. */
  claims: Set<string>;
}

/** Does the job to its end. */
async function work({ job, worker, trouble, story, claims }: Trial) {
  const { page, pod } = worker;
  const tries: Record<string, number> = {};
  let lastStep: Step | undefined;
  /** How often the worker has looked at the page since his last step. */
  let looks = 0;
  /** Does the last press or scan once more. */
  let repeat = async () => {};
  /** The worker has just done the last step of the job. If the app then sets him free, it says that the job is done. */
  let isLastStepDone = false;
  let hasRestarted = false;

  /**
   * If it is time for that, ends the app, or lets the worker press or scan once more before a late answer comes.
   * Gives whether it was.
   */
  async function meetTrouble() {
    if (await trouble.endApp(() => restart(page))) {
      story.push('(Android ends the app)');
      hasRestarted = true;
      isLastStepDone = false;
      return true;
    }
    if (await trouble.bringLate(repeat)) {
      story.push('(late)');
      repeat = async () => {};
      return true;
    }
    return false;
  }

  async function noteClaims() {
    for (const text of await page.evaluate(() => window.watcher.shown()))
      if (UNTRUE.test(text) && !job.truths?.test(text)) claims.add(text);
  }

  async function isDone() {
    const home = HOMES[job.worker];
    // After a restart the app may show the home in place of the page that ends the job.
    const isFree =
      (await inFront(worker, job.free ?? home)) || (hasRestarted && (await inFront(worker, home)));
    if (!isFree) return false;
    if (isLastStepDone) expect(job.stored(pod), 'the app says that the job is done').toEqual(job.becomes);
    return isDeepStrictEqual(job.stored(pod), job.becomes);
  }

  /** Waits a second. A worker who sees nothing to do scrolls down, and now and then to the top again. */
  async function lookOnceMore(seesNothing: boolean) {
    looks += 1;
    if (looks > LONGEST_LOOK) throw new Error('Nothing tells the worker how to go on');
    if (seesNothing) {
      await page.mouse.move(180, 400);
      await page.mouse.wheel(0, looks % 10 === 0 ? -3000 : 300);
    }
    pod.advance(1000);
    await passTime(page, 1000);
  }

  async function take({ step, sign }: { step: Step; sign: Locator }) {
    const triesBefore = tries[step.name] ?? 0;
    if (triesBefore === PATIENCE) throw new Error(`The worker tries in vain to ${step.name}`);
    tries[step.name] = triesBefore + 1;
    story.push(step.name);
    lastStep = step;
    looks = 0;
    repeat = async () => {
      await page.mouse.down();
      await page.mouse.up();
    };
    const scan = async (code: string) => {
      repeat = async () => void (await worker.scan(code));
      await repeat();
    };
    await (step.act ? step.act({ ...worker, scan }, sign) : sign.click()).catch((error: Error) => {
      // Something may have come up in front of what the step presses. The worker looks again.
      story.push(`(${error.message.split('\n')[0]})`);
    });
    isLastStepDone = step.isLast ?? false;
  }

  for (;;) {
    await untilQuiet(page);
    trouble.relent();
    if (await meetTrouble()) continue;
    await noteClaims();
    const next = await findStep(worker, [GO_ON, ...job.steps]);
    // Asked after the search for a step. The other way round, the page that ends the job could come up between the
    // two, and the search would find a step there that begins the job again.
    if (await isDone()) return;
    // Right after a step, the next page may still be opening. So the worker looks once more before he does the same
    // again, or scans without a sign that asks for it.
    const isNewlyAskedFor = next?.step.sees && next.step !== lastStep;
    if (next && (isNewlyAskedFor || looks > 0)) await take(next);
    else await lookOnceMore(!next);
  }
}

/** Does the job once with each trouble. */
export function testJob(name: string, job: Job, troubles: readonly Trouble[]) {
  for (const trouble of troubles) {
    test(`${name}: ${trouble}`, async ({ page, pod, logInAs }) => {
      job.prepare?.(pod);
      await page.clock.install();
      const network = await makeTrouble(page, pod, trouble);
      await logInAs(job.worker);
      const worker: Worker = {
        page,
        pod,
        scan: async (code) => {
          await untilQuiet(page);
          await page.evaluate((text) => window.handheld.scan(text), code);
        },
        back: () => page.evaluate(() => window.handheld.back()),
      };
      const story: string[] = [];
      const claims = new Set<string>();
      try {
        await work({ job, worker, trouble: network, story, claims });
        expect([...claims], 'what the app claims, though it is not so').toEqual([]);
      } catch (error) {
        throw new Error(`${error instanceof Error ? error.message : error}\n\n${story.join(' > ')}`);
      } finally {
        await page.unrouteAll({ behavior: 'ignoreErrors' });
      }
    });
  }
}
