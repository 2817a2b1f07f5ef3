import { Text, TextInput, View } from 'react-native';
import { useNumberField } from '@/components/reusable/useNumberField';
import { CYCLE_COUNT_TEXTS } from '../texts';
import type { InventoryValues } from '../types';
import { styles } from './ReportInventory.styles';

interface UnitsInputProps {
  label: string;
  value: string;
  limit: number;
  isReadOnly: boolean;
  onChange: (text: string) => void;
}

function UnitsInput({ label, isReadOnly, ...input }: UnitsInputProps) {
  const { text, onType, isRefused } = useNumberField({ ...input, decimals: 0 });
  return (
    <TextInput
      accessibilityLabel={label}
      editable={!isReadOnly}
      keyboardType="numeric"
      onChangeText={onType}
      style={[styles.input, isRefused && styles.refused]}
      value={text}
    />
  );
}

interface InventoryInputFormProps {
  title?: string;
  inventoryValues: InventoryValues;
  /** There is nothing to count. */
  isReadOnly: boolean;
  limit: number;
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
  limit,
  handleValueChange,
}: InventoryInputFormProps) => (
  <View style={[styles.form, isReadOnly && styles.notFound]}>
    {title && <Text style={styles.formTitle}>{title}</Text>}
    {FIELDS.map(({ field, label }, index) => (
      <View key={field} style={index > 0 && styles.lastInput}>
        <Text style={styles.label}>{label}</Text>
        <UnitsInput
          isReadOnly={isReadOnly}
          label={label}
          limit={limit}
          onChange={(text) => handleValueChange(text, field)}
          value={inventoryValues[field]}
        />
      </View>
    ))}
  </View>
);
