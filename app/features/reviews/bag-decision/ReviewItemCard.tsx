import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemCard } from '@/components/reusable/ItemCard';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { TEXTS } from '@/core/texts/texts';
import { getBagTitleName } from '../reviewRules';
import type { PackagingReviewSku } from '../types';

const { APPROVE, REJECT } = TEXTS.PACKAGING_REVIEWS_FLOW;

interface Props {
  item: PackagingReviewSku;
  handleCTA: (item: PackagingReviewSku, isApproval: boolean) => void;
}

/** A bag that the picker wants to leave out. */
export const ReviewItemCard = memo(function ReviewItemCard({ item, handleCTA }: Props) {
  const { itemData: bag } = item;
  if (!bag) return null;
  return (
    <View style={styles.card}>
      <ItemCard
        backgroundColor={Colors.WHITE}
        cardFooterProps={{
          showFooter: true,
          addDivider: true,
          footerView: (
            <View style={styles.buttons}>
              <ReusableButton
                backgroundColor={COLOR_TOKENS.SECONDARY.RED_2}
                customStyles={styles.button}
                onPress={() => handleCTA(item, false)}
                textSize={Fonts.Size.Normal}
                title={REJECT}
                titleColor={COLOR_TOKENS.COMMS.NEGATIVE}
              />
              <ReusableButton
                backgroundColor={COLOR_TOKENS.COMMS.POSITIVE}
                customStyles={styles.button}
                onPress={() => handleCTA(item, true)}
                textSize={Fonts.Size.Normal}
                title={APPROVE}
              />
            </View>
          ),
        }}
        imageUrl={bag.images?.[0]}
        qty={bag.quantity}
        title={getBagTitleName(bag)}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  card: { marginBottom: 16 },
  buttons: { flexDirection: 'row', gap: 12, justifyContent: 'flex-end', padding: 12 },
  button: { paddingHorizontal: 20 },
});
