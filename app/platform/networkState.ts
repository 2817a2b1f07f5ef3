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
