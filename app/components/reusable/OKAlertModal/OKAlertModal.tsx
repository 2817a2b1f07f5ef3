import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { ScreenWindow } from '@/components/reusable/ScreenWindow';
import { TEST_IDS } from '@/components/reusable/testIds';
import { CloseButton } from '@/components/reusable/widgets/CloseButton';
import { Button } from '@/components/theme/Button';
import { AlertMark, ErrorMark, WarningMark, WarningMarkRound } from '@/components/theme/illustrations';
import { Image, type ImageProps } from '@/platform/Image';
import { Divider } from '../Divider';
import { styles } from './OKAlertModal.styles';

export const ErrorType = { WARNING: 0, WARNING_NEW: 1, ERROR: 2, OTHERS: 3 } as const;
export type ErrorType = (typeof ErrorType)[keyof typeof ErrorType];

const ICON_SIZE = { width: 128, height: 64 };

export interface OKAlertModalProps {
  isVisible?: boolean;
  type?: ErrorType;
  /** The icon for `ErrorType.OTHERS` or no `type`. Without it that is a bell. */
  otherIcon?: ImageProps['source'];
  iconSize?: { width?: number; height?: number };
  hideIcon?: boolean;
  titlePart1?: string;
  /** Shown in orange. */
  titlePart2?: string;
  titlePart3?: string;
  titleStyle?: StyleProp<TextStyle>;
  noOfLines?: number;
  description?: string;
  descriptionTxtStyle?: StyleProp<TextStyle>;
  descriptionKeyVal?: readonly KeyValueRow[];
  /** Style of each row and of both its texts. */
  descriptionItemStyle?: StyleProp<TextStyle>;
  content?: ReactNode;
  ctaTxt?: string;
  onCTAClick?: () => void;
  /** Adds a spinner to the button, which still takes presses. */
  isCTALoading?: boolean;
  isCloseBtnVisible?: boolean;
  /** The close icon and the device's back key. */
  onDismiss?: () => void;
  largeCard?: boolean;
  containerStyles?: StyleProp<ViewStyle>;
  cardStyle?: StyleProp<ViewStyle>;
  bodyStyles?: StyleProp<ViewStyle>;
  customButtonStyle?: StyleProp<ViewStyle>;
  customButtonContainerStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
}

export interface KeyValueRow {
  key: string;
  value: string;
}

/** A message that the worker must confirm. It stays until the caller clears `isVisible`. */
export function OKAlertModal(props: OKAlertModalProps) {
  const { isVisible = false, isCloseBtnVisible = false, largeCard = false, onDismiss } = props;
  return (
    <ScreenWindow
      onRequestClose={() => onDismiss?.()}
      testID={TEST_IDS.MODAL_VIEW}
      transparent
      visible={isVisible}
    >
      <View style={[styles.dimmed, props.containerStyles]} testID={TEST_IDS.OK_ALERT_MODAL.MAIN}>
        <View style={[styles.card, largeCard && styles.largeCard, props.cardStyle]}>
          {isCloseBtnVisible && (
            <CloseButton
              hitSlop={8}
              onPress={onDismiss}
              size={16}
              style={styles.close}
              testID={TEST_IDS.MODAL_CLOSE}
            />
          )}
          <View style={[styles.body, props.bodyStyles]}>
            <ScrollView contentContainerStyle={styles.messageContent} style={styles.message}>
              {!props.hideIcon && <AlertIcon {...props} />}
              <Title {...props} />
              {Boolean(props.description) && (
                <Text style={[styles.description, props.descriptionTxtStyle]}>{props.description}</Text>
              )}
              <KeyValueRows {...props} />
              {props.content}
            </ScrollView>
            <View style={[styles.buttonContainer, props.customButtonContainerStyle]}>
              <Button
                isLoading={props.isCTALoading}
                onPress={props.onCTAClick}
                style={[styles.button, largeCard && styles.largeButton, props.customButtonStyle]}
                testId={TEST_IDS.OK_ALERT_MODAL.BUTTON}
                textStyle={[largeCard && styles.largeButtonText, props.buttonTextStyle]}
                title={props.ctaTxt}
              />
            </View>
          </View>
        </View>
      </View>
    </ScreenWindow>
  );
}

function AlertIcon({ type, otherIcon, iconSize }: OKAlertModalProps) {
  const size = {
    width: iconSize?.width || ICON_SIZE.width,
    height: iconSize?.height || ICON_SIZE.height,
  };
  if (type === ErrorType.ERROR) return <ErrorMark {...size} />;
  if (type === ErrorType.WARNING) return <WarningMark {...size} />;
  if (type === ErrorType.WARNING_NEW) return <WarningMarkRound {...size} />;
  if (otherIcon) return <Image contentFit="contain" source={otherIcon} style={size} />;
  return <AlertMark {...size} />;
}

function Title({
  titlePart1 = '',
  titlePart2 = '',
  titlePart3 = '',
  titleStyle,
  noOfLines = 3,
}: OKAlertModalProps) {
  if (!titlePart1 && !titlePart3) return null;
  return (
    <Text accessibilityRole="header" numberOfLines={noOfLines} style={[styles.title, titleStyle]}>
      {titlePart1}
      {titlePart2 !== '' && <Text style={styles.titleHighlight}>{titlePart2}</Text>}
      {titlePart3}
    </Text>
  );
}

function KeyValueRows({ descriptionKeyVal = [], descriptionItemStyle, largeCard }: OKAlertModalProps) {
  if (descriptionKeyVal.length === 0) return null;
  return (
    <View style={styles.rows}>
      {descriptionKeyVal.map(({ key, value }, index) => (
        <View key={`${key}-${index}`}>
          {index > 0 && !largeCard && <Divider style={styles.broken} />}
          <View style={[largeCard ? styles.largeRow : styles.row, descriptionItemStyle]}>
            <Text numberOfLines={2} style={[styles.rowText, styles.rowKey, descriptionItemStyle]}>
              {largeCard ? `${key} : ` : key}
            </Text>
            <Text
              numberOfLines={2}
              style={[
                styles.rowText,
                largeCard ? styles.largeRowValue : styles.rowValue,
                descriptionItemStyle,
              ]}
            >
              {value}
            </Text>
          </View>
        </View>
      ))}
    </View>
  );
}
