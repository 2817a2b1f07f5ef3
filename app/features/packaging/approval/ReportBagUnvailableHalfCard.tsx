import { StyleSheet, View } from 'react-native';
import { HalfCard } from '@/components/reusable/HalfCard';
import { InfoPanel } from '@/components/reusable/InfoPanel';
import { ItemCard } from '@/components/reusable/ItemCard';
import { InfoIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { getImage } from '@/orders/packaging/bagRules';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import type { PackagingBag } from '@/orders/packaging/types';
import { getItemCardTitle } from './packagingReviewRules';

const { PACKAGING_APPROVAL, TEXTS } = PACKAGING_TEXTS;

const HEIGHT = 420;

interface ReportBagUnvailableHalfCardProps {
  itemToBeReported: PackagingBag | null;
  resetItemToBeReported: () => void;
  handleConfirmBagUnavailable: () => void;
  isItemBeingReported: boolean;
}

/** Asks whether a manager shall decide on a bag that isn't at hand. */
export function ReportBagUnvailableHalfCard({
  itemToBeReported: bag,
  resetItemToBeReported,
  handleConfirmBagUnavailable,
  isItemBeingReported,
}: ReportBagUnvailableHalfCardProps) {
  if (!bag) return null;
  return (
    <HalfCard
      height={HEIGHT}
      firstCta={{
        isDisabled: isItemBeingReported,
        onPress: () => resetItemToBeReported(),
        title: TEXTS.GO_BACK,
      }}
      secondCta={{
        isLoading: isItemBeingReported,
        onPress: handleConfirmBagUnavailable,
        title: TEXTS.CONFIRM_SMALL,
      }}
      title={PACKAGING_APPROVAL.REPORT_UNAVAILABLE}
    >
      <View style={styles.content}>
        <ItemCard
          enableShadow
          imageUrl={getImage(bag)}
          qty={bag.quantity}
          title={getItemCardTitle(bag)}
          titleStyle={styles.title}
        />
        <InfoPanel
          description={PACKAGING_APPROVAL.REPORT_UNAVAILABLE_NOTE}
          iconSize={20}
          InfoIcon={InfoIcon}
        />
      </View>
    </HalfCard>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16, paddingBottom: 0 },
  title: { ...typographyStyles.titleLarge, lineHeight: 20 },
});
