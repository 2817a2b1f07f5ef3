export interface DatePickerEvent {
  type: 'set' | 'dismissed';
}

export interface DatePickerProps {
  date: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  testID?: string;
  /** Gets the dialog's answer, without a date when it was dismissed. */
  onChange: (event: DatePickerEvent, date?: Date) => void;
}
