import { device } from './handheld.web';
import type { NetworkState } from './networkState';

export const fetchNetworkState = async (): Promise<NetworkState> => {
  const isConnected = !device.offline && navigator.onLine;
  return {
    type: isConnected ? 'wifi' : 'none',
    isConnected,
    isInternetReachable: isConnected,
    details: null,
  };
};
