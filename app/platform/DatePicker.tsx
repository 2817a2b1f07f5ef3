import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useRef } from 'react';
import type { DatePickerProps } from './datePickerTypes';
import { errorMonitor } from './errorMonitor';

export type * from './datePickerTypes';

/** The platform's date dialog; it opens when drawn. */
export function DatePicker(props: DatePickerProps) {
  const latest = useRef(props);
  latest.current = props;

  // Once only: opening it again would put it back to its first date under the worker's finger.
  useEffect(() => {
    const { date, minimumDate, maximumDate, testID } = latest.current;
    let isAsking = true;
    const answer: DatePickerProps['onChange'] = (...outcome) => {
      if (!isAsking) return;
      isAsking = false;
      latest.current.onChange(...outcome);
    };
    DateTimePickerAndroid.open({
      mode: 'date',
      value: date,
      minimumDate,
      maximumDate,
      testID,
      onValueChange: (_event, chosen) => answer({ type: 'set' }, chosen),
      onDismiss: () => answer({ type: 'dismissed' }),
      onError(error) {
        errorMonitor.captureException(error);
        answer({ type: 'dismissed' });
      },
    });
    return () => {
      if (!isAsking) return;
      isAsking = false;
      DateTimePickerAndroid.dismiss('date').catch(errorMonitor.captureException);
    };
  }, []);
  return null;
}
