import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { DateDialog } from '@/components/reusable/DateDialog';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Loader } from '@/components/reusable/Loader';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { DoneIcon } from '@/components/theme/icons';
import { useClearOfToast } from '@/components/theme/toastPlace';
import { typographyStyles } from '@/components/theme/typography';
import { ScreenNames } from '@/core/navigation/screenNames';
import { withForegroundCheck } from '@/core/navigation/withForegroundCheck';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { BatchDateType } from '@/core/texts/skuVocabulary';
import { BUTTON_TEXTS, SYMBOL_TEXTS, TEXTS } from '@/core/texts/texts';
import { getTaskStatus } from '@/task-service/tasks/ongoingTaskService';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { MissingQuestion, OpenItemCard } from '../missing/MissingItem';
import type { MissingItem } from '../missing/useMissingItem';
import { BatchInputCard } from './BatchInputCard';
import { Link } from './batchFields';
import { isAddBatchDisabled } from './batchRules';
import { DateTypeSheet } from './DateTypeSheet';
import { SectionOutItemsComponent } from './SectionOutItemsComponent';
import { useItemQCDsdShipmentController } from './useItemQCDsdShipmentController';

const ScannedItem = ({ task, menu }: { task: LoaderTask; menu: MissingItem['menu'] }) => (
  <View style={styles.band}>
    <Text accessibilityRole="header" style={styles.scanned}>
      {TEXTS.ITEM_SCANNED}
    </Text>
    <View>
      <OpenItemCard
        itemCardThreeDotsContainerStyle={styles.menu}
        menu={menu}
        style={styles.card}
        task={task}
      />
      <DoneIcon height={28} style={styles.badge} width={28} />
    </View>
  </View>
);

/** Without the purchase order's numbers the QC can't be ended, and leaving to ask again would drop the form. */
function ProcuringFailure({ onRetry }: { onRetry: () => void }) {
  const clearOfToast = useClearOfToast();
  return (
    <View collapsable={false} ref={clearOfToast} style={styles.failure}>
      <Text style={styles.failureText}>{ERROR_TEXTS.FAILED_TO_GET_PROCURED_SKU_DETAILS}</Text>
      <Link onPress={onRetry} text={TEXTS.RETRY} />
    </View>
  );
}

/** Here a loader or manager enters what was delivered of one item, batch by batch. */
function ShipmentScreen() {
  const qc = useItemQCDsdShipmentController();
  const { form, sections, pickerDate, dateTypeSheet, missing } = qc;
  if (!form) return <Loader testId="waitingForSetupOngoing" />;
  const batches = getTaskItems(form.task);
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2 action1Type={ActionType.CLOSE} hideShadow onAction1={qc.close} />
      <ScrollView keyboardShouldPersistTaps="handled">
        <ScannedItem menu={missing.menu} task={form.task} />
        <View style={styles.form}>
          <Text accessibilityRole="header" style={styles.heading}>
            {TEXTS.FILL_INVENTORY_DETAILS}
          </Text>
          {batches.map((batch, position) => (
            <BatchInputCard
              {...qc.edits}
              arrayLength={batches.length}
              index={position}
              isDsdShipment={qc.isDsd}
              isInwardingDetailsEditable={qc.isInwardingDetailsEditable}
              item={batch}
              key={form.rows[position]?.key}
              mrpDropDownId={qc.mrpDropDownId}
              mrpLookupLoading={qc.mrpLookupLoading}
              skuMappingConfig={form.rows}
            />
          ))}
          <Link
            disabled={isAddBatchDisabled(form.rows)}
            onPress={qc.addBatch}
            style={styles.addBatch}
            text={`${SYMBOL_TEXTS.PLUS} ${TEXTS.ADD_BATCH}`}
          />
        </View>
      </ScrollView>
      {qc.hasProcuringFailed && <ProcuringFailure onRetry={qc.retryProcuring} />}
      {qc.isDoneShown && (
        <Button
          defaultColor={Colors.Orange}
          disabled={qc.isDoneDisabled}
          onPress={qc.openRedOrangeGreenScreen}
          style={styles.done}
          title={BUTTON_TEXTS.ITEM_QC_DONE}
        />
      )}
      {pickerDate && <DateDialog date={pickerDate} onChange={qc.onDateChange} testID="dateTimePicker" />}
      {dateTypeSheet.isVisible && (
        <DateTypeSheet
          current={dateTypeSheet.value || BatchDateType.EXPIRY}
          onChoose={qc.onDateTypeChosen}
          onClose={qc.closeDateTypes}
        />
      )}
      {missing.isAsking && <MissingQuestion {...missing} />}
      {(missing.isReporting || qc.isSubmitting) && <BusyOverlay />}
      {sections && (
        <View style={StyleSheet.absoluteFill}>
          <SectionOutItemsComponent
            {...sections}
            isLoading={qc.isSubmitting}
            onClose={qc.closeSections}
            onSubmit={qc.onItemQCDone}
          />
        </View>
      )}
    </View>
  );
}

export const ItemQCDsdShipmentScreen = withForegroundCheck(
  ScreenNames.ITEM_QC_DSD_SHIPMENT_SCREEN,
  ShipmentScreen,
  getTaskStatus,
);

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.WHITE, flex: 1 },
  band: { backgroundColor: Colors.DarkBlue, gap: 12, paddingHorizontal: 16 },
  scanned: typographyStyles.whiteTitleX,
  card: { paddingHorizontal: 12 },
  // Keeps the menu below the badge.
  menu: { top: 14 },
  badge: { position: 'absolute', right: -8, top: -10 },
  form: { paddingHorizontal: 16, paddingTop: 16 },
  heading: { ...typographyStyles.XLTextBold, color: Colors.DARK_GREY_TITLE },
  addBatch: { alignSelf: 'flex-end' },
  failure: { alignItems: 'center', flexDirection: 'row', gap: 16, paddingHorizontal: 16 },
  failureText: { ...typographyStyles.normalTextMedium, color: Colors.RED, flex: 1 },
  done: { marginBottom: 16, marginHorizontal: 16, marginTop: 8 },
});
