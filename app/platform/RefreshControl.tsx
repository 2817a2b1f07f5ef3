/** Pull to refresh, for the `refreshControl` of a scrolling view. */
export { RefreshControl } from 'react-native';
