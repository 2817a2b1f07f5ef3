import { COLOR_TOKENS } from '@/components/theme/colors';
import { ReviewState } from '@/core/texts/reviewVocabulary';
import { getMediaURL } from '@/orders/packaging/constants';
import { buildConfig } from '@/platform/buildConfig';

/** Display names of bag materials. */
export const BAG_TYPE_MAP: Readonly<Record<string, string>> = {
  'Bag-M': 'Medium Bag',
  'Bag-S': 'Small Bag',
  'Bag-L': 'Large Bag',
  'GIFT-BAG-L': 'Gift Bag',
};

// Milliseconds.
/** How long the confirm button of the gift-bag transition takes no press. */
export const CONFIRM_PACKAGING_TRANSITION_DURATION = 4000;

export const SCANNED_NUDGE_VIEW_TIMER = 1500;

const GIFT_BAG_IMAGE = getMediaURL('gift-bag.png');

export const GIFT_IMAGES = {
  /** A path on the image CDN. The others are whole addresses. */
  TRANSITION_BACKGROUND: `${buildConfig.IMAGE_CDN_OPERATIONS_FOLDER ?? ''}/gift-bag-transition.png`,
  ICEBOX: getMediaURL('no-ice-in-gift-bag.png'),
  ICEBOX_NUDGE: getMediaURL('ice-items.png'),
  GIFT_BAG_IMAGE,
  GIFT_BAG_ICON: GIFT_BAG_IMAGE,
  GIFT_BAG_SCAN: getMediaURL('gift-bag-scan.png'),
};

export const COMPOSTABLE_BADGE_ICON = getMediaURL('compostable-badge.png?w=200&h=200');

/** Background of a bag card's banner by the state of the review. A withdrawn request has none. */
export const REMOVE_PACKAGING_ITEM_CARD_BG_COLOR: Readonly<Record<ReviewState, string | undefined>> = {
  [ReviewState.PENDING]: COLOR_TOKENS.SECONDARY.YELLOW_3,
  [ReviewState.APPROVED]: COLOR_TOKENS.PRIMARY.GREEN_1,
  [ReviewState.REJECTED]: COLOR_TOKENS.COMMS.NEGATIVE,
  [ReviewState.REVERTED]: undefined,
};
