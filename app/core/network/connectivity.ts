import { attempt } from '@/core/logging/attempt';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { SENTRY_EVENTS } from '@/core/texts/texts';
import { fetchNetworkState } from '@/platform/networkState';

/** Leaves the state of the network in the error monitor, beside the failure that it may explain. */
export function logInternetConnectivity() {
  fetchNetworkState()
    .then(({ type, isConnected, isInternetReachable, details }) => {
      LoggerUtil.logEventBreadcrumbs({ data: { type, isConnected, isInternetReachable, details } });
      LoggerUtil.logErrorMessage(isConnected ? SENTRY_EVENTS.INTERNET_DETAILS : SENTRY_EVENTS.NO_INTERNET);
    })
    // The failed request is reported anyway; the state of the network only adds to that.
    .catch(() => undefined);
}

export const getNetInfoDetails = async () => attempt(fetchNetworkState);
