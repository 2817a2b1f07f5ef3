import type { Page } from 'playwright/test';
import type { UserRole } from '@/core/session/authTypes';
import { openSession } from '../pod/domains/people';
import type { Pod } from '../pod/pod';

const WORKERS = {
  picker: { role: 'PICKER', worker: '9000000001', colleague: '9000000005' },
  loader: { role: 'LOADER', worker: '9000000002', colleague: '9000000005' },
  handler: { role: 'HANDLER', worker: '9000000003', colleague: '9000000008' },
  manager: { role: 'MANAGER', worker: '9000000004', colleague: '9000000008' },
} as const satisfies Record<string, { role: UserRole; worker: string; colleague: string }>;

export type WorkerName = keyof typeof WORKERS;
/** Each role has two people: the worker whom a journey is about, and his colleague. */
export type Whose = 'worker' | 'colleague';

/** Lets the app's first start in this page find a login that was saved before. */
export async function saveLogin(page: Page, pod: Pod, name: WorkerName, whose: Whose = 'worker') {
  const { role, [whose]: mobile } = WORKERS[name];
  await page.addInitScript(
    (record) => {
      // Only at the first start: later ones find what the app has saved. Frames hold other pages.
      if (window.parent !== window || sessionStorage.getItem('journey')) return;
      sessionStorage.setItem('journey', 'started');
      localStorage.setItem('AUTH_STORE', record);
    },
    JSON.stringify(openSession(pod, mobile, role)),
  );
}
