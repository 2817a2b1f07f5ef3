import type { Page } from 'playwright/test';
import type { UserRole } from '@/core/session/authTypes';
import { openSession } from '../pod/domains/people';
import type { Pod } from '../pod/pod';

const WORKERS = {
  picker: ['9000000001', 'PICKER'],
  loader: ['9000000002', 'LOADER'],
  handler: ['9000000003', 'HANDLER'],
  manager: ['9000000004', 'MANAGER'],
} as const satisfies Record<string, readonly [mobile: string, role: UserRole]>;

export type WorkerName = keyof typeof WORKERS;

/** Lets the app's first start in this page find a login that was saved before. */
export async function saveLogin(page: Page, pod: Pod, name: WorkerName) {
  const [mobile, role] = WORKERS[name];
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
