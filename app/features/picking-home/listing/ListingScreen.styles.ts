import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';

const SEARCH_BUTTON = 48;

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.LIGHT_GREY, flex: 1 },
  refresh: { alignItems: 'center', height: 48, justifyContent: 'center', width: 48 },
  search: { margin: 16, marginBottom: 0 },
  searchText: { paddingRight: SEARCH_BUTTON },
  searchButton: {
    alignItems: 'center',
    height: SEARCH_BUTTON,
    justifyContent: 'center',
    position: 'absolute',
    right: 0,
    top: 0,
    width: SEARCH_BUTTON,
  },
  list: { paddingTop: 16 },
});
