import NetInfo from '@react-native-community/netinfo';

export interface NetworkState {
  type: string;
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
  details: unknown;
}

export const fetchNetworkState = async (): Promise<NetworkState> => {
  const { type, isConnected, isInternetReachable, details } = await NetInfo.fetch();
  return { type, isConnected, isInternetReachable, details };
};

/** Calls back whenever the device is connected again, until the returned function is called. */
export function onNetworkReturn(handler: () => void): () => void {
  let isAway = false;
  // The library also reports the present state at once, and later every change of the signal's strength.
  return NetInfo.addEventListener(({ isConnected }) => {
    if (isConnected === null) return;
    const isBack = isConnected && isAway;
    isAway = !isConnected;
    if (isBack) handler();
  });
}
