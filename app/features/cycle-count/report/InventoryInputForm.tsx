import { Text, TextInput, View } from 'react-native';
import { CYCLE_COUNT_TEXTS } from '../texts';
import type { InventoryValues } from '../types';
import { styles } from './ReportInventory.styles';

interface InventoryInputFormProps {
  title?: string;
  inventoryValues: InventoryValues;
  /** There is nothing to count. */
  isReadOnly: boolean;
  handleValueChange: (text: string, field: keyof InventoryValues) => void;
}

const FIELDS = [
  { field: 'acceptedUnits', label: CYCLE_COUNT_TEXTS.ACCEPTED_UNITS },
  { field: 'damagedUnits', label: CYCLE_COUNT_TEXTS.DAMAGED_UNITS },
] as const;

export const InventoryInputForm = ({
  title,
  inventoryValues,
  isReadOnly,
  handleValueChange,
}: InventoryInputFormProps) => (
  <View style={[styles.form, isReadOnly && styles.notFound]}>
    {title && <Text style={styles.formTitle}>{title}</Text>}
    {FIELDS.map(({ field, label }, index) => (
      <View key={field} style={index > 0 && styles.lastInput}>
        <Text style={styles.label}>{label}</Text>
        <TextInput
          accessibilityLabel={label}
          editable={!isReadOnly}
          keyboardType="numeric"
          onChangeText={(text) => handleValueChange(text, field)}
          style={styles.input}
          value={inventoryValues[field]}
        />
      </View>
    ))}
  </View>
);
