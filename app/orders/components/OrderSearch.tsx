import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { DebouncedSearchBar } from '@/components/reusable/DebouncedSearchBar';
import { SearchIcon } from '@/components/theme/icons';
import { PICKING_TEXTS } from '../texts';

const BUTTON = 48;

interface Props {
  onChange: (text: string) => void;
  onSearch: () => void;
  isDisabled?: boolean;
  inputTestID?: string;
  buttonTestID: string;
}

/** The field for an order id above a list of orders, with its button. */
export const OrderSearch = ({ onChange, onSearch, isDisabled = false, inputTestID, buttonTestID }: Props) => (
  <View style={styles.search}>
    <DebouncedSearchBar
      inputStyle={styles.text}
      performSearch={onChange}
      placeHolderText={PICKING_TEXTS.SEARCH_BY_ORDER_ID}
      testID={inputTestID}
    />
    <TouchableOpacity
      accessibilityLabel="Search"
      accessibilityRole="button"
      disabled={isDisabled}
      onPress={onSearch}
      style={[styles.button, isDisabled && styles.disabled]}
      testID={buttonTestID}
    >
      <SearchIcon />
    </TouchableOpacity>
  </View>
);

const styles = StyleSheet.create({
  search: { margin: 16, marginBottom: 0 },
  text: { paddingRight: BUTTON },
  button: {
    alignItems: 'center',
    height: BUTTON,
    justifyContent: 'center',
    position: 'absolute',
    right: 0,
    top: 0,
    width: BUTTON,
  },
  disabled: { opacity: 0.3 },
});
