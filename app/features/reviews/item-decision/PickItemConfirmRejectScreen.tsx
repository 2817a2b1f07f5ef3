import { ActivityIndicator, Text, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInput } from '@/components/reusable/HiddenInput';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { ReviewIssueType } from '@/core/texts/reviewVocabulary';
import { BUTTON_TEXTS, TEXTS } from '@/core/texts/texts';
import { AutoCloseImpression } from '@/features/loader/components/AutoCloseImpression';
import { ItemAlreadyPlaced } from '@/features/loader/components/ItemAlreadyPlaced';
import { convertItemReviewSkuToSkuInfo } from '@/features/loader/rackLocationRules';
import type { ReviewSku } from '../types';
import { BarcodeIssueByPicker } from './BarcodeIssueByPicker';
import { DecisionButtons } from './DecisionButtons';
import { styles } from './itemDecision.styles';
import { RemoveItemByPicker } from './RemoveItemByPicker';
import { ReviewSkuCard } from './ReviewSkuCard';
import { usePickItemConfirmRejectController } from './usePickItemConfirmRejectController';

const { ITEM_REVIEWS_FLOW } = TEXTS;

type Controller = ReturnType<typeof usePickItemConfirmRejectController>;

const ScanToConfirm = ({ item, isConfirming }: { item: ReviewSku; isConfirming: boolean }) => (
  <View style={styles.column}>
    <Text accessibilityRole="header" style={styles.title}>
      {ITEM_REVIEWS_FLOW.SCAN_ITEM_TO_PICKUP}
    </Text>
    <ReviewSkuCard sku={item} />
    {isConfirming && <ActivityIndicator color={Colors.Orange} size="large" style={styles.waiting} />}
  </View>
);

const LookupState = ({ hasLookupFailed, isLookingUp, lookUp }: Controller) =>
  hasLookupFailed && !isLookingUp ? (
    <View style={styles.frame}>
      <Text style={styles.note}>{ERROR_TEXTS.FAILED_TO_FETCH_SKU_WITH_BARCODE}</Text>
      <Button
        defaultColor={Colors.Orange}
        onPress={lookUp}
        style={styles.retry}
        title={BUTTON_TEXTS.TRY_AGAIN}
      />
    </View>
  ) : (
    <ActivityIndicator color={Colors.Orange} size="large" style={styles.waiting} />
  );

function Decision({ item, ...decision }: Controller & { item: ReviewSku }) {
  const { lookupSkuList } = decision;
  const renderButtons = (confirmText: string) => (
    <DecisionButtons
      confirmText={confirmText}
      isConfirmDisabled={decision.isLookingUp}
      isConfirming={decision.isConfirming}
      isRejecting={decision.isRejecting}
      onConfirm={decision.handleConfirmPress}
      onReject={decision.reject}
    />
  );
  if (decision.isScanMode) return <ScanToConfirm isConfirming={decision.isConfirming} item={item} />;
  if (item.issueType === ReviewIssueType.REMOVE_ITEM) {
    return <RemoveItemByPicker buttons={renderButtons(ITEM_REVIEWS_FLOW.CONFIRM_REMOVAL)} item={item} />;
  }
  if (item.issueType !== ReviewIssueType.BARCODE_ISSUE) return null;
  return (
    <BarcodeIssueByPicker
      buttons={renderButtons(ITEM_REVIEWS_FLOW.CONFIRM_ITEM)}
      issueTypeReason={decision.reason}
      item={item}
      lookupSkuList={lookupSkuList}
      lookupState={<LookupState {...decision} item={item} />}
      setIssueTypeReason={decision.setReason}
    />
  );
}

/** Where a manager settles what a picker reported about one item. */
export function PickItemConfirmRejectScreen() {
  const controller = usePickItemConfirmRejectController();
  const { item, isScanMode, isDone, wrongScan } = controller;
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2 action1Type={ActionType.BACK} hideShadow onAction1={controller.goBack} />
      {isScanMode && !isDone && <HiddenInput onScanned={controller.handleScan} />}
      {item && <Decision {...controller} item={item} />}
      <ItemAlreadyPlaced
        barcode={wrongScan}
        isVisible={wrongScan !== ''}
        onClose={controller.closeWrongScan}
        text={ITEM_REVIEWS_FLOW.SCAN_REPORTED_BARCODE}
      />
      {isDone && item && (
        <AutoCloseImpression
          hideExpiry
          itemPlaced={convertItemReviewSkuToSkuInfo(item)}
          noOpacityBG
          onClose={controller.leave}
          placedText={isScanMode ? 'ITEM_PICKED' : 'ITEM_REMOVED'}
        />
      )}
    </View>
  );
}
