import { Fragment, type ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { InputText } from '@/components/reusable/InputText';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { BatchDateType, BatchDateTypeText } from '@/core/texts/skuVocabulary';
import { SYMBOL_TEXTS, TEXTS } from '@/core/texts/texts';
import { MAX_QTY_ALLOWED, roundToTwoDecimal } from '@/core/utils/numberUtils';
import type { LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import { Chevron } from '../components/Chevron';
import { getLabelDate, getMrpPriceForEditScreen } from '../qcRules';
import { styles } from './BatchInputCard.styles';
import { needsExpiryDate } from './batchRules';
import type { SkuMappingConfigEntry, SubBatchInput } from './types';

const { EXPIRY, PACKAGING } = BatchDateType;

interface LinkProps {
  text: string;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

export const Link = ({ text, onPress, disabled = false, style, textStyle }: LinkProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    disabled={disabled}
    onPress={onPress}
    style={[styles.link, style]}
  >
    <Text style={[styles.linkText, textStyle, disabled && styles.inactive]}>{text}</Text>
  </TouchableOpacity>
);

export const Field = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.half}>
    <Text style={styles.fieldLabel}>{label}</Text>
    {children}
  </View>
);

interface DateFieldProps {
  batch: LoaderTaskItem;
  row: SkuMappingConfigEntry;
  isEditable: boolean;
  onPress: () => void;
  onChangeType: () => void;
}

export function DateField({ batch, row, isEditable, onPress, onChangeType }: DateFieldProps) {
  const [dateType, otherType] = batch.date_type === PACKAGING ? [PACKAGING, EXPIRY] : [EXPIRY, PACKAGING];
  const date = getLabelDate(batch);
  const hasDate = date !== '';
  const isExpired = hasDate && row.isDateExpired;
  const isWrong = hasDate ? row.isDateInvalid : needsExpiryDate(batch);
  const parts = hasDate ? date.split('/') : [TEXTS.DATE, TEXTS.MONTH, TEXTS.YEAR];
  // Without a shelf life, neither date can be worked out from the other. So packaging dates aren't offered.
  const hasOtherType = otherType === EXPIRY || Boolean(batch.shelf_life_days);
  return (
    <>
      <View style={styles.spread}>
        <Text style={styles.label}>
          {`${BatchDateTypeText[dateType]} `}
          {isExpired && <Text style={styles.red}>(Expired)</Text>}
        </Text>
        <Link
          disabled={!isEditable || !hasOtherType}
          onPress={onChangeType}
          text={TEXTS.CHANGE_EXPIRY_TYPE}
        />
      </View>
      <TouchableOpacity
        accessibilityRole="button"
        disabled={!isEditable}
        onPress={onPress}
        style={[styles.dateBox, !isEditable && styles.readOnly, isWrong && styles.wrongBox]}
        testID="batchDate"
      >
        {parts.map((part, position) => (
          <Fragment key={position}>
            {position > 0 && <Text style={styles.slash}>/</Text>}
            <Text style={[styles.datePart, !hasDate && styles.placeholder, isWrong && styles.red]}>
              {part}
            </Text>
          </Fragment>
        ))}
      </TouchableOpacity>
      {isWrong && !isExpired && (
        <Text accessibilityRole="alert" style={styles.error}>
          {ERROR_TEXTS.WRONG_DATE_PROVIDED}
        </Text>
      )}
      {hasDate && hasOtherType && (
        <Text style={styles.note}>
          {`${BatchDateTypeText[otherType]}\u00a0:\u00a0${getLabelDate({ ...batch, date_type: otherType })}`}
        </Text>
      )}
    </>
  );
}

interface PriceInputProps {
  batch: LoaderTaskItem;
  price: number;
  placeholder: string;
  error: string | false;
  isEditable: boolean;
  style?: StyleProp<ViewStyle>;
  onChange: (text: string) => void;
}

export const PriceInput = ({
  batch,
  price,
  placeholder,
  error,
  isEditable,
  style,
  onChange,
}: PriceInputProps) => (
  <InputText
    decimals={2}
    errorVal={error || undefined}
    isDisabled={isEditable}
    keyboardType="numeric"
    placeholderHint={placeholder}
    setVal={onChange}
    styles={style}
    symbol={SYMBOL_TEXTS.RUPEE}
    val={getMrpPriceForEditScreen(batch, price)}
  />
);

interface MrpChoiceProps {
  prices: readonly number[];
  chosen: number;
  isOpen: boolean;
  onToggle: () => void;
  onChoose: (mrp: number) => void;
}

/** The arrow inside the MRP's input, and below it the MRPs that are known for the batch's date. */
export const MrpChoice = ({ prices, chosen, isOpen, onToggle, onChoose }: MrpChoiceProps) => (
  <>
    <TouchableOpacity
      accessibilityLabel="Known MRPs"
      accessibilityRole="button"
      aria-expanded={isOpen}
      onPress={onToggle}
      style={styles.arrow}
    >
      <Chevron points={isOpen ? 'up' : 'down'} />
    </TouchableOpacity>
    {isOpen && (
      <View accessibilityRole="radiogroup" style={styles.prices}>
        {[...new Set(prices)].map((mrp) => (
          <TouchableOpacity
            accessibilityRole="radio"
            aria-checked={mrp === chosen}
            key={mrp}
            onPress={() => onChoose(mrp)}
            style={[styles.price, mrp === chosen && styles.chosenPrice]}
          >
            <Text style={styles.priceText}>{roundToTwoDecimal(mrp)}</Text>
          </TouchableOpacity>
        ))}
      </View>
    )}
  </>
);

interface UnitsInputProps {
  units: number;
  placeholder: string;
  error?: string;
  onChange: (text: string) => void;
}

const UnitsInput = ({ units, placeholder, error, onChange }: UnitsInputProps) => (
  <InputText
    decimals={0}
    errorVal={error}
    keyboardType="numeric"
    limit={MAX_QTY_ALLOWED}
    placeholderHint={placeholder}
    setVal={onChange}
    val={String(units || '')}
  />
);

interface QuantityRowProps {
  label: string;
  units: SubBatchInput;
  isWrong: boolean;
  onChange: (text: string, isDamaged: boolean) => void;
  onShowDamaged: () => void;
}

export const QuantityRow = ({ label, units, isWrong, onChange, onShowDamaged }: QuantityRowProps) => (
  <View style={styles.row}>
    <Field label={label}>
      <UnitsInput
        onChange={(text) => onChange(text, false)}
        placeholder={TEXTS.ENTER_QUANTITY}
        units={units.received}
      />
    </Field>
    {units.showDamaged ? (
      <Field label={TEXTS.UNITS_DAMAGED}>
        <UnitsInput
          error={isWrong ? ERROR_TEXTS.DAMAGED_EXCEED_ERROR : undefined}
          onChange={(text) => onChange(text, true)}
          placeholder={TEXTS.ENTER_DAMAGED}
          units={units.damaged}
        />
      </Field>
    ) : (
      <View style={styles.besideField}>
        <Link
          onPress={onShowDamaged}
          text={TEXTS.DAMAGED_UNITS_RECEIVED}
          textStyle={[styles.quiet, styles.underlined]}
        />
      </View>
    )}
  </View>
);
