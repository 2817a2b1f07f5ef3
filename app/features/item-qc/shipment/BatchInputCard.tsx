import { Text, View } from 'react-native';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { BUTTON_TEXTS, SYMBOL_TEXTS, TEXTS } from '@/core/texts/texts';
import type { LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import { InputTypeKey } from '@/task-service/tasks/taskVocabulary';
import { getDeltaFromSKUInfoSafely, getEditableFields, getQcCounts } from '../qcRules';
import { styles } from './BatchInputCard.styles';
import { DateField, Field, Link, MrpChoice, PriceInput, QuantityRow } from './batchFields';
import { hasTooManyDamaged } from './batchRules';
import { type BatchEdits, NO_DROP_DOWN, type SkuMappingConfigEntry } from './types';

interface BatchInputCardProps extends BatchEdits {
  item: LoaderTaskItem;
  index: number;
  arrayLength: number;
  skuMappingConfig: readonly SkuMappingConfigEntry[];
  isDsdShipment: boolean;
  /** Whether the store allows changes of dates and prices. Doesn't count for a direct shipment. */
  isInwardingDetailsEditable: boolean;
  mrpLookupLoading: boolean;
  mrpDropDownId: number;
}

/** The date, prices and units of one batch. */
export function BatchInputCard({
  item,
  index,
  arrayLength,
  skuMappingConfig,
  isDsdShipment,
  isInwardingDetailsEditable,
  mrpLookupLoading,
  mrpDropDownId,
  ...edits
}: BatchInputCardProps) {
  const row = skuMappingConfig[index];
  if (!row) return null;
  const fields = getEditableFields(item);
  const mayEdit = (flag?: boolean | null) => Boolean(flag) && (isDsdShipment || isInwardingDetailsEditable);
  const prices = item.price_list ?? [];
  const lacksMrp = row.unlocked.mrp && prices.length === 0;
  const isMrpEditable = (lacksMrp || mayEdit(fields.is_mrp_editable)) && !mrpLookupLoading;
  const hasChoice = isDsdShipment && isMrpEditable && prices.length > 0;
  const { received, damaged } = getQcCounts(item);
  const isOneOfSeveral = arrayLength > 1;
  const isChoosing = mrpDropDownId === index;
  const mrpError = row.showMRPExceedError && ERROR_TEXTS.MRP_EXCEED_ERROR;
  const costError = row.showInvoicePriceExceedError && ERROR_TEXTS.INVOICE_EXCEED_ERROR;
  const onTyped = (input: InputTypeKey, text: string) =>
    edits.onTextInputChange(item.sku_id, index, input, text);
  return (
    <View style={styles.card} testID="batchInputCard">
      {isOneOfSeveral && (
        <Text accessibilityRole="header" style={styles.title}>{`${TEXTS.BATCH} ${index + 1}`}</Text>
      )}
      <DateField
        batch={item}
        isEditable={row.unlocked.date || mayEdit(fields.is_expiry_date_editable)}
        onChangeType={() =>
          edits.setShowBottomSheetConfirmation({ isVisible: true, value: item.date_type, id: index })
        }
        onPress={() =>
          edits.showDatepicker(
            index,
            item.expiry_date ?? '',
            item.date_type || undefined,
            item.shelf_life_days || 0,
            getDeltaFromSKUInfoSafely(item),
          )
        }
        row={row}
      />
      <View style={styles.row}>
        <Field label={TEXTS.MRP}>
          <View>
            <PriceInput
              batch={item}
              // A direct shipment has no cost field. But a wrong cost stops the QC, so its error shows here.
              error={mrpError || (isDsdShipment && costError)}
              isEditable={isMrpEditable}
              onChange={(text) => onTyped(InputTypeKey.MRP, text)}
              placeholder={TEXTS.ENTER_MRP}
              price={item.price ?? 0}
              style={hasChoice && styles.besideArrow}
            />
            {hasChoice && (
              <MrpChoice
                chosen={item.price ?? 0}
                isOpen={isChoosing}
                onChoose={(mrp) => {
                  edits.setMrpDropdownId(NO_DROP_DOWN);
                  edits.setSelectedMrpFromDropdown(mrp, prices, index);
                }}
                onToggle={() => edits.setMrpDropdownId(isChoosing ? NO_DROP_DOWN : index)}
                prices={prices}
              />
            )}
          </View>
        </Field>
        {isDsdShipment ? (
          <View style={styles.besideField}>
            {row.isMrpMissing && (
              <Link
                disabled={mrpLookupLoading}
                onPress={() => edits.lookUpMrpAgain(index)}
                text={TEXTS.RETRY}
              />
            )}
          </View>
        ) : (
          <Field label={TEXTS.COST_PRICE_SM}>
            <PriceInput
              batch={item}
              error={costError}
              isEditable={row.unlocked.cost || mayEdit(fields.is_invoice_price_editable)}
              onChange={(text) => onTyped(InputTypeKey.INVOICE_PRICE, text)}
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
          onTyped(isDamaged ? InputTypeKey.DAMAGEDF_UNITS : InputTypeKey.RECEIVED_QTY, text)
        }
        onShowDamaged={() => edits.onShowUnitsDamagedClick(item.sku_id, index)}
        units={{ received, damaged, showDamaged: row.showDamagedInput }}
      />
      {row.batches.map((units, part) => (
        <QuantityRow
          isWrong={hasTooManyDamaged(units)}
          key={part}
          label={TEXTS.ADD}
          onChange={(text, isDamaged) => edits.onInputChangeWithinBatch(index, part, text, isDamaged)}
          onShowDamaged={() => edits.showDamagedInputWithinBatch(index, part)}
          units={units}
        />
      ))}
      <View style={styles.spread}>
        {isOneOfSeveral && (
          <Link
            onPress={() => edits.onRemoveSkuBatch(item.sku_id, index)}
            text={`${TEXTS.REMOVE_BATCH} ${index + 1}`}
            textStyle={[styles.red, styles.underlined]}
          />
        )}
        {row.batches.length > 0 ? (
          <Link
            onPress={() => edits.mergeSubBatches(index)}
            style={styles.toTheRight}
            text={BUTTON_TEXTS.SAVE}
          />
        ) : (
          <Link
            disabled={received === 0}
            onPress={() => edits.addToThisBatch(index)}
            style={styles.toTheRight}
            text={`${SYMBOL_TEXTS.PLUS} ${TEXTS.ADD_TO_BATCH}`}
          />
        )}
      </View>
    </View>
  );
}
