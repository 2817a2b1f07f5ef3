import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { BottomSheet } from '@/components/reusable/BottomSheet/BottomSheet';
import {
  ButtonSize,
  type ButtonText,
  greyedOut,
  ReusableButton,
} from '@/components/reusable/ReusableButton/ReusableButton';
import { TEST_IDS } from '@/components/reusable/testIds';
import { CloseButton } from '@/components/reusable/widgets/CloseButton';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { DEFAULT_CTA_TEXT, MAX_HEIGHT } from './HalfCard.constants';
import { styles } from './HalfCard.styles';

export interface HalfCardCta {
  title?: string;
  onPress?: () => void;
  isDisabled?: boolean;
  /** Read for the second button only. */
  isLoading?: boolean;
  /** Colours are read for the first button only. */
  backgroundColor?: string;
  textColor?: string;
}

export interface HalfCardProps {
  title?: string;
  subTitle?: string;
  titleStyle?: StyleProp<TextStyle>;
  subTitleStyle?: StyleProp<TextStyle>;
  firstCta: HalfCardCta;
  /** Without it the first button takes the whole width. */
  secondCta?: HalfCardCta;
  children?: ReactNode;
  buttonText?: ButtonText;
  hideHeader?: boolean;
  height?: number;
  showRightCloseCTA?: boolean;
  onRightCloseCTAClick?: () => void;
  /**
   * A tap beside the card. Without it such a tap calls `firstCta.onPress`, even if that button is disabled.
   */
  onHalfCardHideHandler?: () => void;
  extraTitleIcon?: ReactNode;
  containerStyles?: StyleProp<ViewStyle>;
}

/** A question over the screen with one or two answers. It stays up until the caller takes it away. */
export function HalfCard(props: HalfCardProps) {
  const { firstCta, secondCta, children, buttonText, hideHeader = false, height = MAX_HEIGHT } = props;
  return (
    <BottomSheet
      containerStyles={[styles.panel, props.containerStyles]}
      hideDagger
      maxHeight={height}
      onClose={props.onHalfCardHideHandler ?? firstCta.onPress}
      onExpand
    >
      {!hideHeader && <HalfCardHeader {...props} />}
      {children && <View style={styles.content}>{children}</View>}
      <View style={styles.footer}>
        <FirstButton buttonText={buttonText} cta={firstCta} isAlone={!secondCta} />
        {secondCta && <SecondButton buttonText={buttonText} cta={secondCta} />}
      </View>
    </BottomSheet>
  );
}

function HalfCardHeader({
  title,
  subTitle,
  titleStyle,
  subTitleStyle,
  extraTitleIcon,
  showRightCloseCTA = false,
  onRightCloseCTAClick,
  children,
}: HalfCardProps) {
  return (
    <>
      {showRightCloseCTA && (
        <CloseButton
          color={COLOR_TOKENS.TEXTS.HIGH_EMPHASIS}
          hitSlop={12}
          onPress={onRightCloseCTAClick}
          size={17}
          style={styles.close}
        />
      )}
      <ScrollView
        contentContainerStyle={[styles.headerContent, showRightCloseCTA && styles.besideClose]}
        style={[styles.header, Boolean(children) && { flexShrink: 0 }]}
      >
        <View style={styles.titleRow}>
          {extraTitleIcon && <View style={styles.titleIcon}>{extraTitleIcon}</View>}
          <Text accessibilityRole="header" style={[styles.title, titleStyle]}>
            {title}
          </Text>
        </View>
        {Boolean(subTitle) && <Text style={[styles.subTitle, subTitleStyle]}>{subTitle}</Text>}
      </ScrollView>
    </>
  );
}

interface CtaProps {
  cta: HalfCardCta;
  buttonText?: ButtonText;
}

const { ORANGE_1, ORANGE_2, ORANGE_4 } = COLOR_TOKENS.PRIMARY;

function FirstButton({ cta, buttonText, isAlone }: CtaProps & { isAlone: boolean }) {
  const { title, onPress, isDisabled, backgroundColor, textColor } = cta;
  return (
    <ReusableButton
      backgroundColor={backgroundColor || ORANGE_2}
      borderColor={ORANGE_4}
      buttonSize={ButtonSize.SMALL}
      buttonText={buttonText}
      customStyles={isAlone ? styles.whole : styles.half}
      onPress={onPress}
      testId={TEST_IDS.HALF_CARD.FIRST_BUTTON}
      title={title || DEFAULT_CTA_TEXT.GO_BACK}
      titleColor={textColor || ORANGE_1}
      {...greyedOut(isDisabled)}
    />
  );
}

function SecondButton({ cta, buttonText }: CtaProps) {
  const { title, onPress, isLoading = false } = cta;
  return (
    <ReusableButton
      buttonSize={ButtonSize.SMALL}
      buttonText={buttonText}
      customStyles={styles.half}
      isLoading={isLoading}
      onPress={onPress}
      testId={TEST_IDS.HALF_CARD.SECOND_BUTTON}
      title={title || DEFAULT_CTA_TEXT.YES_CONTINUE}
      {...greyedOut(isLoading || cta.isDisabled)}
    />
  );
}
