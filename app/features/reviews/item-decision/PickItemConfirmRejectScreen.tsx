import { ActivityIndicator, Text, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInput } from '@/components/reusable/HiddenInput';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { ReviewIssueType } from '@/core/texts/reviewVocabulary';
import { BUTTON_TEXTS, TEXTS } from '@/core/texts/texts';
import { AutoCloseImpression } from '@/task-service/components/AutoCloseImpression';
import { ItemAlreadyPlaced } from '@/task-service/components/ItemAlreadyPlaced';
import { convertItemReviewSkuToSkuInfo } from '../reviewRules';
import type { ReviewSku } from '../types';
import { BarcodeIssueByPicker } from './BarcodeIssueByPicker';
import { DecisionButtons } from './DecisionButtons';
import { styles } from './itemDecision.styles';
import { RemoveItemByPicker } from './RemoveItemByPicker';
import { ReviewSkuCard } from './ReviewSkuCard';
import { usePickItemConfirmRejectController } from './usePickItemConfirmRejectController';

const { ITEM_REVIEWS_FLOW } = TEXTS;

const ScanToConfirm = ({ item, isConfirming }: { item: ReviewSku; isConfirming: boolean }) => (
  <View style={styles.column}>
    <Text accessibilityRole="header" style={styles.title}>
      {ITEM_REVIEWS_FLOW.SCAN_ITEM_TO_PICKUP}
    </Text>
    <ReviewSkuCard sku={item} />
    {isConfirming && <ActivityIndicator color={Colors.Orange} size="large" style={styles.waiting} />}
  </View>
);

const LookupState = ({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) =>
  hasFailed ? (
    <View style={styles.frame}>
      <Text style={styles.note}>{ERROR_TEXTS.FAILED_TO_FETCH_SKU_WITH_BARCODE}</Text>
      <Button
        defaultColor={Colors.Orange}
        onPress={onRetry}
        style={styles.retry}
        title={BUTTON_TEXTS.TRY_AGAIN}
      />
    </View>
  ) : (
    <ActivityIndicator color={Colors.Orange} size="large" style={styles.waiting} />
  );

/** Where a manager settles what a picker reported about one item. */
export function PickItemConfirmRejectScreen() {
  const decision = usePickItemConfirmRejectController();
  const { item, isScanMode, isDone, wrongScan, lookupSkuList, hasLookupFailed } = decision;

  const renderButtons = (confirmText: string) => (
    <DecisionButtons
      confirmText={confirmText}
      isConfirmDisabled={decision.isLookingUp || hasLookupFailed}
      isConfirming={decision.isConfirming}
      isRejecting={decision.isRejecting}
      onConfirm={decision.handleConfirmPress}
      onReject={decision.reject}
    />
  );

  return (
    <View style={styles.screen}>
      <HeaderBarCustom2 action1Type={ActionType.BACK} hideShadow onAction1={decision.goBack} />
      {isScanMode && !isDone && <HiddenInput onScanned={decision.handleScan} />}
      {isScanMode && item && <ScanToConfirm isConfirming={decision.isConfirming} item={item} />}
      {item?.issueType === ReviewIssueType.REMOVE_ITEM && (
        <RemoveItemByPicker buttons={renderButtons(ITEM_REVIEWS_FLOW.CONFIRM_REMOVAL)} item={item} />
      )}
      {item?.issueType === ReviewIssueType.BARCODE_ISSUE && !isScanMode && (
        <BarcodeIssueByPicker
          buttons={(lookupSkuList || hasLookupFailed) && renderButtons(ITEM_REVIEWS_FLOW.CONFIRM_ITEM)}
          issueTypeReason={decision.reason}
          item={item}
          lookupSkuList={lookupSkuList}
          lookupState={<LookupState hasFailed={hasLookupFailed} onRetry={decision.lookUp} />}
          setIssueTypeReason={decision.setReason}
        />
      )}
      <ItemAlreadyPlaced
        barcode={wrongScan}
        isVisible={wrongScan !== ''}
        onClose={decision.closeWrongScan}
        text={ITEM_REVIEWS_FLOW.SCAN_REPORTED_BARCODE}
      />
      {isDone && item && (
        <AutoCloseImpression
          hideExpiry
          itemPlaced={convertItemReviewSkuToSkuInfo(item)}
          noOpacityBG
          onClose={decision.leave}
          placedText={isScanMode ? 'ITEM_PICKED' : 'ITEM_REMOVED'}
        />
      )}
    </View>
  );
}
