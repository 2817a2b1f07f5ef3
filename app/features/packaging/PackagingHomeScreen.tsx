import { StyleSheet, View } from 'react-native';
import { FailedToLoadListView } from '@/components/reusable/FailedToLoadListView';
import { HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Colors } from '@/components/theme/colors';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import { format } from '@/core/utils/stringUtils';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { PackagingApprovalContainer } from './approval/PackagingApprovalContainer';
import { BagsContainer } from './components/BagsContainer';
import { usePackagingController } from './usePackagingController';

const { ERROR_TEXTS, TEXTS } = PACKAGING_TEXTS;

/** Packs one picked order. */
export function PackagingHomeScreen() {
  const packaging = usePackagingController();
  const { currentPackagingOrderId: orderId } = packaging;

  // Without the order's recommended bags, every scan would look like a wrong one.
  if (packaging.isError && !packaging.packagingRecommendations) {
    return (
      <View style={styles.screen}>
        <HeaderBarCustom2 title={format(TEXTS.HEADER_TITLE_FORMAT, TEXTS.ORDER, orderId)} />
        <View style={styles.failure}>
          <FailedToLoadListView
            buttonTitle={BUTTON_TEXTS.TRY_AGAIN}
            onPress={packaging.loadOrder}
            title={packaging.fetchJobDetailsAPIError || ERROR_TEXTS.FAILED_TO_FETCH_PKG_DATA}
          />
        </View>
      </View>
    );
  }
  return (
    <View style={styles.screen}>
      {packaging.isManagerApprovalFlowEnabled ? (
        <PackagingApprovalContainer
          handleConfirmBagUnavailable={packaging.handleConfirmBagUnavailable}
          handlePackagingBagUnavailable={packaging.handlePackagingBagUnavailable}
          isItemBeingReported={packaging.isItemBeingReported}
          isLoading={packaging.isLoading || packaging.isFetchingReviewStatus}
          itemToReportUnavailability={packaging.itemToReportUnavailability}
          orderId={orderId}
          showReusable={packaging.showReusableByProps}
        />
      ) : (
        <BagsContainer
          fechingJobDetails={packaging.isLoading}
          orderId={orderId}
          showReusable={packaging.showReusableByProps}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  failure: { flex: 1, justifyContent: 'center' },
});
