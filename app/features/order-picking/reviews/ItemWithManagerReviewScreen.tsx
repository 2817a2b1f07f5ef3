import { ScrollView, Text, TouchableOpacity, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { ItemCard } from '@/components/reusable/ItemCard';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { ChevronIcon } from '@/components/theme/icons';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { ReviewState } from '@/core/texts/reviewVocabulary';
import { distinctKeys } from '@/core/utils/distinctKeys';
import type { ReviewSku } from '@/features/reviews/types';
import { useLeaveGoneOrder } from '@/orders/jobs/useLeaveGoneOrder';
import { CARD_TEXTS } from '../issues/orderLineCard';
import { reviewStateFilterMap } from '../pickingItemRules';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { ORDER_PICKING_TEXTS } from '../texts';
import { PickerTimer } from '../timer/PickerTimer';
import { styles } from './ItemWithManagerReviewScreen.styles';
import { useItemsWithManagerReviewController } from './useItemsWithManagerReviewController';

const SECTIONS = [ReviewState.PENDING, ReviewState.APPROVED, ReviewState.REJECTED];
const TEST_ID = ORDER_PICKING_TEST_IDS.REVIEW_EXPANDED;

/** The items of an order that its picker reported, by the manager's decision. */
export function ItemWithManagerReviewScreen() {
  const close = useClose();
  const route = useRouteWrapper<typeof ScreenNames.ITEMS_WITH_MANAGER_FOR_REVIEW>();
  const { filteredReviewItem, openedSection, setOpenedSection, onReplaceItem, isLoading } =
    useItemsWithManagerReviewController(route);
  const { orderJobId } = route.params;
  useLeaveGoneOrder(orderJobId ?? '', { leave: close, isBusy: isLoading });
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={close}
        subTitle=""
        title={ORDER_PICKING_TEXTS.ITEMS_WITH_MANAGER_TITLE}
      />
      {orderJobId && (
        <View style={styles.timer}>
          <PickerTimer orderJobId={orderJobId} />
        </View>
      )}
      <ScrollView contentContainerStyle={styles.sections}>
        {SECTIONS.map((state) => {
          const bucket = reviewStateFilterMap[state];
          const reviews = bucket ? filteredReviewItem[bucket] : [];
          return (
            reviews.length > 0 && (
              <Section
                isOpen={state === openedSection}
                key={state}
                onOpen={() => setOpenedSection(state)}
                onReplaceItem={onReplaceItem}
                reviews={reviews}
                state={state}
              />
            )
          );
        })}
      </ScrollView>
    </View>
  );
}

interface SectionProps {
  state: ReviewState;
  reviews: readonly ReviewSku[];
  isOpen: boolean;
  onOpen: () => void;
  onReplaceItem: (review: ReviewSku) => void;
}

function Section({ state, reviews, isOpen, onOpen, onReplaceItem }: SectionProps) {
  // An item may have been reported twice.
  const keyOf = distinctKeys(reviews, ({ skuId }) => skuId);
  return (
    <View testID={TEST_ID.REVIEW_EXPANDED}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={onOpen}
        style={styles.sectionHeader}
      >
        <View>
          <Text style={styles.state}>{state}</Text>
          <Text style={styles.count}>{`${reviews.length} Items`}</Text>
        </View>
        <ChevronIcon
          color={Colors.WHITE}
          height={20}
          style={isOpen ? styles.chevronOpen : styles.chevron}
          width={20}
        />
      </TouchableOpacity>
      {isOpen &&
        reviews.map(
          (review, place) =>
            review.itemData && (
              <ReviewCard
                key={keyOf(review, place)}
                onReplace={state === ReviewState.REJECTED ? () => onReplaceItem(review) : undefined}
                review={review}
              />
            ),
        )}
    </View>
  );
}

const ReviewCard = ({ review, onReplace }: { review: ReviewSku; onReplace?: () => void }) => {
  const { name, images, variant, price, totalQuantity } = review.itemData;
  return (
    <View style={styles.card}>
      <ItemCard
        {...CARD_TEXTS}
        cardFooterProps={{
          showFooter: onReplace !== undefined,
          footerView: (
            <ReusableButton
              backgroundColor={Colors.WHITE}
              customStyles={styles.replace}
              onPress={onReplace}
              testId={TEST_ID.REPLACE_ITEM_CTA}
              title={ORDER_PICKING_TEXTS.REPLACE_ITEM}
              titleColor={COLOR_TOKENS.PRIMARY.ORANGE_1}
            />
          ),
          addDivider: true,
        }}
        imageUrl={images?.[0]}
        mrp={String(price ?? '')}
        qty={totalQuantity}
        title={name}
        variant={variant}
      />
    </View>
  );
};
