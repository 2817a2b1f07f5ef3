import { type StyleProp, Text, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { DateDialog } from '@/components/reusable/DateDialog';
import { TEST_IDS } from '@/components/reusable/testIds';
import { COLOR_TOKENS } from '@/components/theme/colors';
import type { DatePickerEvent } from '@/platform/DatePicker';
import { styles } from './DateInput.styles';

const { SLATE_15, SLATE_ALPHA_30, SLATE_ALPHA_60 } = COLOR_TOKENS.DISABLED;

export interface DateInputProps {
  label?: string;
  /** The chosen date as the caller writes it. */
  value?: string;
  /** Where the dialog starts; without it there is no dialog. */
  date?: Date;
  /** Asks for the dialog. The caller clears it when the answer comes. */
  show?: boolean;
  /** Never shows the dialog; taps still reach `onPress`. */
  disabled?: boolean;
  onPress?: () => void;
  onDateChange?: (event: DatePickerEvent, date?: Date) => void;
  minimumDate?: string | number | Date;
  maximumDate?: string | number | Date;
  labelColor?: string;
  blurInputColor?: string;
  customStyleColor?: string;
  inputDescription?: string;
  inputDescriptionStyles?: StyleProp<ViewStyle>;
}

const toLimit = (limit?: string | number | Date) => (limit ? new Date(limit) : undefined);

export function DateInput({
  label,
  value = '',
  date,
  show = false,
  disabled = false,
  onPress,
  onDateChange,
  minimumDate,
  maximumDate,
  labelColor,
  blurInputColor,
  customStyleColor,
  inputDescription,
  inputDescriptionStyles,
}: DateInputProps) {
  // The note keeps its colour when disabled: it may be a warning.
  const noteColor = blurInputColor || customStyleColor || SLATE_15;
  const borderColor = disabled ? SLATE_15 : noteColor;
  const labelLook = { color: disabled ? SLATE_ALPHA_30 : labelColor || SLATE_ALPHA_60 };
  const valueLook = { color: disabled ? SLATE_ALPHA_30 : COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS };
  return (
    <View style={styles.main} testID={TEST_IDS.DATE_INPUT.MAIN}>
      <TouchableOpacity
        accessibilityLabel={[label, value].filter(Boolean).join(', ')}
        accessibilityRole="button"
        activeOpacity={0.6}
        onPress={onPress}
        style={[styles.field, { borderColor }]}
        testID={TEST_IDS.DATE_INPUT.FOCUS}
      >
        {value ? (
          <>
            <Text numberOfLines={1} style={[styles.smallLabel, labelLook]}>
              {label}
            </Text>
            <Text style={[styles.text, valueLook]}>{value}</Text>
          </>
        ) : (
          <Text style={[styles.placeholder, labelLook]}>{label}</Text>
        )}
      </TouchableOpacity>
      {Boolean(inputDescription) && (
        <View style={[styles.note, inputDescriptionStyles]} testID={TEST_IDS.INPUT_FIELD.DESCRIPTION}>
          <Text style={[styles.noteText, { color: noteColor }]}>{inputDescription}</Text>
        </View>
      )}
      {!disabled && show && date && (
        <DateDialog
          date={date}
          maximumDate={toLimit(maximumDate)}
          minimumDate={toLimit(minimumDate)}
          onChange={(event, chosen) => onDateChange?.(event, chosen)}
          testID="dateTimePickerInwardingEditPage"
        />
      )}
    </View>
  );
}
