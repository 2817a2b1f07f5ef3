import { StyleSheet, View } from 'react-native';
import { InputField } from '@/components/reusable/InputField';
import { CATALOG_TEXTS } from '../texts';

interface CatalogSearchProps {
  value: string;
  onSearch: (text: string) => void;
}

export const CatalogSearch = ({ value, onSearch }: CatalogSearchProps) => (
  <View style={styles.search}>
    <InputField
      hideLabelOnFocus
      label={CATALOG_TEXTS.SEARCH_BY_CATEGORIES}
      onChange={onSearch}
      onClear={() => onSearch('')}
      value={value}
    />
  </View>
);

const styles = StyleSheet.create({ search: { paddingHorizontal: 16, paddingVertical: 12 } });
