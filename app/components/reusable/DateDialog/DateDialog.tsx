import { useIsInFront } from '@/core/navigation/screenFocus';
import { DatePicker, type DatePickerProps } from '@/platform/DatePicker';

/** The device's date dialog, open while drawn. Like any window, it hides while its screen is covered. */
export const DateDialog = (props: DatePickerProps) => (useIsInFront() ? <DatePicker {...props} /> : null);
