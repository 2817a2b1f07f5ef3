import { ScrollView, StyleSheet } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { Loader } from '@/components/reusable/Loader';
import { useScrollToNewest } from '@/components/reusable/useScrollToNewest';
import { Colors } from '@/components/theme/colors';
import { format } from '@/core/utils/stringUtils';
import { getProcessedItems } from '@/orders/packaging/packagingRules';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import type { PackagingBag } from '@/orders/packaging/types';
import { BagUnderWay } from '../components/BagUnderWay';
import { EnterTextHalfCard } from '../components/EnterTextHalfCard';
import { FooterContainer } from '../components/FooterContainer';
import { ManualScanButtonView } from '../components/ManualScanButtonView';
import { ApprovedStatePackagingReviewList } from './ApprovedStatePackagingReviewList';
import { PackagingScanningList } from './PackagingScanningList';
import { getApprovedPackagingRecommendations } from './packagingReviewRules';
import { ReportBagUnvailableHalfCard } from './ReportBagUnvailableHalfCard';
import { ScannedItemModal } from './ScannedItemModal';
import { ScanQRCodeBanner } from './ScanQRCodeBanner';
import { usePackagingPickingScreenController } from './usePackagingPickingScreenController';

const { PACKAGING_APPROVAL, TEXTS } = PACKAGING_TEXTS;

interface PackagingApprovalContainerProps {
  orderId: string;
  /** The order's bags or the first decisions on them are being fetched. */
  isLoading: boolean;
  /** The order is packed in reusable bags. */
  showReusable: boolean;
  /** Opens the report of a bag; without one closes it. */
  handlePackagingBagUnavailable: (bag?: PackagingBag) => void;
  itemToReportUnavailability: PackagingBag | null;
  handleConfirmBagUnavailable: () => void;
  isItemBeingReported: boolean;
}

/** Packs an order in a store where a manager decides on bags that are left out. */
export function PackagingApprovalContainer({
  orderId,
  isLoading,
  showReusable,
  handlePackagingBagUnavailable,
  itemToReportUnavailability,
  handleConfirmBagUnavailable,
  isItemBeingReported,
}: PackagingApprovalContainerProps) {
  const { packagingState, packagingRecommendations, showCompostableBagNudge, ...scan } =
    usePackagingPickingScreenController();
  const scrolling = useScrollToNewest(getProcessedItems(packagingRecommendations).length);
  if (isLoading) return <Loader />;

  const { enableScan, manualEnterEnabled, matchItem } = packagingState;
  const scanner = scan.isFocused && enableScan && (
    <HiddenInputWithoutDebounce onScanned={scan.onQrCodeScan} />
  );
  return (
    <>
      {!matchItem && scanner}
      <HeaderBarCustom2
        action1Type={ActionType.NONE}
        action2CustomUI={
          <ManualScanButtonView chevronIconSize={8} onPress={() => scan.toggleManualEnterPage(true)} />
        }
        action2Type={ActionType.CHILDREN}
        subTitle={format(TEXTS.HEADER_TITLE_FORMAT, TEXTS.ORDER, orderId)}
        title={PACKAGING_APPROVAL.SCAN_BAG_QR_CODE}
      />
      <ScanQRCodeBanner refreshScanInput={scan.refreshScanInput} />
      <ScrollView
        {...scrolling}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        style={styles.bags}
      >
        <ApprovedStatePackagingReviewList
          packagingReviewList={getApprovedPackagingRecommendations(packagingRecommendations)}
        />
        <PackagingScanningList
          handleManualQRCodePrompt={(bag) => scan.toggleManualEnterPage(true, bag)}
          handlePackagingBagUnavailable={handlePackagingBagUnavailable}
          handleUndoItemScan={scan.onRemoveItem}
          isDisabledUndoScan={!scan.canUndo}
          orderId={orderId}
          packagingInventory={scan.packagingInventory}
          packagingRecommendations={packagingRecommendations}
          processedItemsTypes={scan.processedItemsTypes}
          showCompostableBagNudge={showCompostableBagNudge}
        />
      </ScrollView>
      {packagingState.isIssuing && <BagUnderWay />}
      <FooterContainer
        customCTAText={TEXTS.OKAY_GOT_IT}
        disable={!scan.canConfirm}
        disableConfirmButtonClick={scan.disableConfirmButtonClick}
        goBackToOrderScreen={scan.goBackToOrderScreen}
        hideCTA={showCompostableBagNudge}
        isConfirming={scan.isConfirming}
        isGiftBagOrder={scan.isGiftBagOrder}
        manualEnterEnabled={manualEnterEnabled}
        toggleAlertWindow={() => scan.toggleAlertWindow()}
        wrongAlertDescription={packagingState.errorMessageDescription}
        wrongAlertTitle={packagingState.errorMessage}
        wrongScan={packagingState.wrongScan}
      />
      <ReportBagUnvailableHalfCard
        handleConfirmBagUnavailable={handleConfirmBagUnavailable}
        isItemBeingReported={isItemBeingReported}
        itemToBeReported={itemToReportUnavailability}
        resetItemToBeReported={handlePackagingBagUnavailable}
      />
      {manualEnterEnabled && (
        <EnterTextHalfCard
          onQrReceived={(code) => scan.onQrCodeScan(code, true)}
          orderId={orderId}
          showReusable={showReusable}
          toggleManualEnterPage={scan.toggleManualEnterPage}
        />
      )}
      {matchItem && (
        <ScannedItemModal closeScannedNudge={scan.closeScannedNudge} item={matchItem}>
          {scanner}
        </ScannedItemModal>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  bags: { backgroundColor: Colors.DarkBlue, flex: 1 },
  content: { flexGrow: 1, gap: 12, padding: 12 },
});
