import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS, Fonts } from '@/components/theme/fonts';
import { ChevronIcon } from '@/components/theme/icons';
import { useClearOfToast } from '@/components/theme/toastPlace';
import { bodyFont } from '@/components/theme/typography';
import { TEST_IDS } from '../testIds';
import { styles } from './ReusableButton.styles';

export enum ButtonType {
  DEFAULT = 'DEFAULT',
  SUB_TEXT = 'SUB_TEXT',
  RIGHT_LABEL = 'RIGHT_LABEL',
  SUB_TEXT_WITH_RIGHT_LABEL = 'SUB_TEXT_WITH_RIGHT_LABEL',
}

export enum ButtonSize {
  DEFAULT = 'DEFAULT',
  SMALL = 'SMALL',
}

export enum ButtonText {
  BT_3 = 'BT_3',
}

export const REUSABLE_BUTTON_TEXTS = {
  BUTTON_LABEL: 'Button Label',
  BUTTON_SUB_LABEL: 'Button sub-label',
};

export const showButtonWithSubText = (buttonType?: ButtonType) =>
  buttonType === ButtonType.SUB_TEXT || buttonType === ButtonType.SUB_TEXT_WITH_RIGHT_LABEL;

export const showButtonWithChevron = (buttonType?: ButtonType) =>
  buttonType === ButtonType.RIGHT_LABEL || buttonType === ButtonType.SUB_TEXT_WITH_RIGHT_LABEL;

export const showSmallButton = (buttonSize?: ButtonSize) => buttonSize === ButtonSize.SMALL;

export interface ReusableButtonProps {
  title?: string;
  subTitle?: string;
  buttonType?: ButtonType;
  buttonSize?: ButtonSize;
  titleColor?: string;
  subTitleColor?: string;
  backgroundColor?: string;
  borderColor?: string;
  enableShadow?: boolean;
  /** Adds a spinner. The button still takes presses. */
  isLoading?: boolean;
  /** Ignores presses; `greyedOut` adds the look. */
  disable?: boolean;
  onPress?: () => void;
  rightLabelText?: string;
  rightLabelIcon?: ReactNode;
  leftLabelIcon?: ReactNode;
  textSize?: number;
  numberOfLines?: number;
  buttonText?: ButtonText;
  customStyles?: StyleProp<ViewStyle>;
  customButtonWrapperStyle?: StyleProp<ViewStyle>;
  customTextStyle?: StyleProp<TextStyle>;
  testId?: string;
}

const GREYED_OUT = {
  disable: true,
  backgroundColor: COLOR_TOKENS.DISABLED.SLATE_15,
  borderColor: COLOR_TOKENS.DISABLED.SLATE_15,
  titleColor: COLOR_TOKENS.TEXTS.LOW_EMPHASIS,
};

/** The properties of a button that can't be pressed and looks it. Spread them last, over the button's own. */
export const greyedOut = (isGreyed: boolean | undefined) => (isGreyed ? GREYED_OUT : undefined);

const LAYOUTS = {
  [ButtonType.DEFAULT]: styles.plain,
  [ButtonType.SUB_TEXT]: styles.withSubText,
  [ButtonType.RIGHT_LABEL]: styles.withRightLabel,
  [ButtonType.SUB_TEXT_WITH_RIGHT_LABEL]: styles.withBoth,
};

export function ReusableButton({
  title = REUSABLE_BUTTON_TEXTS.BUTTON_LABEL,
  subTitle = REUSABLE_BUTTON_TEXTS.BUTTON_SUB_LABEL,
  buttonType = ButtonType.DEFAULT,
  buttonSize = ButtonSize.DEFAULT,
  titleColor = Colors.WHITE,
  subTitleColor = Colors.WHITE,
  backgroundColor = COLOR_TOKENS.PRIMARY.ORANGE_1,
  borderColor,
  enableShadow = false,
  isLoading = false,
  disable = false,
  onPress,
  rightLabelText,
  rightLabelIcon,
  leftLabelIcon,
  textSize = Fonts.Size.XL,
  numberOfLines,
  buttonText,
  customStyles,
  customButtonWrapperStyle,
  customTextStyle,
  testId = TEST_IDS.REUSABLE_BUTTON.BUTTON,
}: ReusableButtonProps) {
  const clearOfToast = useClearOfToast();
  const hasRightEnd = showButtonWithChevron(buttonType);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-busy={isLoading}
      activeOpacity={0.6}
      disabled={disable}
      onPress={onPress}
      ref={clearOfToast}
      style={[
        styles.button,
        LAYOUTS[buttonType],
        showSmallButton(buttonSize) && styles.small,
        { backgroundColor },
        enableShadow && styles.shadow,
        customStyles,
        { borderColor: borderColor || backgroundColor },
      ]}
      testID={testId}
    >
      <View
        style={[styles.content, hasRightEnd && styles.contentAtStart, customButtonWrapperStyle]}
        testID={TEST_IDS.REUSABLE_BUTTON.MAIN}
      >
        {leftLabelIcon && <View style={styles.leftIcon}>{leftLabelIcon}</View>}
        <View style={styles.texts}>
          <Text
            numberOfLines={numberOfLines}
            style={[
              styles.title,
              !hasRightEnd && styles.centred,
              { fontSize: textSize },
              rightLabelText ? bodyFont(FontSizeDLS.BODY_B1.SIZE) : null,
              buttonText === ButtonText.BT_3 &&
                bodyFont(FontSizeDLS.BODY_B3.SIZE, undefined, FontFamily.Gilroy.Bold),
              { color: titleColor },
              customTextStyle,
            ]}
          >
            {title}
          </Text>
          {showButtonWithSubText(buttonType) && (
            <Text
              style={[
                styles.subTitle,
                !hasRightEnd && styles.centred,
                { color: subTitleColor || Colors.WHITE },
              ]}
            >
              {subTitle}
            </Text>
          )}
        </View>
        {isLoading && (
          <ActivityIndicator color={titleColor} size="small" style={styles.loader} testID="buttonLoader" />
        )}
      </View>
      {hasRightEnd &&
        (rightLabelText ? (
          <Text style={[styles.rightLabel, { color: titleColor }]}>{rightLabelText}</Text>
        ) : (
          (rightLabelIcon ?? <ChevronIcon color={titleColor} height={20} style={styles.chevron} width={20} />)
        ))}
    </TouchableOpacity>
  );
}
