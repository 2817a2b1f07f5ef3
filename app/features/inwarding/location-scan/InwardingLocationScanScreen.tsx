import { StyleSheet, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { InwardingErrorPopup } from '@/components/reusable/InwardingErrorPopup';
import { ItemCard } from '@/components/reusable/ItemCard';
import { ButtonSize, ButtonType, ReusableButton } from '@/components/reusable/ReusableButton';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { PlusIcon } from '@/components/theme/icons';
import { FullScreenNudge } from '../components/FullScreenNudge';
import { getSkuIDFormatted, getSkuImage, getSkuName, getSkuVariant } from '../inwardingRules';
import { INWARDING_TEST_IDS } from '../testIds';
import { INWARDING_TEXTS } from '../texts';
import { InwardingLocationList } from './InwardingLocationList';
import { useInwardingLocationScanScreenController } from './useInwardingLocationScanScreenController';

const TEST_ID = INWARDING_TEST_IDS.LOCATION_SCAN_SCREEN;

/** The item in hand and the locations that take it. */
export function InwardingLocationScanScreen() {
  const scan = useInwardingLocationScanScreenController();
  const { ongoingTask, showButtonLoading, showErrorPopup } = scan;
  return (
    <View style={styles.screen}>
      {scan.enableScan && <HiddenInputWithoutDebounce onScanned={scan.onQrCodeScanned} />}
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={scan.onBackPress}
        title={INWARDING_TEXTS.PUTAWAY_LOCATION}
      />
      <View style={styles.item}>
        <ItemCard
          enableShadow
          imageUrl={getSkuImage(ongoingTask)}
          qty={scan.remainingInwardableQty}
          shortDescription={getSkuIDFormatted(ongoingTask?.task_payload)}
          title={getSkuName(ongoingTask)}
          variant={getSkuVariant(ongoingTask)}
        />
      </View>
      <InwardingLocationList itemList={scan.ongoingTaskInwards} storeFloorConfig={scan.storeFloorConfig} />
      {scan.showAddNewLocationButton && (
        <View style={styles.footer}>
          <ReusableButton
            backgroundColor={Colors.WHITE}
            buttonSize={ButtonSize.SMALL}
            buttonType={ButtonType.RIGHT_LABEL}
            onPress={scan.addNewLocation}
            rightLabelIcon={<PlusIcon color={COLOR_TOKENS.PRIMARY.ORANGE_1} height={20} width={20} />}
            testId={TEST_ID.ADD_NEW_LOCATION_CTA}
            title={INWARDING_TEXTS.SCAN_QR_CODE_AND_ADD_NEW_LOCATION}
            titleColor={COLOR_TOKENS.PRIMARY.ORANGE_1}
          />
        </View>
      )}
      {scan.showCompletedCta && (
        <View style={styles.footer}>
          <ReusableButton
            disable={showButtonLoading}
            isLoading={showButtonLoading}
            onPress={scan.onComplete}
            testId={TEST_ID.CONFIRM}
            title={INWARDING_TEXTS.COMPLETE_AND_GO_NEXT_ITEM}
          />
        </View>
      )}
      <InwardingErrorPopup
        ctaText={showErrorPopup?.ctaText}
        errorMessage={showErrorPopup?.errMsg}
        noOfLines={0}
        onClose={scan.closeErrorPopup}
        show={showErrorPopup !== null}
      />
      {scan.showPartialCompleteNudge && <FullScreenNudge nudgeText={INWARDING_TEXTS.ITEM_PUTWAY_COMPLETE} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  item: { paddingHorizontal: 16, paddingTop: 8 },
  footer: { padding: 16 },
});
