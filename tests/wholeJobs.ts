import { isDeepStrictEqual } from 'node:util';
import type { Page } from 'playwright/test';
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

/** Lets a second pass. Who sees nothing to do looks further down the page, and now and then from its top again. */
async function look({ page, pod }: Worker, isLost: boolean, looks: number) {
  if (isLost) {
    await page.mouse.move(180, 400);
    await page.mouse.wheel(0, looks % 10 === 0 ? -3000 : 300);
  }
  pod.advance(1000);
  await passTime(page, 1000);
}

/** Does the job to its end, and writes down how, and what the app claimed meanwhile though it isn't so. */
async function work(job: Job, worker: Worker, trouble: NetworkTrouble, story: string[], claims: Set<string>) {
  const { page, pod } = worker;
  const tried: Record<string, number> = {};
  let before: Step | undefined;
  /** The last press or scan, once more. */
  let again = async () => {};
  let looks = 0;
  let isToldDone = false;
  let hasRestarted = false;

  const pressAgain = async () => {
    await page.mouse.down();
    await page.mouse.up();
  };
  const scan = async (code: string) => {
    again = async () => void (await worker.scan(code));
    await again();
  };
  const isFree = async () =>
    (await inFront(worker, job.free ?? HOMES[job.worker])) ||
    (hasRestarted && (await inFront(worker, HOMES[job.worker])));

  for (;;) {
    await untilQuiet(page);
    trouble.relent();
    if (await trouble.endApp(() => restart(page))) {
      story.push('(Android ends the app)');
      hasRestarted = true;
      isToldDone = false;
      continue;
    }
    if (await trouble.bringLate(again)) {
      story.push('(late)');
      again = async () => {};
      continue;
    }
    for (const text of await page.evaluate(() => window.watcher.shown())) {
      if (UNTRUE.test(text) && !job.truths?.test(text)) claims.add(text);
    }

    const next = await findStep(worker, [GO_ON, ...job.steps]);
    // Checked after the steps: the page that shows him free may come up between the two checks. In the other
    // order, he could take a step there that begins the job again.
    if (await isFree()) {
      if (isDeepStrictEqual(job.stored(pod), job.becomes)) return;
      if (isToldDone) expect(job.stored(pod), 'the app says that the job is done').toEqual(job.becomes);
    }
    // Nobody does the same again at once, or scans while a page is still opening: what to press may come up with it.
    const isHasty = next && looks === 0 && (next.step === before || !next.step.sees);
    if (!next || isHasty) {
      looks += 1;
      if (looks > LONGEST_LOOK) throw new Error('Nothing tells the worker how to go on');
      await look(worker, !next, looks);
      continue;
    }

    const { step, sign } = next;
    const tries = (tried[step.name] ?? 0) + 1;
    if (tries > PATIENCE) throw new Error(`The worker tries in vain to ${step.name}`);
    tried[step.name] = tries;
    before = step;
    looks = 0;
    again = pressAgain;
    story.push(step.name);
    await (step.act ? step.act({ ...worker, scan }, sign) : sign.click()).catch((error: Error) => {
      // Something came up before it.
      story.push(`(${error.message.split('\n')[0]})`);
    });
    isToldDone = step.isLast ?? false;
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
        await work(job, worker, network, story, claims);
        expect([...claims], 'what the app claims, though it is not so').toEqual([]);
      } catch (error) {
        throw new Error(`${error instanceof Error ? error.message : error}\n\n${story.join(' > ')}`);
      } finally {
        await page.unrouteAll({ behavior: 'ignoreErrors' });
      }
    });
  }
}
