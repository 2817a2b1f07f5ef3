import { StyleSheet, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { Loader } from '@/components/reusable/Loader';
import { format } from '@/core/utils/stringUtils';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { getPackagingHeaderText } from '../packagingPageRules';
import { usePackaingScanController } from '../usePackaingScanController';
import { EnterTextHalfCard } from './EnterTextHalfCard';
import { FooterContainer } from './FooterContainer';
import { ManualScanButtonView } from './ManualScanButtonView';
import { PackagingList } from './PackagingList';
import { ScanBag } from './ScanBag';
import { ScanMoreBagsCard } from './ScanMoreBagsCard';

const { HEADER_TITLE_FORMAT, ORDER } = PACKAGING_TEXTS.TEXTS;

interface BagsContainerProps {
  orderId: string;
  /** The order is packed in reusable bags. */
  showReusable: boolean;
  fechingJobDetails: boolean;
}

export function BagsContainer({ orderId, showReusable, fechingJobDetails }: BagsContainerProps) {
  const { packagingState, processedItemsPresent, packagingRecommendations, ...scan } =
    usePackaingScanController(showReusable);
  const { isLoading, isCompostableIceBoxFlow, manualEnterEnabled } = packagingState;
  const isNothingScanned = processedItemsPresent.length === 0;
  // Until the order's bags are known, no code could be told from a wrong one.
  const isReady = !fechingJobDetails || packagingRecommendations.length > 0;
  const isBusy = isLoading || fechingJobDetails;

  return (
    <>
      {scan.isFocused && packagingState.enableScan && isReady && (
        <HiddenInputWithoutDebounce onScanned={scan.onQrCodeScan} />
      )}
      <HeaderBarCustom2
        action1Type={ActionType.NONE}
        action2CustomUI={<ManualScanButtonView onPress={scan.toggleManualEnterPage} />}
        action2Type={ActionType.CHILDREN}
        subTitle={format(HEADER_TITLE_FORMAT, ORDER, orderId)}
        title={getPackagingHeaderText(
          manualEnterEnabled,
          packagingState.showReusable,
          isCompostableIceBoxFlow,
          scan.isGiftBagOrder(),
        )}
      />
      {!isNothingScanned && <ScanMoreBagsCard />}
      <View style={styles.bags}>
        {/* The list outlasts the loader, or it would come back at its top, away from the bag just scanned. */}
        <View aria-hidden={isBusy} style={[styles.bags, isBusy && styles.unseen]}>
          {isNothingScanned ? (
            !isBusy && <ScanBag />
          ) : (
            <PackagingList
              list={processedItemsPresent}
              loadingItemId={packagingState.loadingItemId}
              onUndoClick={scan.onRemoveItem}
            />
          )}
        </View>
        {isBusy && <Loader containerStyle={styles.loader} />}
      </View>
      <FooterContainer
        disable={scan.isConfirmBtnDisable}
        disableConfirmButtonClick={scan.disableConfirmButtonClick}
        goBackToOrderScreen={scan.goBackToOrderScreen}
        hideCTA={isNothingScanned}
        isCompostableIceBoxFlow={isCompostableIceBoxFlow}
        isConfirming={scan.isConfirming}
        isGiftBagOrder={scan.isGiftBagOrder}
        manualEnterEnabled={manualEnterEnabled}
        packagingRecommendations={packagingRecommendations}
        showReusable={packagingState.showReusable}
        showReusableSkipPopup={packagingState.showReusableSkipPopup}
        showSkipUi={scan.canSkip}
        skipReusablePackaging={scan.skipReusablePackaging}
        toggleAlertWindow={scan.toggleAlertWindow}
        toggleConfirmPromp={scan.toggleConfirmPromp}
        wrongAlertTitle={packagingState.alertTitle}
        wrongScan={packagingState.wrongScan}
      />
      {manualEnterEnabled && (
        <EnterTextHalfCard
          onQrReceived={(code) => scan.onQrReceived(code, true)}
          orderId={orderId}
          showReusable={packagingState.showReusable}
          toggleManualEnterPage={scan.toggleManualEnterPage}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  bags: { flex: 1 },
  unseen: { opacity: 0, pointerEvents: 'none' },
  loader: { backgroundColor: 'transparent', position: 'absolute' },
});
