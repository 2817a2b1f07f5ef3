import type { ComponentType } from 'react';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { useRunOnce } from '@/core/utils/timerHooks';
import { appState } from '@/platform/appState';
import { wasReturnExpected } from '@/platform/ownWindow';
import { scriptUpdates } from '@/platform/scriptUpdates';

/**
 * Whenever the worker comes back to the app: starts the release downloaded before, or else looks for a newer one. Back
 * from the camera or another window that the app itself has opened, he goes on with what he was at.
 */
function updateOnResume() {
  let isReleaseWaiting = false;
  let isChecking = false;

  async function update() {
    if (isReleaseWaiting) await scriptUpdates.restart();
    if (isReleaseWaiting || isChecking) return;
    isChecking = true;
    try {
      if (!(await scriptUpdates.check())) return;
      await scriptUpdates.download();
      isReleaseWaiting = true;
    } finally {
      isChecking = false;
    }
  }

  const subscription = appState.addListener((state) => {
    if (state === 'active' && !wasReturnExpected()) update().catch(LoggerUtil.logErrorEvent);
  });
  return () => subscription.remove();
}

/** Puts the root component under the over-the-air updates of the script bundle. */
export function codePushWrap<Props extends object>(Root: ComponentType<Props>): ComponentType<Props> {
  return function UpdatedRoot(props: Props) {
    useRunOnce(updateOnResume);
    return <Root {...props} />;
  };
}

/** Starts the app anew, also when no release is waiting. */
export const restartApp = () => scriptUpdates.restart().catch(LoggerUtil.logErrorEvent);
