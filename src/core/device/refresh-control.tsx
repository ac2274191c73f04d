/** Pull to refresh: the `refreshControl` of any list or scroll view. */
export { RefreshControl } from 'react-native';
