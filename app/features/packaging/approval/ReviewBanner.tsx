import { StyleSheet } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { InfoPanel } from '@/components/reusable/InfoPanel';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import type { IconComponent, IconProps } from '@/components/theme/icons';
import { stroke } from '@/components/theme/illustrations';
import { ReviewState } from '@/core/texts/reviewVocabulary';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { REMOVE_PACKAGING_ITEM_CARD_BG_COLOR } from '../constants';

/** A white disc: it shows on every banner. */
const Sign = ({ path, mark, height, width, style }: IconProps & { path: string; mark: string }) => (
  <Svg fill="none" height={height} style={style} viewBox="0 0 24 24" width={width}>
    <Circle cx={12} cy={12} fill={Colors.WHITE} r={12} />
    <Path d={path} {...stroke(mark, 2.6)} />
  </Svg>
);
const PendingIcon = (props: IconProps) => (
  <Sign {...props} mark={COLOR_TOKENS.SECONDARY.YELLOW_3} path="M12 6v6.5l4 2.5" />
);
const ApprovedIcon = (props: IconProps) => (
  <Sign {...props} mark={COLOR_TOKENS.PRIMARY.GREEN_1} path="M6.5 12.5l3.8 3.8 7.2-7.6" />
);
const RejectedIcon = (props: IconProps) => (
  <Sign {...props} mark={COLOR_TOKENS.COMMS.NEGATIVE} path="M8 8l8 8M16 8l-8 8" />
);

export const REMOVE_PACKAGING_ITEM_CARD_INFO_PANEL_ICON: Readonly<Record<ReviewState, IconComponent>> = {
  [ReviewState.PENDING]: PendingIcon,
  [ReviewState.APPROVED]: ApprovedIcon,
  [ReviewState.REJECTED]: RejectedIcon,
  [ReviewState.REVERTED]: PendingIcon,
};

/** Says whether the manager lets the bags below be left out, or has yet to decide. */
export function ReviewBanner({ state }: { state: ReviewState }) {
  const backgroundColor = REMOVE_PACKAGING_ITEM_CARD_BG_COLOR[state];
  return (
    <InfoPanel
      customTextStyle={backgroundColor ? styles.text : undefined}
      customWrapperStyle={[
        styles.banner,
        backgroundColor ? { backgroundColor, borderColor: backgroundColor } : null,
      ]}
      description={PACKAGING_TEXTS.PACKAGING_APPROVAL.REVIEW_STATE[state]}
      iconSize={18}
      InfoIcon={REMOVE_PACKAGING_ITEM_CARD_INFO_PANEL_ICON[state]}
    />
  );
}

const styles = StyleSheet.create({
  banner: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0, borderRadius: 12, paddingVertical: 8 },
  text: { color: Colors.WHITE, fontFamily: FontFamily.Gilroy.Bold },
});
