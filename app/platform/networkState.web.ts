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

export function onNetworkReturn(handler: () => void): () => void {
  device.onNetworkReturn.add(handler);
  return () => void device.onNetworkReturn.delete(handler);
}
