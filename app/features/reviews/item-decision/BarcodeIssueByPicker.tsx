import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { ItemDetailsCard } from '@/components/reusable/ItemDetailsCard';
import { useScrollToNewest } from '@/components/reusable/useScrollToNewest';
import { BarcodeSymbol } from '@/components/theme/illustrations';
import { ReviewApprovalReason } from '@/core/texts/reviewVocabulary';
import { TEXTS } from '@/core/texts/texts';
import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import type { ReviewSku } from '../types';
import { styles } from './itemDecision.styles';
import { RadioButtonLarge } from './RadioButtonLarge';
import { ReviewSkuCard } from './ReviewSkuCard';

const { ITEM_REVIEWS_FLOW } = TEXTS;

const CatalogueCard = ({ sku }: { sku: DynamicShelfLifeSku }) => (
  <ItemDetailsCard
    description={sku.attributes?.productShortDescription}
    id={sku.id}
    imgUrl={sku.images}
    isCompleted
    mfgDate={sku.expiryDate}
    pricePerUnit={sku.price}
    showWhiteBG
    style={styles.card}
    title={sku.attributes?.productName}
    weight={sku.variant}
  >
    <View style={styles.barcodeStrip}>
      <BarcodeSymbol height={16} width={26} />
      <Text style={styles.barcode}>{sku.barCodes?.[0]}</Text>
    </View>
  </ItemDetailsCard>
);

interface Props {
  item: ReviewSku;
  /** Absent until the catalogue has answered. */
  lookupSkuList?: DynamicShelfLifeSku[];
  /** Stands in for the answer until there is one. */
  lookupState: ReactNode;
  /** Absent while there is nothing to decide on yet. */
  buttons?: ReactNode;
  issueTypeReason: string;
  setIssueTypeReason: (reason: string) => void;
}

/** An item whose barcode leads to another one, or nowhere. */
export function BarcodeIssueByPicker({ item, lookupSkuList, lookupState, buttons, ...reason }: Props) {
  const isKnown = Boolean(lookupSkuList?.length);
  // Without an item to compare, the page scrolls to its end, which says why, and may offer to try again.
  const scrolling = useScrollToNewest(buttons && !isKnown ? 1 : 0);
  return (
    <>
      <ScrollView {...scrolling} contentContainerStyle={styles.column} style={styles.list}>
        <Text accessibilityRole="header" style={styles.title}>
          {ITEM_REVIEWS_FLOW.ITEM_IN_THE_ORDER}
        </Text>
        <View style={styles.frame}>
          <ReviewSkuCard sku={item} />
        </View>
        <Text accessibilityRole="header" style={styles.subTitle}>
          {ITEM_REVIEWS_FLOW.ITEM_IN_CATALOG}
        </Text>
        {!lookupSkuList && lookupState}
        {lookupSkuList && (
          <View style={styles.frame}>
            {isKnown ? (
              lookupSkuList.map((sku) => <CatalogueCard key={sku.id} sku={sku} />)
            ) : (
              <Text style={styles.note}>{ITEM_REVIEWS_FLOW.NO_ITEMS_FOUND_IN_CATALOG}</Text>
            )}
          </View>
        )}
        {isKnown && (
          <>
            <Text accessibilityRole="header" style={styles.title}>
              {ITEM_REVIEWS_FLOW.ISSUE_TYPE}
            </Text>
            <RadioButtonLarge
              onSelect={reason.setIssueTypeReason}
              option1={ReviewApprovalReason.WRONG_BARCODE}
              option2={ReviewApprovalReason.TECH_ISSUE}
              selectedOption={reason.issueTypeReason}
            />
            {buttons}
          </>
        )}
      </ScrollView>
      {buttons && !isKnown && <View style={styles.buttonsAtBottom}>{buttons}</View>}
    </>
  );
}
