import DateTimePicker from '@react-native-community/datetimepicker';
import type { DatePickerProps } from './datePickerTypes';

export type * from './datePickerTypes';

/** The platform's date dialog; it opens when drawn. */
export const DatePicker = ({ date, minimumDate, maximumDate, onChange, testID }: DatePickerProps) => (
  <DateTimePicker
    testID={testID}
    mode="date"
    display="default"
    is24Hour
    value={date}
    minimumDate={minimumDate}
    maximumDate={maximumDate}
    onChange={({ type }, chosen) => onChange({ type: type === 'set' ? 'set' : 'dismissed' }, chosen)}
  />
);
