import { StyleSheet, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInput } from '@/components/reusable/HiddenInput';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { format } from '@/core/utils/stringUtils';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { BagUnderWay } from '../components/BagUnderWay';
import { EnterTextHalfCard } from '../components/EnterTextHalfCard';
import { ManualScanButtonView } from '../components/ManualScanButtonView';
import { PackagingList } from '../components/PackagingList';
import { ScanMoreBagsCard } from '../components/ScanMoreBagsCard';
import { GiftBagErrorPopup } from './GiftBagErrorPopup';
import { IceBagNudge } from './IceBagNudge';
import { PackagingTransitionNudge } from './PackagingTransitionNudge';
import { ScanGiftBag } from './ScanGiftBag';
import { usePackagingGiftBagController } from './usePackagingGiftBagController';

const { CONFIRM_PACKAGING, GIFT_BAG_HEADER, HEADER_TITLE_FORMAT, ORDER } = PACKAGING_TEXTS.TEXTS;

/** Packs an order, or what is left of it, in gift bags. */
export function PackagingGiftBagScreen() {
  const { giftpackagingState, giftBagRecommendation, errorPopupData, ...gift } =
    usePackagingGiftBagController();

  if (gift.showIceBagNudge && !giftpackagingState.isIceBagNudgeShown) {
    return <IceBagNudge onClose={gift.goBack} onConfirm={gift.onIceBagNudgeConfirm} />;
  }
  if (giftpackagingState.showTransitionScreen) {
    return (
      <PackagingTransitionNudge
        handleShowTransitionScreen={gift.handleShowTransitionScreen}
        isConfirming={gift.isConfirming}
        onConfirmPackaging={gift.onConfirmPackaging}
        orderId={gift.orderId}
      />
    );
  }
  return (
    <View style={styles.screen}>
      {gift.isFocused && giftpackagingState.enableScan && <HiddenInput onScanned={gift.onQrCodeScan} />}
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        action2CustomUI={<ManualScanButtonView onPress={gift.toggleManualEnterPage} />}
        action2Type={ActionType.CHILDREN}
        onAction1={gift.goBack}
        subTitle={format(HEADER_TITLE_FORMAT, ORDER, gift.orderId)}
        title={GIFT_BAG_HEADER}
      />
      {gift.isNoGiftBagScanned ? (
        giftBagRecommendation && <ScanGiftBag item={giftBagRecommendation} />
      ) : (
        <>
          <ScanMoreBagsCard />
          <PackagingList
            list={gift.getProcessedGiftbags()}
            loadingItemId={giftpackagingState.loadingItemId}
            onUndoClick={gift.onUndoScan}
            shouldDisableLastItemUndo
          />
          <Button
            defaultColor={Colors.Orange}
            onPress={() => gift.handleShowTransitionScreen(true)}
            style={styles.button}
            title={CONFIRM_PACKAGING}
          />
        </>
      )}
      {gift.isIssuing && <BagUnderWay />}
      {errorPopupData && <GiftBagErrorPopup {...errorPopupData} onClose={gift.handlePopupClose} />}
      {giftpackagingState.manualEnterEnabled && (
        <EnterTextHalfCard
          onQrReceived={gift.onQrReceived}
          orderId={gift.orderId}
          showReusable={false}
          toggleManualEnterPage={gift.toggleManualEnterPage}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  button: { borderRadius: 0, height: 58 },
});
