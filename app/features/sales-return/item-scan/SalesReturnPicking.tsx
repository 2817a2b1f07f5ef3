import { StyleSheet, Text, View } from 'react-native';
import { FailedToLoadListView } from '@/components/reusable/FailedToLoadListView';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInput } from '@/components/reusable/HiddenInput';
import { Loader } from '@/components/reusable/Loader';
import { ManualBarcode } from '@/components/reusable/ManualBarcode';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import { DateFormat, formatDateTimeToSpecificFormat } from '@/core/utils/dateUtils';
import { getPreFixNumber, getTrimmedOrderNumber } from '../salesReturnRules';
import { SRE_ERROR_TEXTS, TEXTS } from '../texts';
import { InwardingReviewTask } from './InwardingReviewTask';
import { PickingContainer } from './PickingContainer';
import { SalesReturnVariants } from './SalesReturnVariants';
import { ScanIndicator, ScanIndicatorNudge } from './ScanPrompts';
import { useSalesReturnPickingController } from './useSalesReturnPickingController';

const ATTACHED_CHARACTERS = 4;

/** Here the worker takes back the items of a returned order, scan by scan. */
export function SalesReturnPicking() {
  const scan = useSalesReturnPickingController();
  const { orderId, orderDate, currentScanningItem, itemVariants, isInwardingFlowEnabled } = scan;
  if (currentScanningItem) {
    return (
      <InwardingReviewTask
        barcodeScanHandler={scan.barcodeScanHandler}
        currentScanningItem={currentScanningItem}
        enableScan={scan.enableScan}
        isConfirming={scan.isConfirming}
        isFocused={scan.isFocused}
        isInwardingFlowEnabled={isInwardingFlowEnabled}
        isLoading={scan.isLoading}
        onClose={scan.resetSelectedItem}
        onConfirm={scan.onTaskQCConfirm}
        orderId={orderId}
        reducedSelectedQuantity={scan.reducedSelectedQuantity}
      />
    );
  }
  if (scan.isLoading) return <Loader />;
  if (scan.haveItemsFailed) {
    return (
      <View style={styles.screen}>
        <HeaderBarCustom2
          action1Type={ActionType.BACK}
          onAction1={scan.onBackPress}
          title={TEXTS.ORDER_HASH + orderId}
        />
        <View style={styles.failure}>
          <FailedToLoadListView
            buttonTitle={BUTTON_TEXTS.TRY_AGAIN}
            onPress={scan.fetchItems}
            title={SRE_ERROR_TEXTS.FAILED_TO_FETCH_ITEMS}
          />
        </View>
      </View>
    );
  }
  return (
    <View style={styles.screen}>
      {scan.enableScan && scan.isFocused && <HiddenInput onScanned={scan.barcodeScanHandler} />}
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        action2CustomUI={<Text style={styles.action}>{BUTTON_TEXTS.SCANNING_ISSUES}</Text>}
        action2Type={ActionType.CHILDREN}
        attachedTitleText={getTrimmedOrderNumber(orderId, ATTACHED_CHARACTERS)}
        attachedTitleTextStyle={styles.attachedTitle}
        nosOfLines={1}
        onAction1={scan.onBackPress}
        onAction2={() => scan.updateManualQRModal(true)}
        subTitle={orderDate ? formatDateTimeToSpecificFormat(orderDate, DateFormat.DAY_WITH_TIME) : ''}
        title={getPreFixNumber(orderId, ATTACHED_CHARACTERS, TEXTS.ORDER_HASH)}
        titleStyle={styles.title}
      />
      {scan.showScanNudge && !itemVariants ? <ScanIndicator /> : <ScanIndicatorNudge />}
      <PickingContainer
        completeJobHandler={scan.completeSalesReturnHandler}
        isCompleting={scan.isCompleting}
        isInwardingFlowEnabled={isInwardingFlowEnabled}
        latestIndex={scan.latestIndex}
        salesReturnItemList={scan.salesReturnItemList}
      />
      {scan.showManualQrModal && (
        <ManualBarcode
          onConfirmHandler={scan.onBarcodeScanned}
          updateManualQRModal={scan.updateManualQRModal}
        />
      )}
      {itemVariants && (
        <SalesReturnVariants
          onChooseVariant={scan.onChooseVariant}
          onResetVariant={scan.closeVaraints}
          skus={itemVariants}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  failure: { flex: 1, justifyContent: 'center' },
  action: { ...typographyStyles.normalTextBold, color: COLOR_TOKENS.PRIMARY.ORANGE_1 },
  // Smaller than other titles, so that a long id fits on one line, and its last characters stand out.
  title: { fontSize: Fonts.Size.Normal },
  attachedTitle: { color: COLOR_TOKENS.PRIMARY.ORANGE_1 },
});
