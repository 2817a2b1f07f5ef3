export const fetchNetworkState = async () => ({ isConnected: true });
export const onNetworkReturn = () => () => undefined;
