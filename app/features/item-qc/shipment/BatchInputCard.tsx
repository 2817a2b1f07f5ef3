import { Text, View } from 'react-native';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { BUTTON_TEXTS, SYMBOL_TEXTS, TEXTS } from '@/core/texts/texts';
import { getEditableFields } from '@/features/loader/qcRules';
import { getQcCounts } from '@/features/loader/taskRecords';
import type { LoaderTaskItem } from '@/features/loader/taskTypes';
import { InputTypeKey } from '@/features/loader/taskVocabulary';
import { styles } from './BatchInputCard.styles';
import { DateField, Field, Link, MrpChoice, PriceInput, QuantityRow } from './batchFields';
import { hasTooManyDamaged } from './batchRules';
import type { SkuMappingConfigEntry } from './types';

/** What can be done to one batch. `part` is the position of one of its further quantity lines. */
export interface BatchEdits {
  showDatepicker: () => void;
  showDateTypes: () => void;
  toggleMrpDropdown: () => void;
  setSelectedMrpFromDropdown: (mrp: number, prices: number[]) => void;
  onTextInputChange: (input: InputTypeKey, text: string) => void;
  onShowUnitsDamagedClick: () => void;
  onRemoveSkuBatch: () => void;
  addToThisBatch: () => void;
  mergeSubBatches: () => void;
  onInputChangeWithinBatch: (part: number, text: string, isDamaged: boolean) => void;
  showDamagedInputWithinBatch: (part: number) => void;
}

interface BatchInputCardProps {
  item: LoaderTaskItem;
  index: number;
  arrayLength: number;
  skuMappingConfig: SkuMappingConfigEntry;
  isDsdShipment: boolean;
  /** The store's leave to change dates and prices. A direct shipment doesn't need it. */
  isInwardingDetailsEditable: boolean;
  mrpLookupLoading: boolean;
  mrpDropDownId: number;
  edits: BatchEdits;
}

/** The date, prices and units of one batch. */
export function BatchInputCard({
  item,
  index,
  arrayLength,
  skuMappingConfig: row,
  isDsdShipment,
  isInwardingDetailsEditable,
  mrpLookupLoading,
  mrpDropDownId,
  edits,
}: BatchInputCardProps) {
  const fields = getEditableFields(item);
  const mayEdit = (flag?: boolean | null) => Boolean(flag) && (isDsdShipment || isInwardingDetailsEditable);
  const isMrpEditable = mayEdit(fields.is_mrp_editable) && !mrpLookupLoading;
  const prices = item.price_list ?? [];
  const hasChoice = isDsdShipment && isMrpEditable && prices.length > 0;
  const { received, damaged } = getQcCounts(item);
  const isOneOfSeveral = arrayLength > 1;
  return (
    <View style={styles.card} testID="batchInputCard">
      {isOneOfSeveral && (
        <Text accessibilityRole="header" style={styles.title}>{`${TEXTS.BATCH} ${index + 1}`}</Text>
      )}
      <DateField
        batch={item}
        isEditable={mayEdit(fields.is_expiry_date_editable)}
        onChangeType={edits.showDateTypes}
        onPress={edits.showDatepicker}
        row={row}
      />
      <View style={styles.row}>
        <Field label={TEXTS.MRP}>
          <View>
            <PriceInput
              batch={item}
              error={row.showMRPExceedError && ERROR_TEXTS.MRP_EXCEED_ERROR}
              isEditable={isMrpEditable}
              onChange={(text) => edits.onTextInputChange(InputTypeKey.MRP, text)}
              placeholder={TEXTS.ENTER_MRP}
              price={item.price ?? 0}
              style={hasChoice && styles.besideArrow}
            />
            {hasChoice && (
              <MrpChoice
                chosen={item.price ?? 0}
                isOpen={mrpDropDownId === index}
                onChoose={(mrp) => edits.setSelectedMrpFromDropdown(mrp, prices)}
                onToggle={edits.toggleMrpDropdown}
                prices={prices}
              />
            )}
          </View>
        </Field>
        {isDsdShipment ? (
          <View style={styles.half} />
        ) : (
          <Field label={TEXTS.COST_PRICE_SM}>
            <PriceInput
              batch={item}
              error={row.showInvoicePriceExceedError && ERROR_TEXTS.INVOICE_EXCEED_ERROR}
              isEditable={mayEdit(fields.is_invoice_price_editable)}
              onChange={(text) => edits.onTextInputChange(InputTypeKey.INVOICE_PRICE, text)}
              placeholder={TEXTS.ENTER_PRICE}
              price={item.invoice_price ?? 0}
            />
          </Field>
        )}
      </View>
      <QuantityRow
        isWrong={row.showDamagedExceedError}
        label={TEXTS.RECEIVED_QTY}
        onChange={(text, isDamaged) =>
          edits.onTextInputChange(isDamaged ? InputTypeKey.DAMAGEDF_UNITS : InputTypeKey.RECEIVED_QTY, text)
        }
        onShowDamaged={edits.onShowUnitsDamagedClick}
        units={{ received, damaged, showDamaged: row.showDamagedInput }}
      />
      {row.batches.map((units, part) => (
        <QuantityRow
          isWrong={hasTooManyDamaged(units)}
          key={part}
          label={TEXTS.ADD}
          onChange={(text, isDamaged) => edits.onInputChangeWithinBatch(part, text, isDamaged)}
          onShowDamaged={() => edits.showDamagedInputWithinBatch(part)}
          units={units}
        />
      ))}
      <View style={styles.spread}>
        {isOneOfSeveral && (
          <Link
            onPress={edits.onRemoveSkuBatch}
            text={`${TEXTS.REMOVE_BATCH} ${index + 1}`}
            textStyle={[styles.red, styles.underlined]}
          />
        )}
        {row.batches.length > 0 ? (
          <Link onPress={edits.mergeSubBatches} style={styles.toTheRight} text={BUTTON_TEXTS.SAVE} />
        ) : (
          <Link
            disabled={received === 0}
            onPress={edits.addToThisBatch}
            style={styles.toTheRight}
            text={`${SYMBOL_TEXTS.PLUS} ${TEXTS.ADD_TO_BATCH}`}
          />
        )}
      </View>
    </View>
  );
}
