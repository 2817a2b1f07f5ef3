export const fetchNetworkState = async () => ({ isConnected: true });
