import { StyleSheet, Text, View } from 'react-native';
import { BottomSheet } from '@/components/reusable/BottomSheet';
import { ConfirmFooter } from '@/components/reusable/ConfirmFooter';
import { InfoPanel } from '@/components/reusable/InfoPanel';
import { ItemCard } from '@/components/reusable/ItemCard';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontFamily, Fonts } from '@/components/theme/fonts';
import { WarningTriangleIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { TEXTS } from '@/core/texts/texts';
import { getBagTitleName } from '../reviewRules';
import type { PopUpData } from './usePackagingConfirmRejectController';

const { PACKAGING_REVIEWS_FLOW } = TEXTS;

interface Props {
  popUpData?: PopUpData;
  handleDecline: () => void;
  handleConfirm: (popUpData: PopUpData) => void;
  isLoading: boolean;
}

/** Asks the manager to confirm the decision on a bag. */
export function ReviewPopup({ popUpData, handleDecline, handleConfirm, isLoading }: Props) {
  if (!popUpData) return null;
  const { data, isApproval } = popUpData;
  const { itemData: bag } = data;
  return (
    <BottomSheet hideDagger onClose={handleDecline} onExpand>
      <View style={styles.content}>
        <Text accessibilityRole="header" style={styles.title}>
          {isApproval ? PACKAGING_REVIEWS_FLOW.APPROVING_REMOVAL : PACKAGING_REVIEWS_FLOW.REJECTING_REMOVAL}
        </Text>
        <ItemCard
          extraStyles={styles.card}
          imageUrl={bag.images?.[0]}
          qty={bag.quantity}
          title={getBagTitleName(bag)}
        />
        <InfoPanel
          customTextStyle={styles.note}
          description={
            isApproval ? PACKAGING_REVIEWS_FLOW.APPROVAL_NOTE : PACKAGING_REVIEWS_FLOW.REJECTION_NOTE
          }
          iconSize={15}
          InfoIcon={WarningTriangleIcon}
        />
        <ConfirmFooter
          back={{ onPress: handleDecline, title: PACKAGING_REVIEWS_FLOW.GO_BACK }}
          confirm={{
            isLoading,
            onPress: () => handleConfirm(popUpData),
            title: PACKAGING_REVIEWS_FLOW.CONFIRM,
          }}
          textSize={Fonts.Size.Large}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16 },
  title: typographyStyles.titleLarge,
  card: { borderColor: COLOR_TOKENS.DISABLED.SLATE_15, borderWidth: 1 },
  note: { fontFamily: FontFamily.Gilroy.Bold },
});
